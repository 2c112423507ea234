import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { showBanner } from '#/components/notices/Banner';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { copy as keep } from '#/platform/phone';
import { strings } from '#/services/texts';
import { Text } from './Text';

export type Fact = {
  label: string;
  /** A fact without a value is left out. */
  value?: ReactNode;
  icon?: PictureSource;
  /** Adds a button that copies the value; a text replaces the usual confirmation. */
  copies?: boolean | string;
};

export type FactsProps = {
  rows: readonly (Fact | false | null | undefined)[];
  /** Label and value at the two ends of a line, or one above the other in two columns. */
  as?: 'line' | 'grid';
  /** Adds a copy button to every row. */
  copy?: boolean;
  style?: StyleProp<ViewStyle>;
};

const isTold = (fact: FactsProps['rows'][number]): fact is Fact =>
  !!fact && fact.value !== undefined && fact.value !== null && fact.value !== '';

type CopyButtonProps = { label: string; value: string; confirmation?: string };

/** Puts a value on the clipboard and confirms it. `label` names the value for screen readers. */
export function CopyButton({ label, value, confirmation }: CopyButtonProps) {
  const copy = async () => {
    const title = confirmation ?? strings('EWallet.copiedToClipboard');
    if (await keep(value)) showBanner({ title, kind: 'success', autoHide: true });
  };
  return (
    <Touch aria-label={`${strings('action.copy')}, ${label}`} onPress={copy}>
      <Glyph name={ICONOGRAPHY.COPY} size={18} color={tone.accent} />
    </Touch>
  );
}

/** An IBAN or an email address takes a line of its own before it breaks in its middle. */
const isLongWord = (value: ReactNode) => typeof value === 'string' && /\S{17}/.test(value);

/** A list or grid of labels and values. */
export const Facts = ({ rows, as = 'line', copy, style }: FactsProps) => (
  <View style={[as === 'grid' && styles.columns, style]}>
    {rows.filter(isTold).map(({ label, value, icon, copies = copy }, index) => (
      <View key={label} style={[styles.fact, styles[as], as === 'line' && index > 0 && styles.ruled]}>
        {icon ? <Picture source={icon} size={20} tint={tone.quiet} /> : null}
        <View
          style={[
            styles.words,
            as === 'line' ? styles.across : styles.down,
            isLongWord(value) && styles.wraps,
          ]}
        >
          <Text style={[styles.label, as === 'line' && styles.start]}>{label}</Text>
          {typeof value === 'string' || typeof value === 'number' ? (
            <Text style={[styles.value, as === 'line' && styles.end]}>{value}</Text>
          ) : (
            value
          )}
        </View>
        {copies ? (
          <CopyButton
            label={label}
            value={String(value)}
            confirmation={copies === true ? undefined : copies}
          />
        ) : null}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { minHeight: 48, paddingVertical: 10 },
  ruled: { borderTopWidth: 1, borderColor: tone.line },
  columns: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  grid: { width: '50%', paddingEnd: 12 },
  words: { flex: 1 },
  across: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  wraps: { flexWrap: 'wrap', rowGap: 2 },
  down: { gap: 2 },
  start: { flexShrink: 1 },
  // Browsers keep room for the longest word, such as an email address, unless told otherwise.
  end: { flexShrink: 1, minWidth: 0, marginStart: 'auto', textAlign: 'right' },
  label: { ...fontSize.fontSizeRegular(), color: tone.quiet },
  value: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeRegular(), color: tone.ink },
});
