import { pPuserVerificationTypeReducer, ppUserVerificatoionSaga } from './state/lister';
import { iamVerificationReducer, iamVerificationWatchers } from './state/nationalId';

export const identity = {
  slices: { pPuserVerificationTypeReducer, iamVerificationReducer },
  watchers: [ppUserVerificatoionSaga, iamVerificationWatchers],
};
