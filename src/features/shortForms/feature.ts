import { shortFormsSaga } from './state/requests';

export const shortForms = { watchers: [shortFormsSaga] };
