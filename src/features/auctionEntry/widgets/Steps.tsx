import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Badge } from '#/components/notices/Badge';
import { Bubble } from '#/components/notices/Bubble';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { DashedJoin } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';

export type Step = {
  title: string;
  text?: string;
  /** Explained in a bubble. */
  info?: string;
  /** The label that stands by the title once the step is done. */
  done: string;
};

/** The steps to an auction, one below the other; `current` counts from 1, and those before it are done. */
export const Steps = ({ steps, current }: { steps: readonly Step[]; current: number }) => (
  <View>
    {steps.map(({ title, text, info, done }, index) => {
      const isDone = index + 1 < current;
      const isLater = index + 1 > current;
      return (
        <View key={title} style={styles.step}>
          <View style={styles.side}>
            <View style={[styles.marker, isLater ? styles.later : !isDone && styles.now]}>
              {isDone ? (
                <Glyph name={ICONOGRAPHY.CHECK} size={14} color={tone.accent} />
              ) : (
                <Text style={[styles.number, isLater && styles.quiet]}>{index + 1}</Text>
              )}
            </View>
            {index + 1 < steps.length ? <DashedJoin dashColor={isDone ? tone.accent : undefined} /> : null}
          </View>
          <View style={styles.words}>
            <View style={styles.head}>
              <Text style={[styles.title, isLater && styles.quiet]}>{title}</Text>
              {info ? <Bubble text={info} width={240} anchorStyle={styles.info} /> : null}
              {isDone ? <Badge look="green" text={done} /> : null}
            </View>
            {text ? <Text style={styles.quiet}>{text}</Text> : null}
          </View>
        </View>
      );
    })}
  </View>
);

const SIZE = 32;

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 12 },
  side: { alignItems: 'center' },
  marker: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 1,
    borderColor: tone.accent,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.white,
  },
  now: { backgroundColor: tone.accent },
  later: { borderColor: tone.edge },
  number: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeRegular(), color: tone.white },
  words: { flex: 1, gap: 2, paddingBottom: 20 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, minHeight: SIZE },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), flexShrink: 1, color: tone.ink },
  info: { alignSelf: 'center' },
  quiet: { color: tone.quiet },
});
