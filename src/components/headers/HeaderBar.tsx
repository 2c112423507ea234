import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Navigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { BackButtonComponent } from './BackButtonComponent';
import { HeaderRow } from './HeaderRow';

type Letters = StyleProp<TextStyle>;
type Leave = Pick<Navigation, 'goBack'>;

type HeaderBarProps = {
  navigation: Leave;
  headerText?: string;
  onBackPress?: () => void;
  isBackIconShow?: boolean;
  callBackFunction?: () => void;
  /** The title at the start, with a close button and no back button. */
  isCrossIcon?: boolean;
  headerStyle?: Letters;
  isCityName?: boolean;
  cityName?: string;
  fromMasterplan?: boolean;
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
  headerStyle,
  isCityName,
  cityName = 'city',
  fromMasterplan,
  resetDistrict,
}: HeaderBarProps) {
  const back = () => {
    if (onBackPress) return onBackPress();
    callBackFunction?.();
    navigation.goBack();
  };
  const close = () => {
    if (isCrossIcon) resetDistrict?.();
    navigation.goBack();
  };
  return (
    <HeaderRow
      inset="none"
      style={isCrossIcon && styles.closeBar}
      start={!isCrossIcon && isBackIconShow ? <BackButtonComponent onPress={back} /> : null}
      title={
        <View style={[styles.free, !isCrossIcon && styles.middle]}>
          {headerText ? (
            <Text role="heading" numberOfLines={1} style={[styles.barTitle, headerStyle]}>
              {headerText}
            </Text>
          ) : null}
          {isCityName ? (
            <Text style={styles.city}>{`${strings('lite.postRequirement.in')} ${cityName}`}</Text>
          ) : null}
        </View>
      }
      end={
        <Touch aria-label={strings('app.close')} onPress={close} style={styles.cross}>
          <Picture source={ICONOGRAPHY.CLOSE} size={fromMasterplan ? 18 : 14} />
        </Touch>
      }
    />
  );
}

const styles = StyleSheet.create({
  free: { flex: 1 },
  middle: { alignItems: 'center' },
  closeBar: { paddingHorizontal: 0, paddingBottom: 0, marginHorizontal: 20, marginBottom: 12 },
  barTitle: { ...fontSize.fontSizeMedium(), ...fonts.fontFamilySemiBold(), color: tone.ink },
  city: { ...fonts.fontFamilyMedium(), color: tone.ink },
  cross: { margin: 6 },
});
