/*
 * Lays a card with a title and the caller's options over a shade that darkens the page below a
 * widget. The choice itself stays with the caller, which passes the options as children and hears
 * of leaving, clearing and confirming through callbacks. Clear, note and confirm share one foot,
 * so without `onConfirm` the other two are not shown either.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Press } from '#/components/buttons/Press';
import { SilentTouch } from '#/components/buttons/Touch';
import { useClosePanel } from '#/components/pages/back';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { useWindowHeight } from '#/platform/windowSize';
import { strings } from '#/services/texts';
import { FOOT } from './WidgetBar';

type ChoicePanelProps = {
  /**
   * Serves as the visible heading and as the dialog's name for a screen reader.
   */
  title: string;
  /** What the choice would find. */
  note?: string;
  /** Left out while there is nothing to clear. */
  onClear?: () => void;
  /** Without it a press on an option is all there is to do. */
  onConfirm?: () => void;
  /** Leaves without a change. */
  onLeave: () => void;
  children: ReactNode;
};

/** One filter to choose from, below its widget and over the page. */
export function ChoicePanel({ title, note, onClear, onConfirm, onLeave, children }: ChoicePanelProps) {
  // The hook gets the same callback as the shade, so both ways out end alike.
  const wayOut = useClosePanel(onLeave);
  // The layer has no bottom edge and would be only as tall as its card; the window's height lets
  // the shade reach down over the page.
  const height = useWindowHeight();
  // The shade comes before the card, so the card lies on top and takes its own presses.
  return (
    <Animated.View {...wayOut} entering={FadeIn.duration(150)} style={[styles.layer, { height }]}>
      <SilentTouch onPress={onLeave} style={styles.shade} testID="panelShade" />
      <View role="dialog" aria-label={title} style={styles.card}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {children}
        {onConfirm ? (
          <View style={styles.foot}>
            <Press
              look="link"
              text={strings('newfilter.clear')}
              disabled={!onClear}
              onPress={onClear}
              style={styles.clear}
            />
            <Text numberOfLines={1} style={styles.note}>
              {note}
            </Text>
            <Press
              look="filled"
              text={strings('filter.confirm')}
              onPress={onConfirm}
              style={styles.confirm}
            />
          </View>
        ) : null}
      </View>
    </Animated.View>
  );
}

/**
 * The layer starts at the lower edge of its parent, then moves up by `FOOT`. The equal padding
 * brings the card back down, so only the shade reaches behind the foot of the widget. The two must
 * change together.
 */
const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: '100%',
    start: 0,
    end: 0,
    marginTop: -FOOT,
    paddingTop: FOOT,
    alignItems: 'center',
  },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: faded(tone.ink, 0.45) },
  card: {
    width: '95%',
    gap: 16,
    padding: 16,
    borderRadius: 16,
    backgroundColor: tone.white,
    boxShadow: '0 8px 24px rgba(22, 26, 51, 0.16)',
  },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  clear: { minHeight: 44, paddingHorizontal: 0 },
  note: { flex: 1, color: tone.quiet, textAlign: 'center' },
  confirm: { minHeight: 44, minWidth: 96 },
});
