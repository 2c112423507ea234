import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Badge } from '#/components/notices/Badge';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

export type MenuRow = {
  id: string | number;
  icon?: PictureSource;
  title: string;
  text?: string | null;
  /** A count, or a word such as "new". */
  badge?: string | number | null;
  /** Replaces the trailing arrow. */
  end?: ReactNode;
  /** A destructive action. */
  isDanger?: boolean;
  /** Marked as coming soon. */
  isOff?: boolean;
  onPress?: () => void;
  testID?: string;
};

export type MenuProps = {
  rows: readonly MenuRow[];
  /** Lines in one card, cards of their own, or two tiles side by side. */
  as?: 'row' | 'card' | 'tile';
  style?: StyleProp<ViewStyle>;
};

/** A menu of navigation or action rows. */
export const Menu = ({ rows, as = 'row', style }: MenuProps) => (
  <View style={[styles[`${as}s`], style]}>
    {rows.map(({ id, icon, title, text, badge, end, isDanger, isOff, onPress, testID }, index) => {
      const ink = isDanger ? tone.red : tone.accent;
      return (
        <Touch
          key={id}
          testID={testID}
          onPress={onPress ?? (isOff ? noop : null)}
          disabled={isOff}
          fade={0.7}
          style={[styles.entry, styles[as], as === 'row' && index > 0 && styles.line, isOff && styles.off]}
        >
          {icon ? (
            <View style={[styles.icon, isDanger && styles.danger]}>
              <Picture source={icon} size={20} tint={ink} />
            </View>
          ) : null}
          <View style={as === 'tile' ? undefined : styles.texts}>
            <Text style={[styles.title, isDanger && { color: ink }]}>{title}</Text>
            {text ? <Text style={styles.text}>{text}</Text> : null}
          </View>
          {badge || badge === 0 ? (
            <Badge look="accent" text={String(badge)} style={as === 'tile' ? styles.corner : styles.middle} />
          ) : null}
          {end ??
            (as === 'tile' || isOff || !onPress ? null : (
              <Picture source={ICONOGRAPHY.ARROW_RIGHT} mirror="rtl" size={16} tint={tone.faint} />
            ))}
        </Touch>
      );
    })}
  </View>
);

const noop = () => {};

const box = { borderWidth: 1, borderRadius: 16, borderColor: tone.line, backgroundColor: tone.white };

const styles = StyleSheet.create({
  rows: { ...box, overflow: 'hidden' },
  cards: { gap: 12 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  row: { minHeight: 60, paddingHorizontal: 16, paddingVertical: 10 },
  line: { borderTopWidth: 1, borderColor: tone.line },
  card: { ...box, padding: 14 },
  tile: {
    ...box,
    flexDirection: 'column',
    alignItems: 'flex-start',
    flexBasis: '45%',
    flexGrow: 1,
    minHeight: 108,
    padding: 14,
  },
  off: { opacity: 0.55 },
  icon: {
    width: 40,
    height: 40,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.accentTint,
  },
  danger: { backgroundColor: tone.redTint },
  texts: { flex: 1, gap: 2 },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), color: tone.ink },
  text: { ...fontSize.fontSizeSmallRegular(), lineHeight: 18, color: tone.quiet },
  middle: { alignSelf: 'center' },
  corner: { position: 'absolute', top: 14, end: 14 },
});
