import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { NrpFilterPill } from './NrpFilterPill';

type Nearby = { propertyCountNearby?: number };

/** Heads the listings nearby below a list that is short; nothing where there are none. */
export function AdjustFilterView({ propertyCountNearby = 0 }: Nearby) {
  if (!propertyCountNearby) return null;
  const reach = `${strings('detailCarousal.within')} ${consts.NEARBY_SEARCH_RADIUS} ${strings('nrp_lrp.kms')}`;
  return (
    <View style={styles.nearby}>
      <Text role="heading" style={styles.title}>
        {strings('nrp_lrp.showNearbyNew')}
      </Text>
      <Text style={styles.text}>
        {reach} | {strings('nrp_lrp.results', { count: propertyCountNearby })}
      </Text>
    </View>
  );
}

type NoResultProps = Nearby & { title: string; isProjectOnlySRP?: boolean };

/** A search without results: what was sought, the filters to take back, and the head of the listings nearby. */
export const GradientNoResultDisplay = ({ title, propertyCountNearby, isProjectOnlySRP }: NoResultProps) => (
  <View>
    <View style={styles.message}>
      <Glyph name={ICONOGRAPHY.SEARCH_PROPERTIES} size={24} color={tone.accent} />
      <View style={styles.words}>
        <Text role="heading" style={styles.title}>
          {strings('nrp_lrp.nrpMsg1')}
        </Text>
        <Text style={styles.text}>{title}</Text>
        <Text style={styles.text}>{strings('nrp_lrp.nrpMsg2')}</Text>
      </View>
    </View>
    {isProjectOnlySRP ? null : (
      <>
        <NrpFilterPill />
        <AdjustFilterView propertyCountNearby={propertyCountNearby} />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  message: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingTop: 24, paddingBottom: 20 },
  words: { flex: 1, gap: 4 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  text: { ...fontSize.fontSizeRegular(), color: tone.quiet },
  nearby: { gap: 4, padding: 16 },
});
