import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { TapShield } from '#/components/pages/TapShield';
import { Glyph } from '#/components/pictures/Glyph';
import { OverPage } from '#/components/sheets/OverPage';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { strings } from '#/services/texts';

export type DetailMenuEntry = { glyph: string; text: string; onPress: () => void };

type DetailMenuProps = {
  entries: readonly DetailMenuEntry[];
  onClose: () => void;
  /** Its name, in place of "More". */
  label?: string;
};

/** The card that drops from a button at the end of a header. */
export function DetailMenu({ entries, onClose, label = strings('action.more') }: DetailMenuProps) {
  const [isVisible, setIsVisible] = useState(true);
  const chosen = useRef<DetailMenuEntry>(undefined);

  const finish = () => {
    onClose();
    chosen.current?.onPress();
  };
  const choose = (entry: DetailMenuEntry) => {
    chosen.current = entry;
    // iOS refuses to present a sheet while another modal is still being dismissed.
    if (device.os === 'ios') setIsVisible(false);
    else finish();
  };

  return (
    <OverPage
      visible={isVisible}
      transparent
      closesWhenLeft
      animationType="fade"
      aria-label={label}
      onClose={onClose}
      onDismiss={device.os === 'ios' ? finish : undefined}
    >
      <Pressable role="button" aria-label={strings('app.close')} onPress={onClose} style={styles.backdrop} />
      <View style={[styles.column, { width: device.size.width, direction: isRTL() ? 'rtl' : 'ltr' }]}>
        <View style={styles.card}>
          {entries.map(entry => (
            <Touch key={entry.text} isLarge onPress={() => choose(entry)} style={styles.entry}>
              <Glyph name={entry.glyph} size={20} color={tone.quiet} />
              <Text style={styles.text}>{entry.text}</Text>
            </Touch>
          ))}
        </View>
      </View>
      <TapShield />
    </OverPage>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: faded(tone.ink, 0.3) },
  column: {
    alignSelf: 'center',
    alignItems: 'flex-end',
    paddingTop: device.insets.top + 56,
    paddingHorizontal: 12,
    pointerEvents: 'box-none',
  },
  card: { minWidth: 200, paddingVertical: 4, borderRadius: 16, backgroundColor: tone.white },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingHorizontal: 16 },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium() },
});
