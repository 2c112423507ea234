import { createApi } from '#/services/api';
import { emit } from '#/services/bus';
import { customLogger } from '#/services/log';
import { recordErrorToSentry } from '#/services/monitoring';
import { SIGNED_OUT } from '#/services/network';
import { strings } from '#/services/texts';
import type { KitServices } from '#/state/request';
import { successorOf } from './renewal';

/** Connects the state kit, which can import neither, to the services and to the session's token. */
export const kitServices: KitServices = {
  generalError: () => strings('app.somethingWentWrong'),
  unconfirmed: () => strings('app.unconfirmed'),
  isSignedIn: ({ userInfoReducer }) => userInfoReducer.isLoginDone === true,
  signedOut: SIGNED_OUT,
  offerSignIn: () => emit('SIGNED_OUT', {}),
  report(error) {
    customLogger('Caught by the state kit', error);
    recordErrorToSentry(error);
  },
  api(kind, getState) {
    const current = () => getState().userInfoReducer.authToken;
    return createApi(kind, { current, successorOf: rejected => successorOf(rejected, current) });
  },
};
