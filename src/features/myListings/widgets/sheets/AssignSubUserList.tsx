/*
 * Lists the sub-users in a sheet and reports which one is tapped for the given listing.
 * SubUserList loads the rows and builds their labels, while `draw` decides how a row looks and
 * what a tap on it does. A tap hands the two ids to `onAssign`, closes the sheet through its ref
 * and logs the event. Nothing here sends a request or waits for one, so the sheet closes whether
 * or not the caller's assignment succeeds.
 */
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Assignment, MyListing, SubUserRow } from '#/domain/myListings/records';
import { useWindowHeight } from '#/platform/windowSize';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { SubUserList } from './SubUserList';

type Props = {
  ref: RefObject<SheetHandle | null>;
  propertyItem: MyListing;
  onAssign: (assignment: Assignment) => void;
};

/** Hands a listing to the sub-user who is tapped; its present holder is ticked. */
export function AssignSubUserList({ ref, propertyItem, onAssign }: Props) {
  // A row without an id is still passed on, with an empty string as its `subuserId`.
  const choose = ({ id = '' }: SubUserRow) => {
    onAssign({ subuserId: id, propertyId: propertyItem.id });
    ref.current?.close();
    trackEventName(events.MYPROPERTIES_SUBUSER_SUBMITTED);
  };
  const draw = (row: SubUserRow, label: string) => {
    // A listing without a holder passes undefined here. The holder's row stays tappable, so
    // tapping it reports the same assignment again.
    const holds = same(row.id, propertyItem.userInfo?.subuser?.id);
    return (
      <Touch isLarge aria-selected={holds} onPress={() => choose(row)} style={styles.row}>
        <Text style={[styles.name, holds && styles.holder]}>{label}</Text>
        {holds ? (
          <Picture source={ICONOGRAPHY.CHECK} size={16} tint={tone.accent} />
        ) : (
          <Picture source={ICONOGRAPHY.CHEVRONRIGHT} size={12} tint={tone.faint} mirror="rtl" />
        )}
      </Touch>
    );
  };
  // The list inside has `flex: 1` and needs a bounded height to fill and scroll in. A window 800
  // high gives a sheet of 440.
  return (
    <Sheet ref={ref} title={strings('postProperty.item.changeSubUser')} height={useWindowHeight() * 0.55}>
      <View style={styles.list}>
        <SubUserList draw={draw} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, borderTopWidth: 1, borderColor: tone.line },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingVertical: 8 },
  name: { ...fontSize.fontSizeMedium(), flex: 1 },
  holder: { ...fonts.fontFamilySemiBold(), color: tone.accent },
});
