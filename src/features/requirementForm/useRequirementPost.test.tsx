import { act, render, renderHook, screen } from '@testing-library/react-native';
import { Banner } from '#/components/notices/Banner';
import { initialValues } from '#/domain/requirement/form/values';
import { updateUserInfo } from '#/features/session/state/user';
import { GET_REQ_ELIGIBILITY, POST_REQUIREMENT_LITE } from '#/services/endpoints/requirements';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { useRequirementPost } from './useRequirementPost';

test('whoever leaves the form between its post and the success page reads that it was sent', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const session = {
    read: () => ({ values: initialValues, offers: {}, districts: [], origin: { hasConsented: true } }),
    setValues() {},
    onCodePage() {},
    onPosting() {},
    saveDraft() {},
  };
  const { result, unmount } = renderHook(() => useRequirementPost(session), { wrapper: onPage });
  // The app may also ask for the user's marks meanwhile.
  const newest = () => calls.findLast(({ path }) => path.includes('/requirement'))!;
  await act(async () => result.current.submit());
  await newest().answer({ nonPremium: 1 });
  expect(newest().path).toContain(POST_REQUIREMENT_LITE);
  await newest().answer({ requirementId: 9 });
  expect(newest().path).toContain(GET_REQ_ELIGIBILITY);
  unmount();
  await newest().fail();
  render(<Banner />);
  screen.getByText(strings('app.sent'));
});
