import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { InfoIcon } from '#/components/assets/drawings';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { isRTL, strings } from '#/services/texts';

type Props = {
  /** Null for none. */
  icon?: PictureSource;
  title?: string;
  /** Shows the note on account security in place of the title. */
  staticSecurityMsg?: boolean;
  /** Shows that the listing is unverified, with two links, in place of the title. */
  isVerifyMsg?: boolean;
  onVerify?: () => void;
  onMyProperties?: () => void;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  imgContainerStyle?: StyleProp<ViewStyle>;
};

const Security = () => (
  <Text style={styles.text}>
    {strings('login.securtyStr1')} <Text style={styles.bold}>{strings('login.securtyStr2')}</Text>{' '}
    {strings('login.securtyStr3')} <Text style={styles.bold}>{strings('login.securtyStr4')}</Text>{' '}
    {strings('login.securtyStr5')}
  </Text>
);

const Unverified = ({ onVerify, onMyProperties }: Props) => (
  <Text style={styles.text}>
    {strings('postProperty.successScreen.propertyUnverified')}{' '}
    <TextLink onPress={onVerify} style={[styles.bold, styles.link]}>
      {strings('postProperty.successScreen.verifyNow')}
    </TextLink>{' '}
    {strings('postProperty.successScreen.doItLater')}{' '}
    <TextLink onPress={onMyProperties} style={[styles.bold, styles.link]}>
      {strings('postProperty.success.verifyMessage5')}
    </TextLink>
    .
  </Text>
);

/** A notice box. */
export function InfoWidget(props: Props) {
  const { icon = InfoIcon, title, staticSecurityMsg, isVerifyMsg } = props;
  const isWarning = staticSecurityMsg || isVerifyMsg;
  return (
    <View testID="infoWidget" style={[styles.box, isWarning && styles.warning, props.containerStyle]}>
      {icon ? (
        <View style={[styles.icon, props.imgContainerStyle]}>
          <Picture source={icon} size={18} tint={isWarning ? tone.red : tone.accent} />
        </View>
      ) : null}
      {staticSecurityMsg ? (
        <Security />
      ) : isVerifyMsg ? (
        <Unverified {...props} />
      ) : (
        <Text style={[styles.text, props.titleStyle]}>{title}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: tone.accentLine,
    backgroundColor: tone.accentTint,
  },
  warning: { borderColor: tone.redLine, backgroundColor: tone.redTint },
  icon: { paddingTop: 2 },
  text: { ...fontSize.fontSizeRegular(), flex: 1, lineHeight: 22, color: tone.slate },
  bold: { ...fonts.fontFamilyBold(), color: tone.ink },
  link: { color: tone.accent, textDecorationLine: isRTL() ? 'none' : 'underline' },
});
