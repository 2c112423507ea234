import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { DashedLine } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';
import { getCompanyName, getMananedByTextSuccessCard } from '#/domain/listing/contact';
import type { ListingView } from '#/domain/listing/listing';
import { strings } from '#/services/texts';
import { CoverPhoto, sellerPhone } from './seller';

/** `photo` is the first of the listing's gallery, where that is known. */
type SellerInfoProps = { view: ListingView; photo?: string; isRCB: boolean };

/** The listing that was contacted, with its advertiser's name and number. */
export function SellerInfo({ view, photo, isRCB }: SellerInfoProps) {
  const phone = sellerPhone(view, isRCB);
  return (
    <View testID="sellerInfo" style={styles.card}>
      <View style={styles.cover}>
        <CoverPhoto view={view} photo={photo} />
        <LinearGradient colors={[faded(tone.ink, 0), faded(tone.ink, 0.85)]} style={styles.shade}>
          <Text numberOfLines={1} style={styles.title}>
            {view.info.title ?? ''}
          </Text>
        </LinearGradient>
      </View>
      <View style={styles.body}>
        {view.id ? (
          <View style={styles.row}>
            <View style={styles.words}>
              <Text style={styles.name}>
                {getMananedByTextSuccessCard(view.contact) || getCompanyName(view)}
              </Text>
              {phone ? (
                <Text selectable style={styles.number}>
                  {phone.text}
                </Text>
              ) : null}
            </View>
            {phone ? (
              <Press
                look="filled"
                icon={ICONOGRAPHY.CALL}
                text={strings('bigGallery.call')}
                onPress={phone.call}
              />
            ) : null}
          </View>
        ) : null}
        <DashedLine />
        <Text style={styles.note}>{strings('postProperty.requestCallBackSuccessScreen.accessDetails')}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    borderWidth: 1,
    borderColor: tone.line,
    borderRadius: 16,
    overflow: 'hidden',
  },
  cover: { height: 148, justifyContent: 'flex-end' },
  shade: { paddingHorizontal: 16, paddingTop: 36, paddingBottom: 10 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.white },
  body: { gap: 12, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  name: { ...fontSize.fontSizeRegular(), color: tone.quiet },
  number: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  note: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
});
