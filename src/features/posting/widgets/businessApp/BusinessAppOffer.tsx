import { ScrollView, StyleSheet, View } from 'react-native';
import { POST_PROPERTY_NEW } from '#/components/assets/drawings';
import { files } from '#/components/assets/files';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Picture } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { strings } from '#/services/texts';

const promptData = [
  { icon: POST_PROPERTY_NEW, title: 'postProperty.promptScreen.post' },
  { icon: ICONOGRAPHY.CALL_OUTLINE, title: 'postProperty.promptScreen.leads' },
  { icon: ICONOGRAPHY.ADDUSER, title: 'postProperty.promptScreen.team' },
] as const;

export type OfferProps = { onDownloadAppPress: () => void; onContinuePress: () => void };

/** What the business app is good for, with a button to get it and a link to stay. It fills a page or a card. */
export function BusinessAppOffer({
  isCard,
  onDownloadAppPress,
  onContinuePress,
}: OfferProps & { isCard?: boolean }) {
  return (
    <>
      <ScrollView
        tabIndex={0}
        bounces={false}
        style={isCard && styles.fitted}
        contentContainerStyle={styles.content}
      >
        <View style={styles.top}>
          <Picture source={files.business} mirror="rtl" style={isCard ? styles.small : styles.picture} />
          <Text role="heading" style={styles.headline}>
            {`${strings('postProperty.promptScreen.download')}\n${strings('postProperty.promptScreen.selvarBusinessApp')}`}
          </Text>
          <Text style={styles.note}>
            {strings('postProperty.promptScreen.promptBox1')}{' '}
            <Text style={styles.bold}>{strings('postProperty.promptScreen.promptBox2')}</Text>{' '}
            {strings('postProperty.promptScreen.promptBox3')}
          </Text>
        </View>
        <View style={[styles.benefits, !isCard && styles.inset]}>
          {promptData.map(({ icon, title }) => (
            <View key={title} style={styles.benefit}>
              <View style={styles.holder}>
                <Picture source={icon} size={22} tint={tone.accent} />
              </View>
              <Text style={styles.benefitText}>{strings(title)}</Text>
            </View>
          ))}
        </View>
      </ScrollView>
      <View style={[styles.foot, !isCard && { paddingTop: 16, paddingBottom: device.insets.bottom + 4 }]}>
        <Press
          look="filled"
          text={strings('postProperty.promptScreen.downloadApp')}
          onPress={onDownloadAppPress}
        />
        <Press look="link" text={strings('postProperty.promptScreen.continue')} onPress={onContinuePress} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  fitted: { flexGrow: 0 },
  content: { flexGrow: 1, justifyContent: 'center' },
  top: { alignItems: 'center', gap: 12, padding: 20 },
  picture: { width: 240, height: 180, borderRadius: 20, overflow: 'hidden' },
  small: { width: 144, height: 108, borderRadius: 16, overflow: 'hidden' },
  headline: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeExtraXLarge(),
    textAlign: 'center',
    color: tone.white,
  },
  note: {
    ...fontSize.fontSizeRegular(),
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 12,
    overflow: 'hidden',
    textAlign: 'center',
    color: tone.white,
    backgroundColor: faded(tone.white, 0.14),
  },
  bold: { ...fonts.fontFamilyBold(), color: tone.goldLine },
  benefits: { gap: 12, padding: 16, backgroundColor: tone.white },
  inset: { marginHorizontal: 16, marginBottom: 20, borderRadius: 16 },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  holder: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: tone.accentTint,
  },
  benefitText: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), flex: 1 },
  foot: { gap: 4, paddingHorizontal: 16, paddingBottom: 4, backgroundColor: tone.white },
});
