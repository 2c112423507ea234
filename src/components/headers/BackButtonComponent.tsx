import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { tone } from '#/components/theme/colors';
import { testIds } from '#/services/names/testIds';

type Box = StyleProp<ViewStyle>;
type BackButtonProps = {
  onPress?: () => void;
  containerStyle?: Box;
  source?: string | null;
  color?: ColorValue;
  testID?: string;
};

/** A page's round back button. */
export const BackButtonComponent = ({
  onPress,
  containerStyle,
  source,
  color = tone.quiet,
  testID = testIds.customImage,
}: BackButtonProps) => (
  <RoundButton
    source={source ?? ICONOGRAPHY.ARROW_BACK}
    size={28}
    iconSize={source === ICONOGRAPHY.CLOSE ? 10 : 12}
    turns
    style={[styles.lined, containerStyle]}
    {...{ onPress, color, testID }}
  />
);

const styles = StyleSheet.create({
  lined: { borderWidth: 1, borderColor: tone.mist, backgroundColor: tone.clear },
});
