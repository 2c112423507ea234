import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { statusLabel } from '#/domain/myListings/card';
import type { MyListing, TabHeaderEntry } from '#/domain/myListings/records';
import { getDateTimeFormat } from '#/services/dates';
import { ago } from '#/services/formats';
import { getLocale, strings } from '#/services/texts';
import { getBackgroundColor } from '../statusColours';

type Props = { item: MyListing; headers: readonly TabHeaderEntry[] };

/** A listing's status in its colour, with the dates of its last update and its posting. */
export function PropertyCardStatusStrip({ item, headers }: Props) {
  const backgroundColor = getBackgroundColor(item.general?.subStatusTypeId);
  const color = backgroundColor ? tone.white : tone.quiet;
  const dates = [
    [
      ICONOGRAPHY.UPDATE,
      `${strings('propertyInfo.updated')} ${item.updatedAt ? ago(item.updatedAt, getLocale()) : ''}`,
    ],
    [ICONOGRAPHY.HISTORY, `${strings('postProperty.item.postedOn')}: ${getDateTimeFormat(item.createdAt)}`],
  ];
  return (
    <View style={[styles.strip, { backgroundColor }]}>
      <View style={styles.item}>
        <Glyph name={ICONOGRAPHY.SALE} size={14} color={color} />
        <Text testID="listingStatus" style={[styles.status, { color }]}>
          {statusLabel(headers, item)}
        </Text>
      </View>
      <View style={styles.dates}>
        {dates.map(([glyph, text]) => (
          <View key={glyph} style={styles.item}>
            <Glyph name={glyph} size={12} color={color} />
            <Text style={[styles.date, { color }]}>{text}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 2, paddingHorizontal: 16, paddingVertical: 10 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  status: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeSmallRegular(), textTransform: 'uppercase' },
  dates: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
  date: fontSize.fontSizeSmall(),
});
