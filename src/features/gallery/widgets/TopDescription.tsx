import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { useAppNavigation } from '#/services/navigation';

type TopDescriptionProps = {
  title?: string;
  price?: string;
  /** At the end of the bar. */
  counter?: ReactNode;
  /** Called after the close button has gone back. */
  onbtnClose?: () => void;
  /** Below the bar. */
  children?: ReactNode;
};

/** From the top of the screen to the foot of the bar. */
export const TOP_BAR = device.insets.top + 72;

type OverlayButtonProps = { icon: string; label?: string; onPress: () => void };

/** A round button that stays visible over any picture. */
export const OverlayButton = ({ icon, ...rest }: OverlayButtonProps) => (
  <RoundButton
    {...rest}
    look="disc"
    source={icon}
    size={44}
    iconSize={18}
    color={tone.white}
    style={styles.button}
  />
);

/** The title bar over the top of a full-screen gallery. */
export function TopDescription({ title, price, counter, onbtnClose, children }: TopDescriptionProps) {
  const navigation = useAppNavigation();
  const close = () => {
    navigation.goBack();
    onbtnClose?.();
  };
  return (
    <View style={styles.top}>
      <LinearGradient colors={SHADE} style={styles.shade} />
      <View style={styles.bar}>
        <OverlayButton icon={ICONOGRAPHY.CLOSE} onPress={close} />
        <View style={styles.words}>
          {title ? (
            <Text role="heading" numberOfLines={1} style={styles.title}>
              {title}
            </Text>
          ) : null}
          {price ? (
            <Text numberOfLines={1} style={styles.price}>
              {price}
            </Text>
          ) : null}
        </View>
        {counter}
      </View>
      {children}
    </View>
  );
}

const SHADE = [faded(tone.ink, 0.8), faded(tone.ink, 0)] as const;

const styles = StyleSheet.create({
  top: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    zIndex: 20,
    gap: 10,
    paddingTop: device.insets.top + 8,
    paddingBottom: 24,
    paddingHorizontal: 16,
    pointerEvents: 'box-none',
  },
  shade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, pointerEvents: 'box-none' },
  words: { flex: 1, pointerEvents: 'none' },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), color: tone.white },
  price: { color: tone.line },
  button: { backgroundColor: faded(tone.slate, 0.85) },
});
