import { Pressable, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { device } from '#/platform/device';
import type { Device } from '#/platform/deviceRecord';
import { isRTL } from '#/platform/direction';
import { Modal } from '#/platform/Modal';
import { ICONOGRAPHY } from '../assets/iconography';
import { Glyph } from '../pictures/Glyph';
import { tone } from '../theme/colors';
import { fontSize } from '../theme/theme';
import { ButtonCircleDot } from './buttons';
import { COLOR_TRANSPARENT } from './colors';

export type StatusRecord = {
  statusTypeId?: number;
  statusType?: string;
  count?: number | string;
  dotColor?: string;
  active?: boolean;
};

type Above = { isFirstRender?: boolean; showPromptPopup?: boolean };

/** How far from the top the page shows its own status line, over which the panel lies. */
export function dropDownTop(
  { os, insets, notch, size }: Pick<Device, 'os' | 'insets' | 'notch' | 'size'>,
  { isFirstRender = false, showPromptPopup = false }: Above,
  isArabic = isRTL(),
) {
  const bar = insets.top;
  if (os !== 'ios') return 62 + (isFirstRender ? 70 : 0) + (showPromptPopup ? 0.11 * size.height : 0);
  if (notch !== 'none') return bar + (showPromptPopup ? (isArabic ? 132 : 152) : 82);
  if (showPromptPopup && isArabic) return bar + 152;
  return 2 * bar + (isFirstRender ? 122 : 62) + (showPromptPopup ? 80 : 0);
}

export type DropDownProps = Above & {
  customHeader?: readonly StatusRecord[];
  isVisibleDropDown?: boolean;
  setVisibleDropDown?: (next: boolean | ((isVisible: boolean) => boolean)) => void;
  selectTab?: (statusTypeId?: number) => void;
  style?: StyleProp<ViewStyle>;
  dropDownContainerStyle?: StyleProp<ViewStyle>;
};

/** The list of statuses, over the line that shows the chosen one. */
export function DropDown({
  customHeader = [],
  isVisibleDropDown = false,
  setVisibleDropDown,
  selectTab,
  style,
  dropDownContainerStyle,
  ...above
}: DropDownProps) {
  const close = () => setVisibleDropDown?.(false);
  const chosen = customHeader.findLast(({ active }) => active) ?? customHeader[0] ?? {};
  return (
    <Modal transparent visible={isVisibleDropDown} animationType="fade" onRequestClose={close}>
      <Pressable accessible={false} tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
      <View style={[styles.place, { top: dropDownTop(device, above) }, style]}>
        <View style={[styles.panel, dropDownContainerStyle]}>
          <View style={styles.head}>
            {drawn(chosen, () => setVisibleDropDown?.(isVisible => !isVisible), styles.chosen)}
            <Glyph name={ICONOGRAPHY.CHEVRONDOWN} size={12} color={tone.quiet} style={styles.arrow} />
          </View>
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
            {customHeader.map(status =>
              drawn(status, () => {
                selectTab?.(status.statusTypeId);
                close();
              }),
            )}
          </ScrollView>
        </View>
      </View>
    </Modal>
  );
}

const drawn = (
  { statusTypeId, statusType, count, dotColor = COLOR_TRANSPARENT }: StatusRecord,
  onPress: () => void,
  style?: ViewStyle,
) => (
  <ButtonCircleDot
    key={statusTypeId}
    title={statusType}
    count={count}
    dotColor={dotColor}
    multiColor={!statusTypeId}
    onPress={onPress}
    buttonStyle={[styles.row, style]}
    textStyle={styles.text}
    circleDotStyle={styles.dot}
  />
);

const styles = StyleSheet.create({
  place: { position: 'absolute', start: 16, end: 0, pointerEvents: 'box-none' },
  panel: {
    alignSelf: 'flex-start',
    minWidth: '50%',
    maxWidth: '59%',
    maxHeight: device.size.height / 2,
    borderWidth: 1,
    borderColor: tone.line,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: tone.white,
    boxShadow: '0 8px 24px rgba(22, 26, 51, 0.12)',
  },
  head: { borderBottomWidth: 1, borderColor: tone.line },
  arrow: { position: 'absolute', top: 18, end: 14, pointerEvents: 'none' },
  list: { paddingVertical: 4 },
  row: { minHeight: 48, paddingHorizontal: 16, borderWidth: 0, borderRadius: 0 },
  chosen: { paddingEnd: 40 },
  dot: { marginEnd: 8 },
  text: { ...fontSize.fontSizeRegular(), color: tone.ink },
});
