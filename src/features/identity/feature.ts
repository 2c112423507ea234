import { ppUserVerificatoionSaga } from './state/lister';
import { iamVerificationWatchers } from './state/nationalId';

export const identity = { watchers: [ppUserVerificatoionSaga, iamVerificationWatchers] };
