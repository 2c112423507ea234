import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { listingView } from '#/domain/listing/listing';
import type { OpenListing } from '#/features/listings/openListing';
import { LOGIN_URL } from '#/services/endpoints/session';
import { log, recentLog } from '#/services/log';
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { start } from '#/testing/store';
import { partnerQuery } from './partnerQuery';
import { MortgageCalZavivoBank } from './screens/MortgageCalZavivoBank';
import { ZozoForm } from './screens/ZozoForm';
import { mortgageZavivoBankAction, mortgageZavivoBankStepOne } from './state/actions';
import { openingLead } from './state/leads';
import { useApplicant } from './useApplicant';
import { Zozo } from './widgets/Zozo';

const types = [3, 4, 5].map(id => ({ id, selected: id !== 4 }));

test.each([
  [{}, 'source=appWebView countryId=1 device=ANDROID previousPage=home'],
  [
    {
      user: { fullName: 'Sara', phoneNumber: '512345678', token: 't' },
      places: [{ countryId: 2, cityId: 7 }],
      selection: [{ name: consts.PROPPERTY_TYPE, data: types }] as never,
      parentScreen: 'SRP',
    },
    'source=appWebView number=512345678 name=Sara countryId=2 cityId=7 propertyTypeData=3,5 device=ANDROID previousPage=srp authToken=t',
  ],
])("a partner's page is told what is known, in order: %#", (visitor, expected) => {
  const pairs = Object.entries(partnerQuery(visitor)).map(pair => pair.join('='));
  expect(pairs.join(' ').replace('IOS', 'ANDROID')).toBe(expected);
});

test("the log masks the token in a partner's address", () => {
  log('/resolve?url=https://bank.example/done?authToken=a%20b%26cityId=7');
  expect(recentLog().at(-1)).toBe('/resolve?url=https://bank.example/done?authToken=***%26cityId=7');
});

test('an opening lead without a listing or figures has zero ids, null amounts and does not qualify', () => {
  const sent = JSON.parse(JSON.stringify(openingLead({}, { phoneNumber: '512345678', isREDF: '0' })));
  expect(sent).toMatchObject({ entityId: 0, cityId: 0, downPayment: null, qualified: 0, isREDF: 0 });
});

test("sign-out forgets the applicant, and a late response doesn't bring their lead back", async () => {
  const { store, calls } = start();
  const applicant = { fullName: 'Sara', phoneNumber: '512345678' };
  store.dispatch(mortgageZavivoBankStepOne(applicant));
  store.dispatch(mortgageZavivoBankAction({ bankData: openingLead({}, applicant) }));
  store.dispatch({ type: 'RESET_USER_DATA' });
  await calls[0]!.answer({ lead_id: 7 });
  expect(store.getState().propertyDetailReducer.mortgageStepOneData).toBeUndefined();
  expect(store.getState().answers.last).toEqual({});
});

const FORMS = { loan: MortgageCalZavivoBank, rent: ZozoForm } as Record<string, ComponentType>;
test.each([
  ['loan', '0512345678', 'Huda Salem'],
  ['rent', '+966512345678', 'Huda Salem'],
  ['loan', '500000002', ''],
  ['rent', '500000002', ''],
])('what a guest typed into the %s form is for %s: "%s"', async (name, phoneNumber, fullName) => {
  setI18nConfig('en');
  const { store, onPage } = start();
  const Form = FORMS[name]!;
  render(<Form />, { wrapper: onPage });
  fireEvent.changeText(screen.getByLabelText('Full name'), 'Huda Salem');
  fireEvent.changeText(screen.getByLabelText('Mobile number'), '512345678');
  const person = { id: 7, token: 't', phoneNumber };
  await act(async () => store.dispatch({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: person } } }));
  expect(screen.getByLabelText('Full name').props.value).toBe(fullName);
});

test('the offer for a rent names the usual one where no yearly one is told', () => {
  setI18nConfig('en');
  const propertyInfo = {
    propertyFor: consts.PROPERTY_RENT,
    expectedRent: 60_000,
    rentFreq: { yearly: { amount: '' } },
  };
  const record = { id: 7, propertyInfo, monthlyRentEMI: 5250 };
  const listing = { record, view: listingView(record), place: { screen: consts.PDP } } as OpenListing;
  render(<Zozo listing={listing} />, { wrapper: start().onPage });
  screen.getByText('60,000 SAR / year');
});

test('a code is for guests: the request itself tells whoever has been signed out meanwhile', async () => {
  const { store, calls, onPage } = start();
  const { result } = renderHook(() => useApplicant('form'), { wrapper: onPage });
  const send = jest.fn();
  await act(async () => result.current.whenSignedIn('512345678', send));
  expect([calls.at(-1)?.path, send.mock.calls.length]).toEqual([LOGIN_URL, 0]);

  const person = { id: 7, token: 't', refreshToken: 'r', phoneNumber: '512345678' };
  act(() => store.dispatch({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: person } } }));
  act(() => store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired: true } }));
  await act(async () => result.current.whenSignedIn('512345678', send));
  expect([calls.length, send.mock.calls.length]).toEqual([1, 1]);
});
