import { internationalReducer, internationalSaga } from './deeplink';

export const search = { slices: { internationalReducer }, watchers: [internationalSaga] };
