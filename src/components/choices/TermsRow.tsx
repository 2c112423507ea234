import { type Ref, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bubble, type BubbleHandle } from '#/components/notices/Bubble';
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

type TermsRowProps = {
  ref: Ref<BubbleHandle>;
  isAccepted: boolean;
  onToggle: () => void;
  text: string;
  linkText: string;
  onLink: () => void;
};

/** A checkbox for accepting terms, with a link to them. */
export const TermsRow = ({ ref, isAccepted, onToggle, text, linkText, onLink }: TermsRowProps) => (
  <View style={styles.row}>
    <Bubble
      ref={ref}
      text={strings('EWallet.pleaseConfirmThis')}
      onAnchorPress={onToggle}
      anchor={
        <ChoiceRow
          mark="check"
          aria-label={`${text} ${linkText}`}
          chosen={isAccepted}
          style={styles.box}
          onPress={onToggle}
        />
      }
    />
    <Text style={styles.text}>
      {text} <TextLink onPress={onLink}>{linkText}</TextLink>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  box: { minHeight: 32 },
  text: { flex: 1, color: tone.slate },
});
