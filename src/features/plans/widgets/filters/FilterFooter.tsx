import { StyleSheet, View } from 'react-native';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { Live } from '#/components/notices/Live';
import { PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { countSet, type Selection } from '#/domain/search/filters';
import {
  FilterSelection,
  type FilterSelectionProps,
} from '#/features/filters/widgets/controls/FilterSelection';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

type FilterFooterProps = Pick<FilterSelectionProps, 'onClearFilterPress' | 'onIndividualFilterPress'> & {
  propertiesCount?: number;
  isFilterFetching?: boolean;
  /** What is counted, where it isn't homes. */
  isMuhakatat?: boolean;
  isCompoundUnit?: boolean;
  /** "fp" is one button with the count; "mapfilter" one without. Otherwise the chosen filters show as chips. */
  componenet?: 'fp';
  from?: 'mapfilter';
  filterSelectionData?: Selection;
  confirmFilters?: () => void;
  /** Given while the count request has failed. */
  onRetry?: () => void;
};

function labelOf({ propertiesCount: count, isMuhakatat, isCompoundUnit }: FilterFooterProps) {
  if (!count) return strings(isMuhakatat ? 'muhaktatList.noMatch' : 'searchRevamp.viewProperties');
  if (isCompoundUnit) return strings('compoundUnit.viewUnits', { count });
  return strings(isMuhakatat ? 'newfilter.viewPlots' : 'propertyDetail.viewPropertiesCount', { count });
}

/** The foot of a filter page: how many results the draft finds, and the button that applies it. */
export function FilterFooter(props: FilterFooterProps) {
  const { propertiesCount, isFilterFetching, filterSelectionData, onRetry } = props;
  const confirm = {
    look: 'filled',
    text: strings('filter.confirm'),
    disabled: !propertiesCount && !isFilterFetching,
    busy: isFilterFetching,
    testID: isFilterFetching ? testIds.filterLoader : undefined,
    onPress: props.confirmFilters,
  } as const;

  if (onRetry)
    return (
      <PageFoot>
        <Live role="alert" says={strings('app.somethingWentWrong')}>
          <Text style={styles.problem}>{strings('app.somethingWentWrong')}</Text>
        </Live>
        <Press look="filled" {...again(onRetry)} />
      </PageFoot>
    );
  if (props.from === 'mapfilter') return <Press {...confirm} />;
  if (props.componenet === 'fp')
    return (
      <PageFoot>
        <Press {...confirm} text={isFilterFetching ? strings('app.loading') : labelOf(props)} />
      </PageFoot>
    );
  return (
    <PageFoot>
      <FilterSelection
        filterSelectionData={filterSelectionData}
        isfilterByRequired={countSet(filterSelectionData) > 0}
        onClearFilterPress={props.onClearFilterPress}
        onIndividualFilterPress={props.onIndividualFilterPress}
      />
      <View style={styles.row}>
        <Text style={styles.label}>{isFilterFetching ? '' : labelOf(props)}</Text>
        <Press {...confirm} />
      </View>
    </PageFoot>
  );
}

const styles = StyleSheet.create({
  problem: { textAlign: 'center', color: tone.quiet },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1, color: tone.ink },
});
