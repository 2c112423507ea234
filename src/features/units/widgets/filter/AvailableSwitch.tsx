import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useStore } from 'react-redux';
import { SwitchButton } from '#/components/choices/SwitchButton';
import { fontSize, fonts } from '#/components/theme/theme';
import type { ChildFilter } from '#/domain/units/childFilter';
import { selectEventData } from '#/features/listings/openListing';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';
import { updateFilterDataCompoundAction, updateFilterDataUnit } from '../../state/units';

/** Limits a project's unit lists to what is available. */
export function AvailableSwitch({ filter, style }: { filter: ChildFilter; style?: StyleProp<ViewStyle> }) {
  const store = useStore() as AppStore;
  const turn = (showAvailableOnly: boolean) => {
    const eventData = selectEventData(store.getState());
    trackEventName(events.AVAILABLE_TOGGLE_EVENT, { [params.STATUS]: showAvailableOnly }, eventData);
    store.dispatch(updateFilterDataUnit({ compoundId: filter.compoundId, showAvailableOnly }));
    store.dispatch(updateFilterDataCompoundAction({ showAvailableOnly }));
  };
  return (
    <SwitchButton
      title={strings('compoundUnit.available')}
      textPosition="left"
      isSwitchToggle={filter.showAvailableOnly}
      returnedValue={turn}
      textStyle={styles.title}
      containerStyle={[styles.row, style]}
    />
  );
}

const styles = StyleSheet.create({
  row: { gap: 8 },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular() },
});
