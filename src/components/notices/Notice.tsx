import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Resume } from '#/components/buttons/again';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { Live } from './Live';

const LOOKS = {
  info: { ground: tone.accentTint, line: tone.accentLine, ink: tone.accent, icon: ICONOGRAPHY.INFORMATION },
  good: { ground: tone.greenTint, line: tone.greenLine, ink: tone.green, icon: ICONOGRAPHY.CHECK_CIRCLE },
  warning: { ground: tone.goldTint, line: tone.goldLine, ink: tone.gold, icon: ICONOGRAPHY.WARNING },
  problem: { ground: tone.redTint, line: tone.redLine, ink: tone.red, icon: ICONOGRAPHY.ERROR },
};

export type NoticeProps = {
  look?: keyof typeof LOOKS;
  title?: string | null;
  text?: string | null;
  icon?: PictureSource;
  /** `resumes`: the connection presses it too when it returns, as with `again`. */
  action?: { text: string; onPress: () => void; resumes?: boolean };
  /** Said as soon as it appears, as every problem is. */
  isUrgent?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** An inline notice with an optional action. */
export const Notice = ({ look = 'info', title, text, icon, action, isUrgent, style }: NoticeProps) => {
  const { ground, line, ink, icon: usual } = LOOKS[look];
  const box = [styles.box, { backgroundColor: ground, borderColor: line }, style];
  const content = (
    <>
      <Picture source={icon ?? usual} size={18} tint={ink} style={styles.icon} />
      <View style={styles.texts}>
        {title ? <Text style={[styles.title, { color: ink }]}>{title}</Text> : null}
        {text ? <Text style={styles.text}>{text}</Text> : null}
        {action ? (
          <Text style={styles.text}>
            <TextLink onPress={action.onPress} style={[styles.action, { color: ink }]}>
              {action.text}
            </TextLink>
          </Text>
        ) : null}
        {action?.resumes ? <Resume then={action.onPress} /> : null}
      </View>
    </>
  );
  if (look !== 'problem' && !isUrgent) return <View style={box}>{content}</View>;
  return (
    <Live role="alert" says={[title, text].filter(Boolean).join('. ')} style={box}>
      {content}
    </Live>
  );
};

const styles = StyleSheet.create({
  box: { flexDirection: 'row', gap: 10, padding: 12, borderWidth: 1, borderRadius: 12 },
  icon: { marginTop: 2 },
  texts: { flex: 1, gap: 2 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeRegular() },
  text: { ...fontSize.fontSizeRegular(), lineHeight: 21, color: tone.slate },
  action: fonts.fontFamilySemiBold(),
});
