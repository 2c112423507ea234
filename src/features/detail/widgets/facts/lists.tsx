import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DetailSection } from '#/components/pages/DetailSection';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Facts } from '#/components/words/Facts';
import { Fold } from '#/components/words/Fold';
import { Text } from '#/components/words/Text';
import type { AdditionalInfo, Amenity, DetailInfo, Street } from '#/domain/listing/detailRecord';
import type { BlockProps } from '#/features/listings/openListing';
import { currencyArabicFormatter, formatNumber, type Id } from '#/services/formats';
import { strings } from '#/services/texts';

/** A list of up to this many rows unfolds in place; a longer one opens in a sheet. */
const MOST_IN_PLACE = 10;

export const FoldedList = ({ title, rows, limit }: { title: string; rows: ReactNode[]; limit: number }) =>
  rows.length ? (
    <DetailSection title={title}>
      <Fold title={title} rows={rows} limit={limit} more={rows.length > MOST_IN_PLACE ? 'sheet' : 'here'} />
    </DetailSection>
  ) : null;

const Row = ({ glyph, name, facts }: { glyph?: string; name?: string; facts?: string }) => (
  <View style={styles.row}>
    <View style={styles.icon}>
      <Glyph name={glyph} size={20} color={tone.quiet} />
    </View>
    <Text style={styles.words}>{name}</Text>
    {facts ? <Text style={styles.facts}>{facts}</Text> : null}
  </View>
);

export const rowsOf = (features: readonly Amenity[]) =>
  features.map(({ name, iconClass }) => <Row key={name} glyph={iconClass} name={name} />);

function streetRow({ iconClass, streetWidth, unit = '', facing }: Street, at: number) {
  const facts = [
    Number(streetWidth) > 0 && `${strings('propertyInfo.width')} ${formatNumber(streetWidth)} ${unit}`.trim(),
    facing && `${strings('propertyInfo.facing')} ${facing}`,
  ];
  const name = `${strings('propertyInfo.street')} ${at + 1}`;
  return <Row key={name} glyph={iconClass} name={name} facts={facts.filter(Boolean).join(' | ')} />;
}

/** Features, then fixtures: the first three, and the way to all of them. */
export function FeaturesandFixtureWidget({ listing }: BlockProps) {
  const { amenities = [], fittings = [] }: DetailInfo = listing.view.info;
  return (
    <FoldedList
      title={strings('propertyInfo.featuresAmenties')}
      rows={rowsOf([...amenities, ...fittings])}
      limit={3}
    />
  );
}

export const StreetWidget = ({ listing: { record } }: BlockProps) =>
  record.streetInfo?.length ? (
    <DetailSection title={strings('propertyInfo.streetInfo')}>
      <View>{record.streetInfo.map(streetRow)}</View>
    </DetailSection>
  ) : null;

/** Only areas get thousands separators: a year may have a unit too (2015 م). */
const AREA = /[²2]|sq|مربع/i;
const measured = (value: Id, unit: string) =>
  (AREA.test(unit) ? currencyArabicFormatter(formatNumber(value)) : formatNumber(value)) + unit;

/** The number 0 is a value; an empty text is none. */
export const factsOf = ({ additionalInfo = [] }: AdditionalInfo = {}) =>
  additionalInfo.flatMap(({ label = '', value = '', unit = '' }) =>
    value === '' ? [] : { label, value: unit ? measured(value, unit) : `${value}` },
  );

export function AdditionalInfoWidget({ listing: { additional, kind } }: BlockProps) {
  const rows = factsOf(additional).map((fact, at) => (
    <Facts key={fact.label} rows={[fact]} style={at > 0 && styles.ruled} />
  ));
  const limit = kind === 'project' || kind === 'unit' ? 3 : 5;
  return <FoldedList title={strings('propertyInfo.AddInfo')} rows={rows} limit={limit} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 40 },
  icon: { width: 35 },
  words: { ...fontSize.fontSizeMedium(), flexGrow: 1, flexShrink: 1, color: tone.slate },
  facts: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  ruled: { borderTopWidth: 1, borderColor: tone.line },
});
