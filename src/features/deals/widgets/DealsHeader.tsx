import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { fieldShape } from '#/components/fields/Field';
import { NewHeader } from '#/components/headers/NewHeader';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

type DealsHeaderProps = { city?: string; onCityPress?: () => void };

/** The title of the deals, and the city that they are in: a press changes it. */
export const DealsHeader = ({ city, onCityPress }: DealsHeaderProps) => (
  <View style={styles.header}>
    <NewHeader title={strings('deals.deals')} handleBackNav />
    <Touch onPress={onCityPress} disabled={!city} style={styles.place}>
      <Glyph name={ICONOGRAPHY.MAP_MARKER} size={20} color={tone.quiet} />
      <Text numberOfLines={1} style={styles.text}>
        {`${strings('deals.explorePropertiesIn')} `}
        <Text style={styles.city}>{city ?? '…'}</Text>
      </Text>
      <Glyph name={ICONOGRAPHY.CHEVRONDOWN} size={12} color={tone.quiet} />
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  header: {
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    ...fieldShape,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: tone.edge,
  },
  text: { ...fontSize.fontSizeRegular(), flex: 1, color: tone.quiet },
  city: { ...fonts.fontFamilySemiBold(), color: tone.ink },
});
