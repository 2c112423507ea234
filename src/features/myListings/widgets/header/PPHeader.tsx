import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { Live } from '#/components/notices/Live';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getFilterText, isFilterApplied } from '#/domain/myListings/filters';
import type { ListingFilter, TabHeaderEntry } from '#/domain/myListings/records';
import { strings } from '#/services/texts';
import { StatusBoxSkeleton } from '../placeholders';
import { StatusBox } from './StatusBox';

type Props = {
  headers: readonly TabHeaderEntry[];
  status: number;
  tabStatusTypeId: (status: number) => void;
  ppTotalCount: number;
  filter: ListingFilter;
  onFilterSelectionClick: () => void;
  clearFilter: () => void;
  /** Given when the counts could not be loaded. */
  onRetry?: () => void;
};

/** The status drop-down, the filter button and chip, and the number of listings found. */
export function PPHeader({ headers, status, ppTotalCount, filter, onRetry, ...props }: Props) {
  const { isApplied, filterType } = isFilterApplied(filter);
  const found = ppTotalCount ? strings('postProperty.item.property', { count: ppTotalCount }) : '';
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        {headers.length ? (
          <StatusBox headers={headers} status={status} onChoose={props.tabStatusTypeId} />
        ) : onRetry ? (
          <Press
            look="danger"
            icon={ICONOGRAPHY.REFRESH}
            iconSize={14}
            text={strings('postProperty.item.reloadCounts')}
            onPress={onRetry}
            style={[styles.button, styles.wide]}
            textStyle={styles.buttonText}
          />
        ) : (
          <View style={styles.wide}>
            <StatusBoxSkeleton />
          </View>
        )}
        <Press
          look={isApplied ? 'soft' : 'plain'}
          icon={ICONOGRAPHY.FILTER_NEW}
          iconSize={14}
          text={getFilterText(filter)}
          onPress={props.onFilterSelectionClick}
          style={styles.button}
          textStyle={styles.buttonText}
        />
      </View>
      <View style={[styles.row, styles.found]}>
        <Live says={found} style={styles.wide}>
          <Text style={styles.count}>{found}</Text>
        </Live>
        {isApplied ? (
          <Touch
            aria-label={`${strings('postProperty.item.clearFilter')}: ${filterType}`}
            onPress={props.clearFilter}
            style={styles.chip}
          >
            <Text style={styles.chipText}>{filterType}</Text>
            <Glyph name={ICONOGRAPHY.CLOSE} size={9} color={tone.accent} />
          </Touch>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wide: { flex: 1 },
  button: { minHeight: 44, paddingHorizontal: 14 },
  buttonText: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular() },
  found: { minHeight: 28 },
  count: { color: tone.quiet },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 28,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: tone.accentTint,
  },
  chipText: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular(), color: tone.accent },
});
