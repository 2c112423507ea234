import { StyleSheet, View } from 'react-native';
import { SideScroll } from '#/components/lists/SideScroll';
import { DetailSection } from '#/components/pages/DetailSection';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { AttributeGrid } from '#/components/words/AttributeGrid';
import { Text } from '#/components/words/Text';
import type { PlotItem, ProjectRecord } from '#/domain/development/records';
import type { Fact } from '#/domain/listing/listingRecord';
import type { BlockProps } from '#/features/listings/openListing';
import { useWindowWidth } from '#/platform/windowSize';
import { withThousands } from '#/services/figures';
import { leftToRight } from '#/services/formats';
import { strings } from '#/services/texts';
import { CHILD_KINDS, childKindOf } from '../../kinds';

/**
 * The reference and the number of a unit or plot. The line before each is cut off where a row begins, so that none is left
 * over at a row's end.
 */
export function UnitRefDetail({ listing }: BlockProps) {
  const { refNo, unitNo } = (listing.record as PlotItem).compoundDetails ?? {};
  const number = strings(CHILD_KINDS[childKindOf(listing.kind)].texts.number);
  const entries = [
    refNo && `${strings('propertyInfo.refNo')}: ${leftToRight(refNo)}`,
    unitNo && `${number}: ${unitNo}`,
  ].filter(Boolean);
  if (!entries.length) return null;
  return (
    <View style={styles.line}>
      {entries.map(entry => (
        <View key={entry} style={styles.entry}>
          <View style={styles.separator} />
          <Text style={styles.number}>{entry}</Text>
        </View>
      ))}
    </View>
  );
}

const atAGlance = (value: Fact['value']) =>
  Array.isArray(value) ? value.slice(0, 3).join() + (value.length > 3 ? '...' : '') : value;

/** The facts of a project, plan, unit or plot, two to a row; of a list, the first three entries. */
export const MultiDetails = ({ attributes }: { attributes: readonly Fact[] }) => (
  <AttributeGrid facts={attributes.map(fact => ({ ...fact, value: atAGlance(fact.value) }))} />
);

/** The types of a project's units with their counts; three and a half fit the screen, which shows that it scrolls. */
export function AvailablePropertyTypes({ listing }: BlockProps) {
  const { propertyTypes = [] }: ProjectRecord = listing.record;
  const width = (useWindowWidth() * 0.9) / 3.5;
  if (!propertyTypes.length) return null;
  return (
    <DetailSection title={strings('unitDetails.availablePropertyTypes')} isFullWidth>
      <SideScroll inset={16}>
        {propertyTypes.map(({ icon, name = '', count = 0 }) => (
          <View key={name} style={[styles.type, { width }]}>
            <View style={styles.circle}>
              <Glyph name={icon} size={20} color={tone.ink} />
            </View>
            <Text style={styles.name}>{`${name} (${withThousands(count)})`}</Text>
          </View>
        ))}
      </SideScroll>
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 21,
    overflow: 'hidden',
    marginHorizontal: 16,
    marginBottom: 16,
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 10, marginStart: -11 },
  separator: { width: 1, height: 12, backgroundColor: tone.edge },
  number: { flexShrink: 1, color: tone.quiet },
  type: { alignItems: 'center', gap: 8 },
  circle: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 24,
    borderColor: tone.edge,
  },
  name: { textAlign: 'center' },
});
