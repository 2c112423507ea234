/*
 * Lays out a title between an optional back button and a close button that is always drawn. The
 * two buttons leave by separate paths, `back` and `close`, and the caller's callbacks hook into
 * one or the other.
 */
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { Text } from '#/components/words/Text';
import type { Navigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { BackButtonComponent } from './BackButtonComponent';
import { HeaderRow } from './HeaderRow';

type Leave = Pick<Navigation, 'goBack'>;

type HeaderBarProps = {
  navigation: Leave;
  headerText?: string;
  onBackPress?: () => void;
  isBackIconShow?: boolean;
  callBackFunction?: () => void;
  /** The title at the start, with a close button and no back button. */
  isCrossIcon?: boolean;
  isCityName?: boolean;
  cityName?: string;
  resetDistrict?: () => void;
};

/** The header of web pages. */
export function HeaderBar({
  navigation,
  headerText = 'WebView',
  onBackPress,
  isBackIconShow = true,
  callBackFunction,
  isCrossIcon,
  isCityName,
  cityName = 'city',
  resetDistrict,
}: HeaderBarProps) {
  // `onBackPress` takes over completely: neither `callBackFunction` nor `goBack` runs, so the page
  // must navigate itself. Without it, `callBackFunction` runs first and the page is left
  // afterwards.
  const back = () => {
    if (onBackPress) return onBackPress();
    callBackFunction?.();
    navigation.goBack();
  };
  // Closing ignores `onBackPress` and always goes back; `resetDistrict` is called only in the
  // `isCrossIcon` layout.
  const close = () => {
    if (isCrossIcon) resetDistrict?.();
    navigation.goBack();
  };
  return (
    <HeaderRow
      isInside
      isTitleAtStart={isCrossIcon}
      start={!isCrossIcon && isBackIconShow ? <BackButtonComponent onPress={back} /> : null}
      title={headerText}
      line={isCityName ? <Text>{`${strings('lite.postRequirement.in')} ${cityName}`}</Text> : null}
      end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={close} />}
    />
  );
}
