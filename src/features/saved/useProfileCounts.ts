import { shallowEqual } from 'react-redux';
import { useToken } from '#/features/session/selectors';
import { consts } from '#/services/names/consts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useOnFocus } from '#/state/useOnFocus';
import { userItemsCount } from './state/actions';

/** Each answer says itself what it has counted. */
const COUNTED = [{ type: consts.SAVE_TYPE_AUCTION }, { type: consts.SAVE_TYPE_AUCTION_NOTIFY }, {}];

/** How much the person has saved, follows and so on; undefined until it was counted. Asked for on every visit. */
export function useProfileCounts() {
  const dispatch = useAppDispatch();
  const token = useToken();
  useOnFocus(() => {
    if (!token) return;
    for (const what of COUNTED) dispatch(userItemsCount({ requestParams: { ...what, onlyCount: true } }));
  }, token);
  return useApp(
    ({ personalizeDataReducer: held }) => ({
      registered: held.allRegisteredItemsCount,
      interest: held.allShownInterestCount,
      saved: held.allSavedItemsCount,
      followed: held.auctionFollowItems?.length,
    }),
    shallowEqual,
  );
}
