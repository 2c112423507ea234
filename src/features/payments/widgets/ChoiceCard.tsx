import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { mark } from '#/components/assets/shapes';
import { Touch } from '#/components/buttons/Touch';
import { tone } from '#/components/theme/colors';

const Free = mark('ring');
const Chosen = mark('ring', 'dot');

type ChoiceCardProps = {
  chosen: boolean;
  onPress: () => void;
  /** Closes the card in place of the mark, which then begins it; null for nothing. */
  end?: ReactNode;
  children: ReactNode;
};

/** An outlined radio card, for a plan or a payment method. */
export function ChoiceCard({ chosen, onPress, end, children }: ChoiceCardProps) {
  const Mark = chosen ? Chosen : Free;
  const ring = <Mark width={20} />;
  return (
    <Touch
      role="radio"
      aria-checked={chosen}
      fade={0.8}
      isLarge
      onPress={onPress}
      style={[styles.card, chosen && styles.chosen]}
    >
      {end === undefined ? null : ring}
      <View style={styles.content}>{children}</View>
      {end === undefined ? ring : end}
    </Touch>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  chosen: { borderColor: tone.accent, backgroundColor: tone.accentTint },
  content: { flex: 1, gap: 4 },
});
