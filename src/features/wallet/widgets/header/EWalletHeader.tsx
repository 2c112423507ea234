import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { BackButtonComponent } from '#/components/headers/BackButtonComponent';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { actionZoomGalleryLastOrientAdd, screenOrientation } from '#/features/session/state/user';
import { lockPortrait } from '#/platform/phone';
import { trackEventName } from '#/services/analytics';
import type { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes, type TabRoute } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useWalletEvent } from '../../events';
import { MenuItems } from './MenuItems';

type EWalletHeaderProps = {
  title?: string;
  /** Names the host in the back event; without it, none is sent. */
  screenType?: typeof consts.WALLET_DASHBOARD | typeof consts.WALLET_INTRO;
  /** Back opens this tab instead of the page below. */
  navigateBackSource?: TabRoute;
  /** Replaces the label of the help button. */
  helpText?: string;
  /** Called after the help button has opened the menu. */
  onPress?: () => void;
};

/** The top bar of the wallet's pages: back, a title, and the help menu. */
export function EWalletHeader({
  title,
  screenType,
  navigateBackSource,
  helpText,
  onPress,
}: EWalletHeaderProps) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const track = useWalletEvent();
  const [isShowMenu, setIsShowMenu] = useState(false);

  const goBack = () => {
    if (screenType) trackEventName(events.WALLET_BACK, { screen_type: screenType });
    if (navigateBackSource)
      navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: navigateBackSource });
    else navigation.goBack();
    dispatch(actionZoomGalleryLastOrientAdd({ orient: screenOrientation() }));
    lockPortrait();
  };
  const openHelp = () => {
    track(events.HELP_CLICKED);
    setIsShowMenu(true);
    onPress?.();
  };
  return (
    <>
      <HeaderRow
        style={styles.bar}
        start={<BackButtonComponent look="glass" onPress={goBack} />}
        title={title}
        titleStyle={styles.title}
        end={
          <Press
            text={helpText ?? strings('EWallet.help')}
            aria-expanded={isShowMenu}
            textStyle={styles.help}
            onPress={openHelp}
          />
        }
      />
      {isShowMenu ? <MenuItems form="wallet" onClose={() => setIsShowMenu(false)} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: tone.accent },
  title: { color: tone.white },
  help: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: tone.white },
});
