import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { Range } from '#/components/choices/Range';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { ToolTip } from '#/features/banners/widgets/ToolTip';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { setMonthlyIncome } from '../../state/actions';
import { AmountField, monthlyAmount } from '../fields';

type LabelProps = { label: string; info: string };

const Label = ({ label, info }: LabelProps) => (
  <View style={styles.label}>
    <Text style={styles.name}>{label}</Text>
    <ToolTip toolTipMsg={info} size={14} infoContainer={styles.info} />
  </View>
);

type SliderProps = LabelProps & {
  min: number;
  max: number;
  step: number;
  /** Without a value the thumb stands at the start. */
  sliderValue?: number;
  /** Called once, when the thumb is released. */
  setSliderValue: (value: number) => void;
  format: (value: number) => string;
};

/** A labelled slider whose text follows the thumb during a drag. */
export function Slider({ label, info, sliderValue, setSliderValue, format, ...scale }: SliderProps) {
  const [dragged, setDragged] = useState<number>();
  const shown = dragged ?? sliderValue;
  const tell = (value: number) => (shown === undefined ? strings('calculator.notSet') : format(value));
  return (
    <View>
      <View style={styles.head}>
        <Label label={label} info={info} />
        <Text style={styles.value}>{tell(shown ?? scale.min)}</Text>
      </View>
      <Range
        options={scale}
        value={[sliderValue ?? scale.min]}
        labels={[label]}
        tell={tell}
        onChange={([value]) => setDragged(value)}
        onEnd={([value = scale.min]) => {
          setDragged(undefined);
          setSliderValue(value);
        }}
      />
    </View>
  );
}

export const useIncome = () => useApp(state => state.propertyDetailReducer.monthly_Income);

/** The monthly income, which two tabs and the loan form share through the store. */
export function IncomeField({ onBlur }: { onBlur: () => void }) {
  const dispatch = useAppDispatch();
  const income = useIncome();
  /** What the user has typed, as long as it is no valid amount. */
  const [typed, setTyped] = useState('');
  return (
    <AmountField
      value={income === undefined ? typed : String(income)}
      onChangeText={text => {
        const data = monthlyAmount(text);
        setTyped(data === undefined ? text : '');
        dispatch(setMonthlyIncome({ data }));
      }}
      onBlur={onBlur}
    />
  );
}

type ResultProps = LabelProps & { action: string; onAction?: () => void; children: ReactNode };

/** A tab's result, with the link that opens the sheet; the link is disabled without `onAction`. */
export const Result = ({ label, info, action, onAction, children }: ResultProps) => (
  <View style={styles.result}>
    <Label label={label} info={info} />
    {children}
    <Press look="link" text={action} disabled={!onAction} onPress={onAction} style={styles.action} />
  </View>
);

export const Note = ({ text }: { text: string }) => <Text style={styles.note}>{text}</Text>;

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  info: { alignSelf: 'center' },
  name: { flexShrink: 1, color: tone.quiet },
  value: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  result: { gap: 2, padding: 16, paddingBottom: 0, borderRadius: 16, backgroundColor: tone.page },
  note: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  action: { marginTop: 12, borderTopWidth: 1, borderColor: tone.line, borderRadius: 0 },
});
