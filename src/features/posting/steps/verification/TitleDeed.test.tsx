import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { SheetHandle } from '#/components/sheets/Sheet';
import type { StepName } from '#/domain/posting/steps';
import { updateUserInfo } from '#/features/session/state/user';
import { PP_BASIC_URL, PP_STEPS_URL, PP_VERIFICATION_URL } from '#/services/endpoints/posting';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { PostPropertySuccessPage } from '../../screens/PostPropertySuccessPage';
import { useListingForm } from '../../useListingForm';
import { PropertyVerification } from './PropertyVerification';
import { TitleDeed } from './TitleDeed';

jest.useFakeTimers();

const DEED = { idType: 1, idNumber: '1000000001', deedNumber: '444444444444' };

test('the list is read again once the sheet has closed and the deed is verified, in whichever order', async () => {
  const { calls, onPage } = start();
  const lastSent = () => calls.findLast(({ path }) => path === PP_VERIFICATION_URL);
  const ref = createRef<SheetHandle>();
  const reload = jest.fn();
  render(<TitleDeed ref={ref} postPropertyId="7" refreshMyPPListing={reload} />, { wrapper: onPage });
  const verify = { name: strings('postProperty.success.verifyMessage2') };
  const open = async () => {
    await act(async () => ref.current?.open());
    await lastSent()?.answer({ idNumber: '1000000001', deedNumber: '444444444444' });
  };
  const close = async () => {
    act(() => ref.current?.close());
    await act(() => jest.advanceTimersByTimeAsync(1000));
  };
  const check = () => act(async () => void fireEvent.press(screen.getByRole('button', verify)));

  await open();
  await close();
  await open();
  await check();
  await lastSent()?.answer({});
  expect(reload).not.toHaveBeenCalled();
  await close();
  expect(reload).toHaveBeenCalledTimes(1);

  await open();
  await check();
  await close();
  expect(reload).toHaveBeenCalledTimes(1);
  await lastSent()?.answer({});
  expect(reload).toHaveBeenCalledTimes(2);
});

test.each([
  ['ends without another check while its verified deed is untouched', true, {}, []],
  ['is handed in again with its deed’s numbers', false, DEED, [{ id: '7', ...DEED }]],
])('a listing that is edited %s', async (_, isOnlyEdited, section, sent) => {
  const { calls, onPage } = start();
  const goNext = jest.fn();
  render(<PropertyVerification propertyId="7" isPropVerified isOnlyEdited={isOnlyEdited} goNext={goNext} />, {
    wrapper: onPage,
  });
  await calls.findLast(({ path }) => path === PP_VERIFICATION_URL)?.answer(section);
  const before = calls.length;
  const name = strings(section === DEED ? 'postProperty.success.verifyMessage2' : 'postProperty.form.next');
  await act(async () => void fireEvent.press(screen.getByRole('button', { name })));
  expect(calls.slice(before).map(({ body }) => body)).toEqual(sent);
  await calls[before]?.answer({});
  expect(goNext).toHaveBeenCalledTimes(1);
});

test('whoever lists somebody else’s home can enter the owner’s ID once the registry has refused their own', async () => {
  const { store, calls, onPage } = start();
  const owner = { token: 't', roleId: consts.PROPERTY_ADD_BY_OWNER, absher_id: '1000000001' };
  store.dispatch(updateUserInfo({ data: owner }));
  render(<PropertyVerification propertyId="7" />, { wrapper: onPage });
  const lastSent = () => calls.findLast(({ path }) => path === PP_VERIFICATION_URL);
  await lastSent()?.answer({});
  const check = () =>
    act(
      async () =>
        void fireEvent.press(
          screen.getByRole('button', { name: strings('postProperty.success.verifyMessage2') }),
        ),
    );
  const ownersId = () => screen.queryByLabelText(strings('postProperty.field.nationalIdNumberOwner'));
  fireEvent.changeText(screen.getByLabelText(strings('postProperty.field.deedNumber')), '444444444444');

  await check();
  await lastSent()?.fail();
  expect(ownersId()).toBeNull();
  await check();
  await lastSent()?.answer({}, 400);
  // Whoever looks at another kind of ID finds the number again, their own as well as the owner's.
  const lookElsewhere = () => {
    for (const kind of ['iqama', 'nationalId'] as const)
      fireEvent.press(screen.getByRole('radio', { name: strings(`postProperty.field.${kind}`) }));
  };
  lookElsewhere();
  expect(ownersId()).toHaveProp('value', '1000000001');
  fireEvent.changeText(ownersId()!, '1000000002');
  lookElsewhere();
  await check();
  expect(lastSent()?.body).toMatchObject({ idNumber: '1000000002', deedNumber: '444444444444' });
  await lastSent()?.answer({});
});

test('whoever leaves a deed that was typed and not checked is to hear of it', async () => {
  const { calls, onPage } = start();
  const unsaved = new Set<StepName>();
  render(<PropertyVerification propertyId="7" unsaved={unsaved} />, { wrapper: onPage });
  await calls.findLast(({ path }) => path === PP_VERIFICATION_URL)?.answer({});
  const deed = screen.getByLabelText(strings('postProperty.field.deedNumber'));
  fireEvent.changeText(deed, '444444444444');
  expect([...unsaved]).toEqual(['verification']);
  fireEvent.changeText(deed, '');
  expect([...unsaved]).toEqual([]);
});

const Form = () => <PropertyVerification {...useListingForm({ propertyId: '7' }).stepProps} />;

test.each([
  ['verified', 0],
  ['unverified', 1],
])('whoever leaves a deed untouched that is %s reads so at the end', async (state, offers) => {
  const { calls, onPage } = start();
  render(
    <>
      <Form />
      <PostPropertySuccessPage route={{ params: { propertyId: '7' } } as never} />
    </>,
    { wrapper: onPage },
  );
  const steps = Array.from({ length: 8 }, () => ({ isVerified: state === 'verified' }));
  await calls.findLast(({ path }) => path.startsWith(PP_STEPS_URL))?.answer({ stepResponse: steps });
  // What a section says of the listing is another matter.
  await calls.find(({ path }) => path === PP_BASIC_URL)?.answer({ isVerified: state !== 'verified' });
  expect(screen.queryAllByTestId('infoWidget')).toHaveLength(offers);
  await calls.find(({ path }) => path === PP_VERIFICATION_URL)?.answer({});
  const next = { name: strings('postProperty.form.next') };
  expect(screen.queryAllByRole('button', next)).toHaveLength(1 - offers);
});
