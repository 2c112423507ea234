import { StyleSheet, type TextProps } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from './Text';

/** The colour at a fraction (0 to 1) of a gradient. */
function between(colours: readonly string[], share: number) {
  const at = share * (colours.length - 1);
  const [from = '', to = from] = colours.slice(Math.floor(at));
  const part = (colour: string, i: number) => Number.parseInt(colour.slice(1 + i * 2, 3 + i * 2), 16);
  const mixed = [0, 1, 2].map(i => Math.round(part(from, i) + (part(to, i) - part(from, i)) * (at % 1)));
  return `rgb(${mixed.join()})`;
}

type GradiantTextProps = Omit<TextProps, 'children'> & {
  colors?: readonly string[];
  children?: string | null;
};

/** Text with a colour gradient. */
export const GradiantText = ({
  colors = [tone.accent, tone.plum],
  style,
  children,
  ...rest
}: GradiantTextProps) => {
  const letters = [...(children ?? '')];
  return (
    <Text role="heading" aria-label={children ?? undefined} {...rest} style={[styles.gradient, style]}>
      {letters.map((letter, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a letter is its place
        <Text key={i} style={{ color: between(colors, i / Math.max(letters.length - 1, 1)) }}>
          {letter}
        </Text>
      ))}
    </Text>
  );
};

const styles = StyleSheet.create({
  gradient: {
    ...fontSize.fontSizeRegular(),
    ...fonts.fontFamilyBold(),
    textAlign: 'center',
  },
});
