import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { isRTL } from '#/platform/direction';
import { strings } from '#/services/texts';

type StripProps = { link: string; onLink: () => void; onClose: () => void; children: ReactNode };

const NoticeStrip = ({ link, onLink, onClose, children }: StripProps) => (
  <View style={styles.strip}>
    <Text style={styles.text}>
      {children}{' '}
      <TextLink onPress={onLink} style={styles.link}>
        {link.replaceAll(' ', '\u00a0')}
      </TextLink>
    </Text>
    <Touch aria-label={strings('app.close')} onPress={onClose} style={styles.close}>
      <Glyph name={ICONOGRAPHY.CLOSE} size={11} color={tone.slate} />
    </Touch>
  </View>
);

type ExpiryProps = { expiryCount: number; onShowPropertyPress: () => void; onClose: () => void };

/** Warns that listings are about to expire. */
export const MyPropertiesPopup = ({ expiryCount, onShowPropertyPress, onClose }: ExpiryProps) => (
  <NoticeStrip
    link={strings(expiryCount > 1 ? 'postProperty.item.ShowProperties' : 'postProperty.item.showProperty')}
    onLink={onShowPropertyPress}
    onClose={onClose}
  >
    {strings(
      expiryCount > 1 ? 'postProperty.item.avoidDeactivation4' : 'postProperty.item.avoidDeactivation3',
    )}
  </NoticeStrip>
);

type PromptProps = { msg: string; onDownloadPress: () => void; onClose: () => void };

/** Reminds of the business app. */
export const PromptPopup = ({ msg, onDownloadPress, onClose }: PromptProps) => (
  <NoticeStrip
    link={strings('postProperty.promptScreen.downloadNow')}
    onLink={onDownloadPress}
    onClose={onClose}
  >
    <Text style={fonts.fontFamilyMedium()}>{strings('postProperty.promptScreen.important')} </Text>
    {msg}
  </NoticeStrip>
);

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: tone.goldLine,
    backgroundColor: tone.goldTint,
  },
  text: { ...fontSize.fontSizeSmallRegular(), flex: 1 },
  link: { ...fonts.fontFamilySemiBold(), textDecorationLine: isRTL() ? 'none' : 'underline' },
  close: { padding: 8 },
});
