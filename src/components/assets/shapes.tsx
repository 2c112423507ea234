import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { Canvas } from '#/components/pictures/Canvas';
import { Glyph } from '#/components/pictures/Glyph';
import { type DrawingProps, Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { Line, Path } from '#/platform/svg';

/** A glyph of the icon set as a drawing of its own. */
export const glyph =
  (name: string, size: number, ink: string = tone.quiet) =>
  ({ width = size, height = width, color = ink, style }: DrawingProps) => (
    <Glyph name={name} size={Math.min(width, height)} color={color} style={style as StyleProp<TextStyle>} />
  );

/** A glyph on a disc; without a glyph the disc alone, without a ground a ring. */
export const disc =
  (name: string, size: number, ink: string, ground?: string, share = 0.5) =>
  ({ width = size, height = width, color = ink, style }: DrawingProps) => (
    <View
      style={[
        styles.centred,
        { width, height, borderRadius: width / 2 },
        ground ? { backgroundColor: ground } : { borderWidth: Math.max(width / 13, 1), borderColor: color },
        style,
      ]}
    >
      <Glyph name={name} size={width * share} color={color} />
    </View>
  );

/** What marks a choice: a box or a ring, and when it is chosen a tick or a dot in it. */
export const mark =
  (corner: 'box' | 'ring', chosen?: 'tick' | 'dot', ink: string = tone.accent) =>
  ({ width = 20, height = width, color = ink, style }: DrawingProps) => (
    <View
      style={[
        styles.centred,
        { width, height, borderRadius: corner === 'ring' ? width / 2 : width * 0.28 },
        { borderWidth: 1.5, borderColor: chosen ? color : tone.faint },
        chosen === 'tick' && { backgroundColor: color },
        style,
      ]}
    >
      {chosen === 'tick' ? <Glyph name="check" size={width * 0.58} color={tone.white} /> : null}
      {chosen === 'dot' ? (
        <View
          style={{
            width: width * 0.5,
            height: width * 0.5,
            borderRadius: width / 4,
            backgroundColor: color,
          }}
        />
      ) : null}
    </View>
  );

/** One filled path in a box of its own units. */
export const shape =
  (width: number, height: number, path: string, ink: string, more?: SvgProps) => (props: DrawingProps) => (
    <Canvas
      width={props.width ?? width}
      height={props.height ?? ((props.width ?? width) * height) / width}
      viewBox={`0 0 ${width} ${height}`}
      style={props.style}
      {...more}
    >
      <Path d={path} fill={props.color ?? ink} />
    </Canvas>
  );

/** A map pin with a glyph in its head; its point is the place. */
export const pin =
  (ink: string, name?: string, size = 40) =>
  ({ width = (size * 4) / 5, height = (width * 5) / 4, color = ink, style }: DrawingProps) => (
    <View style={[{ width, height, alignItems: 'center' }, style]}>
      <Canvas width={width} height={height} viewBox="0 0 32 40" style={StyleSheet.absoluteFill}>
        <Path
          d="M16 39C14 36.5 2 25 2 15.5a14 14 0 0 1 28 0C30 25 18 36.5 16 39z"
          fill={color}
          stroke={tone.white}
          strokeWidth={1.5}
        />
        {name ? null : <Path d="M16 21a5.5 5.5 0 1 0 0-11a5.5 5.5 0 0 0 0 11z" fill={tone.white} />}
      </Canvas>
      {name ? (
        <View style={{ marginTop: height * 0.18 }}>
          <Glyph name={name} size={width * 0.5} color={tone.white} />
        </View>
      ) : null}
    </View>
  );

/** A line of dashes over the width or the height given. */
export const dashes =
  (length: number, dash: [on: number, off: number], upright = false) =>
  ({
    width = upright ? 2 : length,
    height = upright ? length : 1,
    color = tone.edge,
    style,
  }: DrawingProps) => (
    <Canvas width={width} height={height} style={style}>
      <Line
        x1={upright ? width / 2 : 0}
        y1={upright ? 0 : height / 2}
        x2={upright ? width / 2 : width}
        y2={upright ? height : height / 2}
        stroke={color}
        strokeWidth={Math.min(width, height)}
        strokeDasharray={dash}
        strokeLinecap="round"
      />
    </Canvas>
  );

/** A word that stays in its own language, on a ground of its own when it has one. */
export const word =
  (text: string, ink: string, ground?: string, size = 11) =>
  ({ color = ink, style }: DrawingProps) => (
    <View style={[styles.centred, ground ? [styles.word, { backgroundColor: ground }] : undefined, style]}>
      <Text
        numberOfLines={1}
        style={{
          fontFamily: /[؀-ۿ]/.test(text) ? 'NotoKufiArabic-Bold' : 'Jost-SemiBold',
          fontSize: size,
          color,
        }}
      >
        {text}
      </Text>
    </View>
  );

export const NAME = { ar: 'سلفار', en: 'Selvar' };

/** The brand's sign and name. */
export const logo =
  (language: 'ar' | 'en', ink: string) =>
  ({ width = 120, height = width / 3, color = ink, style }: DrawingProps) => {
    const side = Math.min(height, width / 3);
    return (
      <View
        accessible
        role="img"
        aria-label={NAME[language]}
        style={[styles.centred, { width, height, flexDirection: 'row', gap: side * 0.2 }, style]}
      >
        <Glyph name="selvar" size={side * 0.72} color={color} />
        <Text
          style={{
            fontFamily: language === 'ar' ? 'NotoKufiArabic-Bold' : 'Jost-Bold',
            fontSize: side * (language === 'ar' ? 0.58 : 0.68),
            lineHeight: side,
            color,
          }}
        >
          {NAME[language]}
        </Text>
      </View>
    );
  };

/** A picture of the app as a drawing that keeps its proportions. */
export const scene =
  (source: PictureSource, width: number, height: number) =>
  ({ style, ...props }: DrawingProps) => (
    <Picture
      source={source}
      fit="contain"
      style={[
        { width: props.width ?? width, height: props.height ?? ((props.width ?? width) * height) / width },
        style,
      ]}
    />
  );

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  word: { alignSelf: 'flex-start', paddingHorizontal: 6, borderRadius: 6, minHeight: 18 },
});
