/*
 * Lets the user narrow the listings by a verified-only switch and, on a verified account, by
 * sub-users. `UserFilterList` sizes the sheet and `FilterForm` holds the choices in local state,
 * which starts from the stored filter. Ticks and the switch change that state alone; Apply
 * dispatches it to the store and closes the sheet. Clear all empties the local choices but leaves
 * the sheet open, so it takes an Apply to reach the listings.
 */
import { type RefObject, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { SwitchButton } from '#/components/choices/SwitchButton';
import { PageFoot } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { hasChanged } from '#/domain/myListings/filters';
import { updateMyPropertySubUserFilter } from '#/features/search/state/context';
import { useUser } from '#/features/session/selectors';
import { useWindowHeight } from '#/platform/windowSize';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useListingFilter } from '../../useMyListings';
import { useSubUsers } from '../../useSubUsers';
import { SubUserList } from './SubUserList';

/** The filter sheet: verified listings only, and on a verified account the listings of chosen sub-users. */
export function UserFilterList({ ref }: { ref: RefObject<SheetHandle | null> }) {
  // A missing user, or one whose flag is undefined, counts as unverified.
  const isVerified = useUser()?.isVerified === true;
  // Used only with the sub-user list, which needs a bounded height to scroll in: a window 900 high
  // gives 603. Without the list, no height is passed.
  const height = useWindowHeight() * 0.67;
  return (
    <Sheet ref={ref} title={strings('postProperty.item.filters')} height={isVerified ? height : undefined}>
      <FilterForm isVerified={isVerified} close={() => ref.current?.close()} />
    </Sheet>
  );
}

/** Edits a copy of the stored filter, which is dropped unless it is applied. */
function FilterForm({ isVerified, close }: { isVerified: boolean; close: () => void }) {
  const dispatch = useAppDispatch();
  const stored = useListingFilter();
  // The rows are read here as well as in `SubUserList`, because `apply` has to know which ids are
  // loaded.
  const { rows = [], busy } = useSubUsers();
  // Applying keeps only the ticks of loaded rows, so it waits for the first page.
  const isLoading = isVerified && busy && !rows.length;
  // The stored values are read on mount only; a change in the store while the form is mounted
  // doesn't alter the ticks.
  const [ticked, setTicked] = useState(stored.subUserIds);
  const [verifiedToggleEnable, setVerifiedOnly] = useState(stored.isVerified);

  const isTicked = (id?: Id) => ticked.some(each => same(each, id));
  // With 4 and 7 ticked, flipping 7 leaves [4] and flipping 9 gives [4, 7, 9]. Both ways build a
  // new array, which React needs to see a change.
  const flip = (id: Id = '') =>
    setTicked(isTicked(id) ? ticked.filter(each => !same(each, id)) : [...ticked, id]);
  const apply = () => {
    // Ids come out in the order of the rows, not of the ticks: rows 4, 7, 9 with ticks [9, 4] give
    // [4, 9]. Rows without an id are left out.
    const ids = rows.flatMap(({ id }) => (id !== undefined && isTicked(id) ? [id] : []));
    dispatch(
      updateMyPropertySubUserFilter(ids, hasChanged(ids, stored.subUserIds), { verifiedToggleEnable }),
    );
    close();
    // This `isVerified` is the account's, not the state of the verified-only switch.
    trackEventName(events.MYPROPERTIES_FILTER_APPLIED, { isVerified });
  };
  const clear = () => {
    setTicked([]);
    setVerifiedOnly(false);
    trackEventName(events.MYPROPERTIES_FILTER_CLEAR_ALL_CLICKED, { isVerified });
  };

  return (
    <>
      <SwitchButton
        textPosition="left"
        isSwitchToggle={verifiedToggleEnable}
        returnedValue={setVerifiedOnly}
        containerStyle={styles.verified}
        textStyle={fontSize.fontSizeMedium()}
      />
      {isVerified ? (
        <View style={styles.subUsers}>
          <Text role="heading" style={styles.heading}>
            {strings('postProperty.item.subUsers')}
          </Text>
          <SubUserList
            draw={({ id }, label) => (
              <ChoiceRow
                mark="check"
                chosen={isTicked(id)}
                label={label}
                style={styles.subUser}
                onPress={() => flip(id)}
              />
            )}
          />
        </View>
      ) : null}
      <PageFoot style={styles.foot}>
        <Press
          look="plain"
          text={strings('postProperty.item.clearAll')}
          onPress={clear}
          style={styles.half}
        />
        <Press
          look="filled"
          text={strings('postProperty.item.applyFilter')}
          disabled={isLoading}
          onPress={apply}
          style={styles.half}
        />
      </PageFoot>
    </>
  );
}

const styles = StyleSheet.create({
  verified: { justifyContent: 'space-between', minHeight: 52, paddingHorizontal: 16 },
  subUsers: { flex: 1, borderTopWidth: 1, borderColor: tone.line },
  heading: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), padding: 16, paddingBottom: 4 },
  subUser: { paddingVertical: 8 },
  foot: { flexDirection: 'row' },
  half: { flex: 1 },
});
