import { createApi } from '#/services/api';
import { strings } from '#/services/texts';
import type { KitServices } from '#/state/request';

/** Connects the state kit, which can import neither, to the services and to the session's token. */
export const kitServices: KitServices = {
  generalError: () => strings('app.somethingWentWrong'),
  api: (kind, getState) => createApi(kind, () => getState().userInfoReducer.authToken),
};
