import type { ReactNode } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import type { PlainRoute } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { BackButtonComponent } from './BackButtonComponent';
import { HeaderRow } from './HeaderRow';

type NewHeaderProps = {
  title?: string | null;
  /** The back button leaves the page by itself; without this it only calls `onClosePress`. */
  handleBackNav?: boolean;
  onClosePress?: () => void;
  /** Called before leaving, for analytics events. */
  handleEvents?: () => void;
  /** The route that back navigates to instead of popping. */
  navigateBackSource?: PlainRoute;
  /** Hides the back button. */
  onboardingScreen?: boolean;
  /** Actions at the end of the row. */
  end?: ReactNode;
  backTestID?: string;
  iconColor?: ColorValue;
  backButtonStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  containerViewStyle?: StyleProp<ViewStyle>;
};

/** The standard header of inner pages. */
export function NewHeader({
  title,
  handleBackNav,
  onClosePress,
  handleEvents,
  navigateBackSource,
  onboardingScreen,
  end,
  backTestID,
  iconColor,
  backButtonStyle,
  titleStyle,
  containerViewStyle,
}: NewHeaderProps) {
  const navigation = useAppNavigation();
  const leave = () => {
    if (!handleBackNav) return onClosePress?.();
    handleEvents?.();
    if (navigateBackSource) navigation.navigate(navigateBackSource);
    else navigation.goBack();
  };
  return (
    <HeaderRow
      testID={testIds.NEWHEAD}
      start={
        onboardingScreen ? null : (
          <BackButtonComponent
            testID={backTestID}
            onPress={leave}
            color={iconColor}
            containerStyle={backButtonStyle}
          />
        )
      }
      title={title || undefined}
      end={end ?? (onboardingScreen ? null : <View style={styles.balance} />)}
      titleStyle={titleStyle}
      style={containerViewStyle}
    />
  );
}

const styles = StyleSheet.create({
  /** As wide as the back button, so that the title stands in the middle of the page. */
  balance: { width: 28 },
});
