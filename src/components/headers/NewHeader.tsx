import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PlainRoute } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { BackButtonComponent, type BackButtonProps } from './BackButtonComponent';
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
  backLook?: BackButtonProps['look'];
  /** Where the title begins at the start. */
  isTitleAtStart?: boolean;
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
  backLook,
  isTitleAtStart,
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
        onboardingScreen ? null : <BackButtonComponent testID={backTestID} onPress={leave} look={backLook} />
      }
      title={title || undefined}
      isTitleAtStart={isTitleAtStart}
      end={end}
      style={containerViewStyle}
    />
  );
}
