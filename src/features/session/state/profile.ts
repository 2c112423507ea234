import type { User } from '#/domain/people/people';
import {
  CHANGE_BROKER_PERSONA_URL,
  CREATE_USER_PROFILE_URL,
  DELETE_ACCOUNT_URL,
} from '#/services/endpoints/account';
import { GET_REQUIREMENT_LITE } from '#/services/endpoints/requirements';
import { CREATE_OR_EDIT_ACCOUNT_URL } from '#/services/endpoints/session';
import { strings } from '#/services/texts';
import { dataAction, plainAction } from '#/state/actions';
import { type ApiResponse, Unconfirmed } from '#/state/api';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import { updateUserRecord } from './user';

type Answer<Data = unknown> = { status?: boolean; message?: string; data?: Data };
type Ask<Body extends object> = { data: Body };
type Problem = { error: unknown } | undefined;

/** The answer to a saved account form. */
type AccountInfo = Answer<{ user?: User & { mobileNumber?: string } }>;
type Profile = Answer<User>;
/** How many requirements the person has, with the newest of them. */
type Requirements = { count: number; requirement: object[]; nonPremium: number };

declare module '#/state/actions' {
  interface AppActions {
    /** `token` is that of a new account, which signs in only after it has its name. */
    CREATE_EDIT_ACCOUNT_REQUEST: Ask<{ userData: object; token?: string }>;
    CREATE_EDIT_ACCOUNT_SUCCESS: { accountInfo: AccountInfo };
    CREATE_EDIT_ACCOUNT_ERROR: Problem;
    /** Only reads the profile, whatever the name says. `forListing`: for the pages about posting listings. */
    CREATE_USER_PROFILE_REQUEST: { forListing?: boolean } | undefined;
    CREATE_USER_PROFILE_SUCCESS: { accountInfo: Profile };
    CREATE_USER_PROFILE_ERROR: Problem;
    DELETE_USER_ACCOUNT_REQUEST: Ask<{ deleteData: { reason: string } }>;
    CHANGE_BROKER_PERSONA_REQUEST: Ask<{ personaData: { number: string } }>;
    GET_MY_REQUIREMENTS_MORE_INFO_REQUEST: undefined;
    ' GET_MY_REQUIREMENTS_MORE_INFO_SUCCESS': { myRequirementMoreInfoReponse?: Requirements };
    GET_MY_REQUIREMENTS_MORE_INFO_ERROR: Problem;
    CLEAR_MY_REQUIREMENTS_MORE_INFO_SUCCESS: undefined;
  }
  interface AppAnswers {
    CREATE_EDIT_ACCOUNT_REQUEST: AccountInfo;
  }
  interface AppState {
    userProfileReducer: ProfileState;
  }
}

/** The name really begins with a blank. */
const GET_MY_REQUIREMENTS_MORE_INFO_SUCCESS = ' GET_MY_REQUIREMENTS_MORE_INFO_SUCCESS';

export type ProfileState = {
  /** The requirements are being counted. */
  isFetching: boolean;
  /** An account is being saved or a profile fetched; the two share this. */
  isAccountFetching?: boolean;
  accountInfo?: AccountInfo | null;
  userProfileInfoError?: unknown;
  /** Absent before the first count, null once it was cleared. */
  myRequirementsMoreInfoCount?: number | null;
  myRequirementsMoreInfoData?: object[];
  myRequirementsNonPremiumCount?: number | null;
};

const initial: ProfileState = { isFetching: false };

const account = outcome('CREATE_EDIT_ACCOUNT', {
  busy: 'isAccountFetching',
  data: 'accountInfo',
});
const profile = outcome('CREATE_USER_PROFILE', {
  busy: 'isAccountFetching',
  error: 'userProfileInfoError',
});
const requirements = outcome(
  {
    request: 'GET_MY_REQUIREMENTS_MORE_INFO_REQUEST',
    success: GET_MY_REQUIREMENTS_MORE_INFO_SUCCESS,
    error: 'GET_MY_REQUIREMENTS_MORE_INFO_ERROR',
  },
  { busy: 'isFetching' },
);

export const userProfileReducer = slice(
  initial,
  {
    RESET_USER_DATA: () => initial,
    ...account,
    ...profile,
    CREATE_USER_PROFILE_REQUEST: payload => ({
      ...profile.CREATE_USER_PROFILE_REQUEST(payload),
      accountInfo: null,
    }),
    ...requirements,
    [GET_MY_REQUIREMENTS_MORE_INFO_SUCCESS]: payload => ({
      ...requirements[GET_MY_REQUIREMENTS_MORE_INFO_SUCCESS](payload),
      myRequirementsMoreInfoCount: payload.myRequirementMoreInfoReponse?.count,
      myRequirementsMoreInfoData: payload.myRequirementMoreInfoReponse?.requirement,
      myRequirementsNonPremiumCount: payload.myRequirementMoreInfoReponse?.nonPremium,
    }),
    CLEAR_MY_REQUIREMENTS_MORE_INFO_SUCCESS: () => ({
      isFetching: false,
      myRequirementsMoreInfoCount: null,
      myRequirementsMoreInfoData: [],
      myRequirementsNonPremiumCount: null,
    }),
  },
  { transient: ['isFetching', 'isAccountFetching'] },
);

export const createEditAccount = dataAction('CREATE_EDIT_ACCOUNT_REQUEST');
export const createUserProfile = plainAction('CREATE_USER_PROFILE_REQUEST');
export const deleteUserAccount = dataAction('DELETE_USER_ACCOUNT_REQUEST');
export const changeBrokerPersona = dataAction('CHANGE_BROKER_PERSONA_REQUEST');
export const getMoreInfoRequirements = plainAction('GET_MY_REQUIREMENTS_MORE_INFO_REQUEST');
export const clearReqDataCount = plainAction('CLEAR_MY_REQUIREMENTS_MORE_INFO_SUCCESS');

/** A call without an answer becomes a refusal with a general sentence. */
const orGeneralError = <Body>(call: Promise<ApiResponse<Body>>) =>
  call.catch(thrown => {
    const text = thrown instanceof Unconfirmed ? 'app.unconfirmed' : 'app.somethingWentWrong';
    return { status: 0, data: { message: strings(text) } as Body };
  });

/** Every answer here is about one person, so the next person must not get it. */
const own = { accept: 'both', personal: true } as const;

export const userProfileSaga = watch({
  // A late response to an older request would undo a change made since, such as a verified identity.
  latest: {
    CREATE_USER_PROFILE_REQUEST: request({
      ...own,
      on: 'CREATE_USER_PROFILE_REQUEST',
      headers: ({ payload }) => (payload?.forListing ? 'listing' : 'user'),
      send: api => orGeneralError(api.get<Profile>(CREATE_USER_PROFILE_URL)),
      errorText: 'always',
      success: accountInfo => [
        { type: 'CREATE_USER_PROFILE_SUCCESS', payload: { accountInfo } },
        // If the user has left a company, the server no longer sends the company's account.
        updateUserRecord(accountInfo.data && { superUserDetails: undefined, ...accountInfo.data }),
      ],
      error: 'CREATE_USER_PROFILE_ERROR',
    }),
  },
  every: {
    CREATE_EDIT_ACCOUNT_REQUEST: request({
      ...own,
      on: 'CREATE_EDIT_ACCOUNT_REQUEST',
      send: (api, { payload: { data } }) =>
        orGeneralError(
          api.post<AccountInfo>(CREATE_OR_EDIT_ACCOUNT_URL, data.userData, { token: data.token }),
        ),
      success: accountInfo => ({ type: 'CREATE_EDIT_ACCOUNT_SUCCESS', payload: { accountInfo } }),
      error: 'CREATE_EDIT_ACCOUNT_ERROR',
    }),
    DELETE_USER_ACCOUNT_REQUEST: request({
      ...own,
      on: 'DELETE_USER_ACCOUNT_REQUEST',
      endsSession: true,
      send: (api, { payload: { data } }) =>
        orGeneralError(api.post<Answer>(DELETE_ACCOUNT_URL, data.deleteData)),
    }),
    GET_MY_REQUIREMENTS_MORE_INFO_REQUEST: request({
      ...own,
      on: 'GET_MY_REQUIREMENTS_MORE_INFO_REQUEST',
      headers: 'listing',
      send: api =>
        api.get<Answer<Requirements>>(GET_REQUIREMENT_LITE, { headers: { pageno: '1', size: '1' } }),
      success: ({ data }) => ({
        type: GET_MY_REQUIREMENTS_MORE_INFO_SUCCESS,
        payload: { myRequirementMoreInfoReponse: data },
      }),
      error: 'GET_MY_REQUIREMENTS_MORE_INFO_ERROR',
      errorText: 'envelope',
    }),
    CHANGE_BROKER_PERSONA_REQUEST: request({
      ...own,
      on: 'CHANGE_BROKER_PERSONA_REQUEST',
      send: (api, { payload: { data } }) =>
        orGeneralError(api.post<Answer>(CHANGE_BROKER_PERSONA_URL, data.personaData)),
    }),
  },
});
