import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { type Label, TAGS } from '#/domain/listing/listing';

type Look = { ground: string; ink: string; glyph?: string };
const PLAIN: Look = { ground: tone.white, ink: tone.ink };

const LOOKS: Partial<Record<string, Look>> = {
  [TAGS.FEATURED_PLUS]: { ground: tone.goldLine, ink: tone.ink },
  [TAGS.FEATURED]: { ground: tone.goldTint, ink: tone.gold },
  [TAGS.PROJECT]: { ground: tone.accentTint, ink: tone.accentDeep },
  [TAGS.MASTERPLAN]: { ground: tone.accentTint, ink: tone.accentDeep },
  [TAGS.SOLD]: { ground: tone.redTint, ink: tone.red },
  [TAGS.VERIFIED]: { ground: tone.white, ink: tone.green, glyph: ICONOGRAPHY.VERIFIED },
  [TAGS.ROI]: { ground: tone.white, ink: tone.green, glyph: ICONOGRAPHY.TREND },
  [TAGS.DISTANCE]: { ground: tone.white, ink: tone.slate, glyph: ICONOGRAPHY.MAP_MARKER_FILLED },
};

type CustomTagProps = {
  /** One of `TAGS`. */
  type?: string;
  title?: string;
  tagStyle?: StyleProp<ViewStyle>;
  tagTextStyle?: StyleProp<TextStyle>;
};

/** A word or two over the picture of a card. */
export function CustomTag({ type = '', title, tagStyle, tagTextStyle }: CustomTagProps) {
  const { ground, ink, glyph } = LOOKS[type] ?? PLAIN;
  return (
    <View style={[styles.tag, { backgroundColor: ground }, tagStyle]}>
      <Picture source={glyph} size={14} tint={ink} mirror={type === TAGS.ROI ? 'rtl' : 'never'} />
      <Text numberOfLines={1} style={[styles.title, { color: ink }, tagTextStyle]}>
        {title}
      </Text>
    </View>
  );
}

/** The tags of a card, from the start of its picture on. */
export const VirediroTags = ({ tags = [], style }: { tags?: readonly Label[]; style?: ViewStyle }) =>
  tags.length ? (
    <View style={[styles.row, style]}>
      {tags.map(({ type, title }) => (
        <CustomTag key={type} type={type} title={title} />
      ))}
    </View>
  ) : null;

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: 12,
    start: 12,
    end: 56,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 6,
    pointerEvents: 'none',
  },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    maxWidth: '100%',
    height: 24,
    paddingHorizontal: 10,
    borderRadius: 12,
  },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmall(), flexShrink: 1 },
});
