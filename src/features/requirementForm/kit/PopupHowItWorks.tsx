import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Chips } from '#/components/choices/Chips';
import { ErrorMessage } from '#/components/fields/ErrorMessage';
import { Glyph } from '#/components/pictures/Glyph';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

type Props = {
  ref?: Ref<SheetHandle>;
  headerText: string;
  onHide?: () => void;
  /** `SmartFillQuestion` or `ReasonChoice`, in place of the explanation. */
  children?: ReactNode;
};

/** A sheet that explains in three steps what sharing a requirement does. */
export const PopupHowItWorks = ({ ref, headerText, onHide, children = <Steps /> }: Props) => (
  <Sheet ref={ref} title={headerText} onHide={onHide} testID={testIds.HOWITSWORKS}>
    <View style={styles.body}>{children}</View>
  </Sheet>
);

const STEPS = [
  [ICONOGRAPHY.LISTING_ASSIGNED, 'postAuctionLite.shareYourPropertyRequirements'],
  [ICONOGRAPHY.CALL_OUTLINE, 'postAuctionLite.connectDirectlyWithPropertyAgent'],
  [ICONOGRAPHY.LEAD, 'postAuctionLite.getTheBestDeals'],
] as const;

const Steps = () =>
  STEPS.map(([icon, text]) => (
    <View key={text} style={styles.row}>
      <View style={styles.icon}>
        <Glyph name={icon} size={20} color={tone.accent} />
      </View>
      <Text style={[styles.text, styles.share]}>{strings(text)}</Text>
    </View>
  ));

/** Asks before a choice replaces what smart fill has entered. */
export const SmartFillQuestion = ({ onCancel, onUpdate }: { onCancel: () => void; onUpdate: () => void }) => (
  <>
    <Text style={styles.text}>{strings('lite.postRequirement.switchBuyContent')}</Text>
    <View style={styles.row}>
      <Press
        look="outlined"
        text={strings('lite.postRequirement.cancel')}
        onPress={onCancel}
        style={styles.share}
      />
      <Press
        look="filled"
        text={strings('lite.postRequirement.update')}
        onPress={onUpdate}
        style={styles.share}
      />
    </View>
  </>
);

type Reason = { id: number | string; name: string; selected?: boolean };
type ReasonChoiceProps = {
  requestReason: readonly Reason[];
  onChange?: (ids: Reason['id'][]) => void;
  /** Gets the names of the selected reasons, joined by commas. */
  onSubmit: (names: string) => void;
};

/** Reasons to choose from; at least one is required. */
export function ReasonChoice({ requestReason, onChange, onSubmit }: ReasonChoiceProps) {
  const [reasons, setReasons] = useState(requestReason);
  const [wasSubmitted, setWasSubmitted] = useState(false);
  const chosen = reasons.filter(({ selected }) => selected);
  const toggle = (id: Reason['id']) => {
    const next = reasons.map(each => (each.id === id ? { ...each, selected: !each.selected } : each));
    setReasons(next);
    onChange?.(next.flatMap(each => (each.selected ? each.id : [])));
  };
  const submit = () => {
    setWasSubmitted(true);
    if (chosen.length) onSubmit(chosen.map(({ name }) => name).join(','));
  };
  return (
    <>
      <Chips
        options={reasons.map(({ id, name }) => ({ id, text: name }))}
        chosen={chosen.map(({ id }) => id)}
        onChoose={({ id }) => toggle(id)}
      />
      {wasSubmitted && !chosen.length ? <ErrorMessage message="postAuctionLite.genericRequired" /> : null}
      <Press look="filled" text={strings('scheduleProperty.submit')} onPress={submit} />
    </>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  share: { flex: 1 },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 10,
    backgroundColor: tone.accentTint,
  },
  text: { ...fontSize.fontSizeMedium(), color: tone.ink },
});
