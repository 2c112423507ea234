import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { tone } from '#/components/theme/colors';
import { withoutFilter } from '#/domain/search/filterPills';
import { countSet, type Options, typesOf, updateFilter } from '#/domain/search/filters';
import { verifiedIn } from '#/features/filters/state/count';
import { FilterTypeWrapper } from '#/features/filters/widgets/controls/FilterTypeWrapper';
import { useSearchCopy } from '#/features/search/state/copies';
import { device } from '#/platform/device';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useApp } from '#/state/actions';
import { Leaving } from './Leaving';
import { SearchComponent } from './SearchComponent';

/** How high the row of chips is, with the room below it. */
export const CHIPS_HEIGHT = 52;

type HeaderProps = {
  handleFilterPress?: () => void;
  /** How far the chips have gone, from 0 to 1: they lie over the list then, in place of above it. */
  away?: SharedValue<number>;
};

/** Where and what is looked for, above the results. */
export function SrpNewHeader({ handleFilterPress, away }: HeaderProps) {
  const { selection, purpose, places } = useSearchCopy('results');
  const isVerified = useApp(state => verifiedIn(state, 'results'));
  return (
    <View style={styles.header}>
      <View style={styles.search}>
        <SearchComponent
          handleFilterPress={handleFilterPress}
          selectedLocationList={places}
          noOfFilterSelected={countSet(selection ?? [], { purpose }) + (isVerified ? 1 : 0)}
        />
      </View>
      {away ? (
        <Leaving away={away} height={CHIPS_HEIGHT} style={styles.chips}>
          <PropertyTypes />
        </Leaving>
      ) : (
        <View style={styles.chips}>
          <PropertyTypes />
        </View>
      )}
    </View>
  );
}

/** The kinds of homes: a tap searches at once. */
function PropertyTypes() {
  const { selection, category, choice, apply } = useSearchCopy('results');
  const choose = (types: Options) => {
    const others = withoutFilter(selection ?? [], consts.PROPPERTY_TYPE);
    apply({ selection: updateFilter(consts.PROPPERTY_TYPE, others, types) });
  };
  return (
    <FilterTypeWrapper
      name={consts.PROPPERTY_TYPE}
      data={typesOf(category, choice.propertyType)}
      setData={choose}
      isMultipleSelection
      handleSrpSelection={property_type =>
        trackEventName(events.PROPERTY_TYPE_SELECTED, { property_type, placement: consts.SRP_LIST })
      }
      containerStyle={styles.chip}
    />
  );
}

const styles = StyleSheet.create({
  header: { zIndex: 1 },
  search: { zIndex: 1, paddingTop: device.insets.top + 12, paddingBottom: 7, backgroundColor: tone.white },
  chips: {
    height: CHIPS_HEIGHT,
    // Keeps the chips' touch areas clear of the search bar, which lies above them.
    paddingTop: 5,
    borderBottomWidth: 1,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  chip: { minHeight: 34, borderRadius: 8 },
});
