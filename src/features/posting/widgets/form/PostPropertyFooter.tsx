import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { Live } from '#/components/notices/Live';
import { PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

export type FooterProps = {
  onBackBtnPress?: () => void;
  onNextBtnPress?: () => void;
  disableBackBtn?: boolean;
  disableNextBtn?: boolean;
  isBackBtnRequired?: boolean;
  /** Only the forward button shows, with `editModeBtnText`. */
  isEditModeOn?: boolean;
  /** The back button stretches too. */
  isVerification?: boolean;
  /** The forward button reads `verifyText`. */
  isForceVerification?: boolean;
  forwardBtnText?: string;
  backBtnText?: string;
  verifyText?: string;
  editModeBtnText?: string;
  isbuttonloader?: boolean;
  /** The error line shows when both are set; `values` and `isSubmmitted` choose its text. */
  isErrorRequired?: boolean;
  error?: boolean;
  values?: { fulfilledStatus?: unknown };
  isSubmmitted?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  newbuttonStyle?: StyleProp<ViewStyle>;
  BtnTextStyle?: StyleProp<TextStyle>;
};

function forwardText(props: FooterProps) {
  if (props.isEditModeOn) return props.editModeBtnText ?? strings('login.singIn');
  if (props.isForceVerification) return props.verifyText ?? strings('postProperty.success.verifyMessage2');
  return props.forwardBtnText ?? strings('postProperty.form.next');
}

/** The back and forward buttons at the foot of a form. */
export function PostPropertyFooter(props: FooterProps) {
  const { isBackBtnRequired = true, isEditModeOn, isSubmmitted, values } = props;
  const lacksOption = isSubmmitted && values?.fulfilledStatus === 2;
  const lack = strings(lacksOption ? 'postRequirement.selectOption' : 'postAuctionLite.genericRequired');
  return (
    <PageFoot>
      {props.isErrorRequired && props.error ? (
        <Live role="alert" says={lack}>
          <Text style={styles.error}>{lack}</Text>
        </Live>
      ) : null}
      <View style={[styles.row, props.containerStyle]}>
        {isBackBtnRequired && !isEditModeOn ? (
          <Press
            look="outlined"
            text={props.backBtnText ?? strings('postProperty.form.back')}
            disabled={props.disableBackBtn}
            onPress={() => props.onBackBtnPress?.()}
            style={props.isVerification ? styles.stretched : styles.back}
          />
        ) : null}
        <Press
          look="filled"
          text={forwardText(props)}
          disabled={props.disableNextBtn}
          busy={props.isbuttonloader}
          onPress={() => props.onNextBtnPress?.()}
          style={props.newbuttonStyle ?? styles.stretched}
          textStyle={props.BtnTextStyle}
        />
      </View>
    </PageFoot>
  );
}

const styles = StyleSheet.create({
  error: { ...fontSize.fontSizeSmallRegular(), textAlign: 'center', color: tone.red },
  row: { flexDirection: 'row', gap: 12 },
  back: { minWidth: 104 },
  stretched: { flex: 1 },
});
