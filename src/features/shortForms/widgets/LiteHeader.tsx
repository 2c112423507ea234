import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { BackButtonComponent } from '#/components/headers/BackButtonComponent';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Destination, RouteName } from '#/services/names/routes';
import { goTo, useAppNavigation } from '#/services/navigation';

type Props = {
  /** Stands at the far end. */
  title?: string;
  onTitlePress?: () => void;
  /** Where the back button leads, in place of one screen back. */
  navigateBackSource?: RouteName;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The coloured band above a short form. */
export function LiteHeader({ title, onTitlePress, navigateBackSource, titleStyle, containerStyle }: Props) {
  const navigation = useAppNavigation();
  const back = () =>
    navigateBackSource
      ? goTo(navigation.navigate, { route: navigateBackSource } as Destination)
      : navigation.goBack();
  return (
    <HeaderRow
      style={[styles.band, containerStyle]}
      start={<BackButtonComponent look="glass" onPress={back} />}
      end={
        title ? (
          <Touch onPress={onTitlePress}>
            <Text style={[styles.title, titleStyle]}>{title}</Text>
          </Touch>
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  band: { backgroundColor: tone.accent },
  title: { ...fontSize.fontSizeMedium(), color: tone.white },
});
