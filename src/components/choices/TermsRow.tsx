import { useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Bubble, type BubbleHandle, type BubbleProps } from '#/components/notices/Bubble';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { strings } from '#/services/texts';
import { ChoiceRow } from './ChoiceRow';

/** The state of a `TermsRow`. `guard` runs its action once the terms are accepted, and points at the box until then. */
export function useTerms(startsAccepted = false) {
  const bubble = useRef<BubbleHandle>(null);
  const [isAccepted, setIsAccepted] = useState(startsAccepted);
  return {
    row: { ref: bubble, isAccepted, onToggle: () => setIsAccepted(!isAccepted) },
    guard: (action: () => void) => (isAccepted ? action() : bubble.current?.toggleTooltip()),
  };
}

type TermsRowProps = Pick<BubbleProps, 'ref' | 'text' | 'ground'> & {
  isAccepted: boolean;
  onToggle: () => void;
  disabled?: boolean;
  /** The sentence in pieces, some of which lead to a page. They bring their own blanks. */
  words: readonly (string | { text: string; onPress?: () => void })[];
  textStyle?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
};

/** A checkbox beside a sentence with links. A press on the other words ticks it too. */
export const TermsRow = ({
  isAccepted,
  onToggle,
  disabled,
  words,
  textStyle,
  linkStyle,
  ...bubble
}: TermsRowProps) => (
  // A checkbox can hold no links, so screen readers hear of the box and of the words, not of this row.
  <Pressable accessible={false} tabIndex={-1} disabled={disabled} onPress={onToggle} style={styles.row}>
    <Bubble
      text={strings('EWallet.pleaseConfirmThis')}
      {...bubble}
      onAnchorPress={onToggle}
      anchor={
        <ChoiceRow
          mark="check"
          aria-label={words.map(word => (typeof word === 'string' ? word : word.text)).join('')}
          chosen={isAccepted}
          disabled={disabled}
          style={styles.box}
          onPress={onToggle}
        />
      }
    />
    <Text style={[styles.text, textStyle]}>
      {words.map(word =>
        typeof word === 'string' ? (
          word
        ) : (
          <TextLink key={word.text} style={linkStyle} onPress={word.onPress}>
            {word.text}
          </TextLink>
        ),
      )}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  box: { minHeight: 32 },
  text: { flex: 1, color: tone.slate },
});
