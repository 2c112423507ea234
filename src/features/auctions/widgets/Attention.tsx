/*
 * Draws the inside of an interrupting sheet from its props alone: a cross, a coloured disc, the
 * title with its sentences, an optional refund notice and the caller's buttons. The look picks
 * icon and colours from one table. Title and sentences are also joined into a single alert text,
 * while refund and buttons stay outside it. It keeps no state, so opening and closing are up to
 * the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Live } from '#/components/notices/Live';
import { Notice } from '#/components/notices/Notice';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

/**
 * The keys of this table are the values that `look` accepts, so a new entry here widens the prop
 * as well.
 */
const LOOKS = {
  problem: { icon: ICONOGRAPHY.TOAST_WARNING, ink: tone.red, ground: tone.redTint },
  warning: { icon: ICONOGRAPHY.TOAST_WARNING, ink: tone.gold, ground: tone.goldTint },
};

export type AttentionProps = {
  look?: keyof typeof LOOKS;
  /**
   * Comes first in the alert text: title "A" with lines [false, "B"] is announced as "A. B", since
   * falsy entries are dropped before joining.
   */
  title: string;
  /** Sentences below the title; what does not apply is left out. */
  lines?: readonly (string | false | undefined)[];
  /** What happens to the person's money. */
  refund?: string;
  /**
   * Runs on the cross only; buttons passed as children must bring their own closing.
   */
  onClose: () => void;
  /** The buttons. */
  children?: ReactNode;
};

/** The content of a sheet that interrupts: what has happened, what it means, and what can be done. */
export const Attention = ({
  look = 'problem',
  title,
  lines = [],
  refund,
  onClose,
  children,
}: AttentionProps) => {
  // Without a `look` the default is 'problem', hence the red pair.
  const { icon, ink, ground } = LOOKS[look];
  return (
    <View style={styles.body}>
      <Touch aria-label={strings('app.close')} onPress={onClose} style={styles.close}>
        <Glyph name={ICONOGRAPHY.CLOSE} size={12} color={tone.quiet} />
      </Touch>
      <View style={[styles.disc, { backgroundColor: ground }]}>
        <Glyph name={icon} size={32} color={ink} />
      </View>
      <Live role="alert" says={[title, ...lines].filter(Boolean).join('. ')} style={styles.words}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {lines.map(line =>
          line ? (
            <Text key={line} style={styles.line}>
              {line}
            </Text>
          ) : null,
        )}
      </Live>
      {refund ? <Notice text={refund} style={styles.wide} /> : null}
      <View style={[styles.wide, styles.buttons]}>{children}</View>
    </View>
  );
};

/**
 * The cross is placed absolutely and comes first in the tree, so its zIndex keeps it above the
 * siblings drawn after it.
 */
const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 16, paddingTop: 24, paddingHorizontal: 16, paddingBottom: 16 },
  close: {
    position: 'absolute',
    top: 12,
    end: 16,
    zIndex: 1,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.page,
  },
  disc: { width: 72, height: 72, borderRadius: 36, alignItems: 'center', justifyContent: 'center' },
  words: { gap: 8, maxWidth: 320 },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeExtraLarge(),
    color: tone.ink,
    textAlign: 'center',
  },
  line: { ...fontSize.fontSizeMedium(), lineHeight: 24, color: tone.quiet, textAlign: 'center' },
  wide: { alignSelf: 'stretch' },
  buttons: { gap: 12, marginTop: 8 },
});
