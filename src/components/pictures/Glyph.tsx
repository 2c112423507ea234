import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { type GlyphName, glyphMap, shapes } from '#/components/assets/glyphs';
import { tone } from '#/components/theme/colors';
import { Path } from '#/platform/svg';
import { Canvas } from './Canvas';

export type GlyphProps = Omit<SvgProps, 'style' | 'color'> & {
  /** A name of `ICONOGRAPHY` or one that the back end sends; an unknown one draws nothing. */
  name?: string;
  /** The icon's visible size, without padding. */
  size?: number;
  color?: ColorValue;
  /** Its `fontSize` and `color` win over `size` and `color`. */
  style?: StyleProp<TextStyle>;
};

const isGlyph = (name: string): name is GlyphName => Object.hasOwn(glyphMap, name);

/** Scales the stroke, so that small and large icons have nearly the same line width. */
const lineOf = (size: number) => Math.min(Math.max(size * 0.0875, 1.25), 3);

/** One icon of the set. */
export function Glyph({ name = '', size = 0, color = tone.ink, style, ...rest }: GlyphProps) {
  if (!isGlyph(name)) return null;
  const flat: TextStyle = StyleSheet.flatten<TextStyle>(style) ?? {};
  const { fontSize: side = size, color: ink = color, ...box } = flat;
  const [viewBox, path, isFilled] = shapes[glyphMap[name]];
  const units = Number(viewBox.split(' ')[2]) / (side || 1);
  return (
    <Canvas width={side} height={side} viewBox={viewBox} aria-hidden style={box as ViewStyle} {...rest}>
      {isFilled ? (
        <Path d={path} fill={ink} />
      ) : (
        <Path
          d={path}
          fill="none"
          stroke={ink}
          strokeWidth={lineOf(side) * units}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
    </Canvas>
  );
}
