/*
 * Renders a row with the advertiser's logo, if there is one, and the company name. The logo's
 * frame turns amber for the premium tier, and a crown is added only to listings of the kind
 * 'property' that supply a picture for it.
 */
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getCompanyName } from '#/domain/listing/contact';
import type { ListingView } from '#/domain/listing/listing';
import { isRTL } from '#/platform/direction';
import { consts } from '#/services/names/consts';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

/** The "listed by" line: the advertiser's logo and name. */
export function BrokerLogoAndInfo({ view }: { view: ListingView }) {
  // Crown and premium border both belong to the logo's frame, so without a logo neither is shown.
  const { cmpLogoUrl, crownIco } = view.contact;
  return (
    <View testID={testIds.logoBrokerLayout} style={styles.row}>
      {cmpLogoUrl ? (
        <View
          testID={testIds.logoContainer}
          style={[styles.frame, view.tier === consts.PREMIUM_TAG && styles.premium]}
        >
          <Picture source={{ uri: cmpLogoUrl }} size={36} fit="contain" />
          {crownIco && view.kind === 'property' ? (
            <Picture
              testID={testIds.crownIcon}
              source={{ uri: crownIco }}
              size={14}
              fit="contain"
              style={styles.crown}
            />
          ) : null}
        </View>
      ) : null}
      <View style={styles.words}>
        <Text style={styles.label}>{`${strings('zozi.listedBy')}${isRTL() ? ':' : ''}`}</Text>
        <Text numberOfLines={1} style={styles.name}>
          {getCompanyName(view)}
        </Text>
      </View>
    </View>
  );
}

/**
 * The crown's `top` is settled when the module loads, so a later change of direction does not
 * reach it, whereas `end` follows the layout. Negative offsets let the crown overhang the frame's
 * corner. `flexShrink` makes a long name end within the row instead of pushing past it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  frame: { borderWidth: 1, borderRadius: 4.5, borderColor: tone.line },
  premium: { borderColor: tone.amber },
  crown: { position: 'absolute', top: isRTL() ? 1 : -3.5, end: -3.5 },
  words: { flexShrink: 1 },
  label: { ...fontSize.fontSizeSmall(), color: tone.quiet },
  name: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeRegular(), color: tone.ink },
});
