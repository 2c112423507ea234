import type { Page } from '@playwright/test';
import { EXAMPLES } from '../../sandbox/world/examples';
import { CHANGE_BROKER_PERSONA_URL } from '../../src/services/endpoints/account';
import { CALCULATOR_ZAVIVO_BANK_SUBMIT_URL, ZOZO_SUBMIT_URL } from '../../src/services/endpoints/financing';
import {
  NATIONAL_ID_REQUEST_URL,
  PP_USER_VERIFY_COMPANY_NAME_URL,
  PP_USER_VERIFY_IDENTITY_URL,
} from '../../src/services/endpoints/identity';
import { POST_PROPERTY_ACTIVATE_DEACTIVATE } from '../../src/services/endpoints/myListings';
import { SADAD_CREATE_INVOICE } from '../../src/services/endpoints/payouts';
import { PP_ASSIGNEE_URL, PP_BASIC_URL } from '../../src/services/endpoints/posting';
import {
  CLOSE_REQUIREMENTS,
  POST_REQUIREMENT_LITE,
  SHARE_BROKER_RATING_URL,
} from '../../src/services/endpoints/requirements';
import { CREATE_OR_EDIT_ACCOUNT_URL } from '../../src/services/endpoints/session';
import { ADD_MUHAKATAT_LITE } from '../../src/services/endpoints/shortForms';
import { ADD_UPDATE_SUBUSER_URL, INVITE_SUB_USER_URL } from '../../src/services/endpoints/subUsers';
import { WALLET_CREATE_URL } from '../../src/services/endpoints/wallet';
import { consts } from '../../src/services/names/consts';
import { routes } from '../../src/services/names/routes';
import type { PEOPLE } from '../../src/testing/visits/visit';
import { field, press } from './find';
import { goTo } from './openAt';
import { expect } from './test';

export const option = (page: Page, name: string) =>
  page
    .getByRole('radio', { name, exact: true })
    .or(page.getByRole('checkbox', { name, exact: true }))
    .last();
async function choose(page: Page, ...names: string[]) {
  for (const name of names) await option(page, name).click();
}
async function pick(page: Page, list: RegExp, search: string, name: string) {
  await press(page, list);
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('searchbox').fill(search);
  await sheet.getByRole('button', { name }).first().click();
  await expect(sheet).toHaveCount(0);
}
async function pickPlace(page: Page) {
  await pick(page, /^City/, 'jed', 'Jeddah');
  await pick(page, /^District/, 'andal', 'Al Andalus');
}

export type Form = {
  route: string;
  params?: object;
  /** All that comes before the button, but for the typed fields. */
  fill?: (page: Page) => Promise<void>;
  typed?: Record<string, string>;
  /** What else still stands there afterwards. */
  chosen?: string[];
  button: string;
  /** Where it is sent to. */
  url: string;
};

const inSignIn = { route: routes.SIGNIN_SIGNUP_ROUTE, params: { screen: routes.EDIT_ACCOUNT_PAGE_ROUTE } };
const subUser = { id: 201, fullName: 'Tariq Alamri', phoneNumber: '550000201' };

/** Every form of the app, half filled in, by who fills it in. */
export const FORMS: { [person in keyof typeof PEOPLE]?: Record<string, Form> } = {
  plain: {
    requirement: {
      route: routes.POST_SHARE_REQUIREMENT,
      params: { isHomePage: true, previousScreen: 'HOME' },
      async fill(page) {
        await choose(page, 'Buy', 'Residential', 'Cash', 'Up to 1M', 'Villa', '4');
        await press(page, /^City and districts/);
        await page.getByText('Hail', { exact: true }).last().click();
        await page.getByRole('checkbox', { name: 'Barzan' }).click();
        await press(page, 'Continue');
        await page.getByRole('checkbox', { name: /terms/ }).click();
      },
      chosen: ['Buy', 'Villa', '4'],
      button: 'Submit',
      url: POST_REQUIREMENT_LITE,
    },
    'national ID': {
      route: routes.NID_VERIFICATION,
      typed: { 'National ID': '1000000201' },
      button: 'Continue',
      url: NATIONAL_ID_REQUEST_URL,
    },
    'rent now, pay later': {
      route: routes.ZOZO_FORM,
      params: { parentScreen: consts.PDP, propertyId: EXAMPLES.rental, expectedRent: 60_000 },
      typed: { 'Monthly income': '12,000' },
      fill: page => choose(page, 'Private sector'),
      chosen: ['Private sector'],
      button: 'Submit',
      url: ZOZO_SUBMIT_URL,
    },
    mortgage: {
      route: routes.MORTGAGE_ZAVIVO_BANK_PAGE,
      async fill(page) {
        await choose(page, 'No');
        await press(page, 'Continue');
        await choose(page, 'Military');
      },
      typed: { Age: '35', 'Monthly income': '18,000' },
      chosen: ['Military'],
      button: 'Submit',
      url: CALCULATOR_ZAVIVO_BANK_SUBMIT_URL,
    },
    'bank account': {
      route: routes.CREATE_WALLET_PAGE_ROUTE,
      typed: { IBAN: '87 1000 0000 0000 0000 4417' },
      async fill(page) {
        await page.getByRole('checkbox', { name: /confirm/ }).click();
        await field(page, 'IBAN').fill('SA8710000000000000004417');
        await expect(field(page, 'Bank')).toHaveValue('Orvane Bank');
      },
      button: 'Continue',
      url: WALLET_CREATE_URL,
    },
  },
  owner: {
    'listing, first step': {
      route: routes.POST_PROPERTY_PAGE_ROUTE,
      params: { screen: routes.POST_PROPERTY_FORM_PAGE_ROUTE, params: { freshProperty: true } },
      async fill(page) {
        await choose(page, 'For sale');
        await pickPlace(page);
      },
      chosen: ['For sale'],
      button: 'Next',
      url: PP_BASIC_URL,
    },
    'enquiries of a listing': {
      route: routes.POST_PROPERTY_SUCCESS_PAGE_ROUTE,
      params: { propertyId: '700001' },
      fill: page => press(page, 'Edit'),
      typed: { 'Mobile number': '512345678' },
      button: 'Save contact',
      url: PP_ASSIGNEE_URL,
    },
    'deactivated listing': {
      route: routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE,
      async fill(page) {
        await page.getByRole('button', { name: 'Listing actions' }).first().click();
        await page.getByText('Deactivate', { exact: true }).click();
        await press(page, 'Yes');
        await choose(page, 'Other');
      },
      typed: { 'Add a description': 'I moved back in' },
      chosen: ['Other'],
      button: 'Submit',
      url: POST_PROPERTY_ACTIVATE_DEACTIVATE,
    },
    'top-up': {
      route: routes.WALLET_DESIGN,
      fill: page => press(page, 'Add money'),
      typed: { 'Amount to add': '1,200' },
      button: 'Create SADAD invoice',
      url: SADAD_CREATE_INVOICE,
    },
    account: {
      ...inSignIn,
      typed: { Email: 'noura.alharbi@mail.example' },
      button: 'Save',
      url: CREATE_OR_EDIT_ACCOUNT_URL,
    },
  },
  broker: {
    'company name': {
      route: routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE,
      typed: { 'Company name': 'Zariva Homes' },
      button: 'Verify',
      url: PP_USER_VERIFY_COMPANY_NAME_URL,
    },
  },
  resident: {
    rating: {
      route: routes.MY_REQUIREMENT_PAGE_DETAILS,
      params: { data: { requirementId: 9105 } },
      async fill(page) {
        await page.getByRole('button', { name: 'Rate this agent' }).first().click();
        await page.getByRole('dialog').getByRole('radio', { name: '4 stars' }).click();
        await choose(page, 'More choice');
      },
      typed: { 'Tell us more (optional)': 'Slow but kind' },
      chosen: ['4 stars', 'More choice'],
      button: 'Submit',
      url: SHARE_BROKER_RATING_URL,
    },
    'closed requirement': {
      route: routes.CLOSE_REQUEST,
      params: { requirementId: 9112 },
      fill: page => choose(page, 'No', 'Too expensive'),
      chosen: ['No', 'Too expensive'],
      button: 'Submit',
      url: CLOSE_REQUIREMENTS,
    },
  },
  developer: {
    invitation: {
      route: routes.SUB_USER_ACTIVITY_PAGE_ROUTE,
      fill: page => press(page, 'Invite Subuser'),
      typed: { 'Full name': 'Salma Alharbi', 'Mobile number': '512345678' },
      button: 'Invite Subuser',
      url: INVITE_SUB_USER_URL,
    },
    'sub-user': {
      route: routes.SUB_USER_DETAIL_PAGE_ROUTE,
      params: { userDetail: subUser },
      fill: page => press(page, 'Edit'),
      typed: { 'Full name': 'Tariq Saleh Alamri' },
      button: 'Update Subuser',
      url: ADD_UPDATE_SUBUSER_URL,
    },
    'master plan': {
      route: routes.POST_MUHAKATAT_LITE,
      async fill(page) {
        await choose(page, 'Residential');
        await pickPlace(page);
      },
      typed: { 'Master plan name in Arabic': 'مخطط الورود', 'Number of plots': '40' },
      chosen: ['Residential'],
      button: 'Send request',
      url: ADD_MUHAKATAT_LITE,
    },
  },
  individualBroker: {
    'kind of broker': {
      ...inSignIn,
      fill: page => press(page, 'Change User Type'),
      typed: { 'CR Number': '1010123456' },
      button: 'Save',
      url: CHANGE_BROKER_PERSONA_URL,
    },
    'kind of advertiser': {
      route: routes.PP_TYPE_SELECTION_PAGE_ROUTE,
      fill: page => choose(page, 'Company broker'),
      typed: { 'CR number': '1010123456' },
      chosen: ['Company broker'],
      button: 'Continue',
      url: PP_USER_VERIFY_IDENTITY_URL,
    },
  },
};

/** Opens a form over the page that shows, and fills it in as far as its button. */
export async function fillIn(page: Page, { route, params, fill, typed = {} }: Form) {
  await goTo(page, route, params);
  await fill?.(page);
  for (const [label, text] of Object.entries(typed)) await field(page, label).fill(text);
}

/** Sees that all of it is still there. */
export async function seeFilled(page: Page, { typed = {}, chosen = [] }: Form) {
  for (const each of chosen) await expect(option(page, each)).toBeChecked();
  for (const [label, text] of Object.entries(typed)) await expect(field(page, label)).toHaveValue(text);
}
