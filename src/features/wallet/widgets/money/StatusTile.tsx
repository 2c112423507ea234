/*
 * Draws a fixed square with a status icon in it, where one hue decides the colours of both the
 * icon and the ground.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import type { Hue } from '#/domain/money/movements';

/**
 * A hue added to `Hue` needs its pair here to compile.
 */
const HUES: Record<Hue, { ink: string; ground: string }> = {
  red: { ink: tone.red, ground: tone.redTint },
  blue: { ink: tone.accent, ground: tone.accentTint },
  gold: { ink: tone.gold, ground: tone.goldTint },
  green: { ink: tone.green, ground: tone.greenTint },
  grey: { ink: tone.quiet, ground: tone.mist },
};

export type StatusTileProps = { glyph?: string; hue?: Hue };

/** The icon of a movement's or an invoice's status. Without a glyph it only keeps its place. */
export function StatusTile({ glyph, hue = 'grey' }: StatusTileProps) {
  // A glyph without a hue falls to grey: `tone.quiet` on `tone.mist`.
  const { ink, ground } = HUES[hue];
  return (
    <View style={[styles.tile, glyph ? { backgroundColor: ground } : undefined]}>
      <Glyph name={glyph} size={18} color={ink} />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: 40, height: 40, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
});
