import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { BackButtonComponent } from '#/components/headers/BackButtonComponent';
import { PageBody, PageFoot } from '#/components/pages/Page';
import { Sending } from '#/components/pages/Sending';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

type StepCardProps = {
  title: string;
  subTitle: string;
  progress: DimensionValue;
  /** Above the card, which overlaps its lower edge. */
  picture?: string;
  busy: boolean;
  button: string;
  onBack: () => void;
  onSubmit: () => void;
  children: ReactNode;
};

/** One step of the loan form: its heading and progress, its fields, and the button that leads on. */
export const StepCard = ({
  title,
  subTitle,
  progress,
  picture,
  busy,
  button,
  onBack,
  onSubmit,
  children,
}: StepCardProps) => (
  <>
    <PageBody style={styles.body}>
      <Picture source={picture} fit="contain" style={styles.picture} />
      <View style={[styles.card, picture ? styles.raised : undefined]}>
        <View style={styles.head}>
          <BackButtonComponent onPress={onBack} />
          <View style={styles.words}>
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
            <Text style={styles.subTitle}>{subTitle}</Text>
          </View>
        </View>
        <View style={styles.track}>
          <View style={[styles.done, { width: progress }]} />
        </View>
        {children}
      </View>
    </PageBody>
    <PageFoot>
      <Press look="filled" text={button} onPress={() => onSubmit()} />
    </PageFoot>
    <Sending isOn={busy} />
  </>
);

const styles = StyleSheet.create({
  body: { gap: 0, paddingHorizontal: 0, paddingTop: 8 },
  picture: { width: '100%', aspectRatio: 375 / 220 },
  card: {
    gap: 6,
    marginHorizontal: 16,
    padding: 16,
    paddingBottom: 8,
    borderRadius: 16,
    backgroundColor: tone.white,
  },
  raised: { marginTop: -32 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
  subTitle: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  track: { height: 4, marginTop: 6, marginBottom: 18, borderRadius: 2, backgroundColor: tone.line },
  done: { height: 4, borderRadius: 2, backgroundColor: tone.accent },
});
