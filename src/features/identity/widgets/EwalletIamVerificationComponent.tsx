import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { IMAGES } from '#/components/assets/images';
import { Press } from '#/components/buttons/Press';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';
import { IAMTitleDescription } from './IAMTitleDescription';

type Props = { header: ReactNode; buttonTitle: string; onPress: () => void };

/** Explains the steps of the national-ID check, on a page of its own or in a sheet. */
export const EwalletIamVerificationComponent = ({ header, buttonTitle, onPress }: Props) => (
  <Page>
    <LinearGradient colors={[tone.accentTint, tone.white]} style={styles.ground}>
      {header}
      <PageBody style={styles.body}>
        <Picture source={IMAGES.IAMVerifyPlaceholder} fit="contain" style={styles.picture} />
        <IAMTitleDescription
          title={strings('iamVerificationText')}
          description={strings('verificationNafathApp')}
        />
        {/* Focusable, so that a keyboard can scroll the steps on a small screen. */}
        <View role="list" tabIndex={0} style={styles.steps}>
          {strings('procedureData').map(({ procedureText }) => (
            <View key={procedureText} role="listitem" style={styles.step}>
              <View style={styles.badge}>
                <Glyph name={ICONOGRAPHY.CHECK} size={12} color={tone.green} />
              </View>
              <Text style={styles.text}>{procedureText}</Text>
            </View>
          ))}
        </View>
      </PageBody>
    </LinearGradient>
    <PageFoot>
      <Press look="filled" text={buttonTitle} onPress={() => onPress()} />
    </PageFoot>
  </Page>
);

const styles = StyleSheet.create({
  ground: { flex: 1 },
  body: { paddingTop: 0 },
  picture: { alignSelf: 'center', width: 168, height: 126 },
  steps: { gap: 16, paddingTop: 20, borderTopWidth: 1, borderColor: tone.line },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.greenTint,
  },
  text: { ...fontSize.fontSizeRegular(), flex: 1, lineHeight: 22, color: tone.slate },
});
