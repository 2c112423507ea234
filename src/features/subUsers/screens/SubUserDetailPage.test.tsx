import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Banner } from '#/components/notices/Banner';
import * as phone from '#/platform/phone';
import { DELETE_SUB_USER_URL, GET_SUB_USER_LIST_URL } from '#/services/endpoints/subUsers';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { SubUserDetailPage } from './SubUserDetailPage';

const route = { params: { userDetail: { id: 7, fullName: 'Sara' } } };

test.each([
  ['done', 200, 'subUser.delete_message'],
  ['refused', 400, 'app.error'],
] as const)(
  'whoever leaves during a deletion hears that it was %s, and sees the list anew',
  async (_, status, told) => {
    const { calls, onPage } = start();
    jest.spyOn(phone, 'ask').mockImplementation((_title, _text, buttons) => buttons[1]?.onPress?.());
    const page = { route } as ScreenProps<'SUB_USER_DETAIL_PAGE_ROUTE'>;
    const { unmount } = render(<SubUserDetailPage {...page} />, { wrapper: onPage });
    await act(async () => fireEvent.press(screen.getByText(strings('subUser.deleteUser'))));
    const deletion = calls.at(-1);
    expect(deletion?.path).toBe(`${DELETE_SUB_USER_URL}7`);
    unmount();
    await deletion?.answer({}, status);
    render(<Banner />);
    expect(screen.getByText(strings(told))).toBeOnTheScreen();
    expect(calls.at(-1)?.path).toBe(GET_SUB_USER_LIST_URL);
  },
);
