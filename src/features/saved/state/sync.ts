import { delay, put, select } from 'redux-saga/effects';
import {
  checkIfRequiredToUpdate,
  convertNumberIntoObject,
  MARKS,
  marksToRemove,
  marksToUpload,
} from '#/domain/listing/marks';
import { selectSession } from '#/features/session/selectors';
import { consts } from '#/services/names/consts';
import type { AppAction, AppState } from '#/state/actions';
import * as act from './actions';

const SALE_AND_RENT = [consts.PROPERTY_BUY, consts.PROPERTY_RENT] as const;
type Lists = AppState['personalizeDataReducer'];

/** What brings lists into today's form that older versions of the app have stored. */
const upgrades = (lists: Lists): AppAction[] => [
  ...SALE_AND_RENT.flatMap(propertyFor => {
    const propertyListing = convertNumberIntoObject(lists[MARKS.saved[propertyFor].items]);
    return propertyListing ? [act.toggleUpgradeFavorite({ propertyListing, propertyFor })] : [];
  }),
  ...SALE_AND_RENT.flatMap(propertyFor => {
    const { isRequiredToUpgrade, data } = checkIfRequiredToUpdate(lists[MARKS.seen[propertyFor].items]);
    return isRequiredToUpgrade ? [act.toggleUpgradeSeen({ upgradedSeenList: data, propertyFor })] : [];
  }),
  ...SALE_AND_RENT.flatMap(propertyFor => {
    const { isRequiredToUpgrade, data } = checkIfRequiredToUpdate(lists[MARKS.contacted[propertyFor].items]);
    return isRequiredToUpgrade
      ? [act.toggleUpgradeContacted({ upgradedContactedList: data, propertyFor })]
      : [];
  }),
];

const listsOf = (state: AppState) => state.personalizeDataReducer;
const personOf = (state: AppState) => {
  const { isLoginDone, userId } = selectSession(state);
  return isLoginDone && userId !== undefined ? { id: userId } : undefined;
};
type Person = ReturnType<typeof personOf>;

/** Reasons to synchronise come in groups; the last one counts. */
const PAUSE = 300;

/** Tells the account what the device knows and the account does not, then asks for all its marks. */
export function* syncMarks(): Generator<unknown, void> {
  for (const action of upgrades((yield select(listsOf)) as Lists)) yield put(action);
  const person = (yield select(personOf)) as Person;
  if (!person) return;
  const { id } = person;
  yield put({ type: 'MARKS_CLAIMED', payload: { account: id } } satisfies AppAction);
  const lists = (yield select(listsOf)) as Lists;
  for (const batch of marksToUpload(lists, person))
    yield put(act.saveFavItemToServer({ requestParam: { ...batch, user_id: id } }));
  for (const batch of marksToRemove(lists, person))
    yield put(act.unSaveFavItemFromServer({ requestParam: { ...batch, userId: id } }));

  yield delay(PAUSE);
  if (!(yield select(personOf))) return;
  yield put(act.fetchAllFollowAuctionFromServer({ requestParam: { allUserActions: true } }));
  for (const places of Object.values(MARKS))
    for (const propertyFor of SALE_AND_RENT) {
      const { type, ids: itemType = '' } = places[propertyFor];
      const requestParam = { type, onlyPropertyIds: true, filters: { propertyFor } };
      yield put(act.fetchSavedItemsIdFromServer({ itemType, requestParam }));
    }
}
