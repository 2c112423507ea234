/*
 * Holds what a listing offers in place of, or beside, direct contact: a plain notice, a button
 * that falls back to that notice, and a row with a call-back button next to WhatsApp and phone.
 * The components only draw and choose between variants; what a press does comes from the caller.
 * Handlers are optional and wrapped, so a press without one does nothing.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { hasPhoneAndWhatsappNumber, isShowInterestToBeShown } from '#/domain/listing/contact';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

/**
 * `isGone` switches to the red colours. `textStyle` is applied last and can override both looks.
 */
type NoticeProps = { text: string; isGone?: boolean; textStyle?: StyleProp<TextStyle> };

/** Stands where the ways to an advertiser would be: the listing is gone, or they are not open yet. */
export const CardNotice = ({ text, isGone, textStyle }: NoticeProps) => (
  <Text numberOfLines={1} style={[styles.notice, isGone && styles.gone, textStyle]}>
    {text}
  </Text>
);

type NonZoziTextButtonProps = {
  propertyFor?: string;
  onPress?: () => void;
  /**
   * Replaces the label of the button only; the notice keeps its own fixed text.
   */
  text?: string;
  /** On a page the button is always there, but for rents. */
  isDetailPage?: boolean;
  /**
   * Wins over `isDetailPage`: when both are set, the notice stands there and `propertyFor` is not
   * looked at.
   */
  isRentAndDetailPage?: boolean;
  /**
   * This and `textStyle` reach only the button, while `textStyleRed` reaches only the notice.
   */
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textStyleRed?: StyleProp<TextStyle>;
};

/** For a listing whose advertiser can't be reached: the way to a requirement like it, or why one has to wait. */
export const NonZoziTextButton = ({
  propertyFor,
  onPress,
  text = strings('propertyInfo.showInterestZozi'),
  isDetailPage,
  isRentAndDetailPage,
  containerStyle,
  textStyle,
  textStyleRed,
}: NonZoziTextButtonProps) =>
  !isRentAndDetailPage && (isDetailPage || isShowInterestToBeShown(propertyFor)) ? (
    <Press look="soft" text={text} onPress={() => onPress?.()} textStyle={textStyle} style={containerStyle} />
  ) : (
    <CardNotice text={strings('propertyList.waitZoziAdLN')} textStyle={textStyleRed} />
  );

type RequestCallBackProps = {
  /**
   * Only decides whether the phone button appears; the other two buttons are drawn whatever the
   * listing holds.
   */
  item?: ListingRecord;
  navigateToSuccess?: () => void;
  whatsAppPressHandler?: () => void;
  callPressHandler?: () => void;
  /**
   * Changes sizes only, whereas `fromSRP` changes only the label of the call-back button.
   */
  fromPDP?: boolean;
  fromSRP?: boolean;
};

/** Asks to be called back, beside the direct ways to the advertiser. */
export const RequestCallBackCTA = ({
  item,
  navigateToSuccess,
  whatsAppPressHandler,
  callPressHandler,
  fromPDP,
  fromSRP,
}: RequestCallBackProps) => {
  // The later style wins, so `fromPDP` raises the least height from 40 to 44 and the least width
  // from 52 to 56, while the zero side padding of `glyph` stays.
  const glyph = [styles.glyph, fromPDP && styles.large];
  return (
    <View style={styles.row}>
      <Press
        testID={testIds.requestCallBackPress}
        look="outlined"
        text={strings(fromSRP ? 'srp.requestCallBackSRP' : 'srp.requestCallBack')}
        onPress={() => navigateToSuccess?.()}
        textStyle={fromPDP ? undefined : styles.small}
        style={[styles.wide, fromPDP && styles.large]}
      />
      <Press
        look="green"
        icon={ICONOGRAPHY.WHATSAPP}
        aria-label={strings('srp.whatsApp')}
        onPress={() => whatsAppPressHandler?.()}
        style={glyph}
      />
      {hasPhoneAndWhatsappNumber(item, true) ? (
        <Press
          look="filled"
          icon={ICONOGRAPHY.CALL}
          aria-label={strings('srp.call')}
          onPress={() => callPressHandler?.()}
          style={glyph}
        />
      ) : null}
    </View>
  );
};

/**
 * `overflow: 'hidden'` is needed for the rounded corners of the notice, since iOS doesn't clip a
 * text's background to its radius otherwise. `gone` only sets colours and relies on being listed
 * after `notice`.
 */
const styles = StyleSheet.create({
  notice: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeRegular(),
    flex: 1,
    paddingHorizontal: 12,
    paddingVertical: 11,
    borderRadius: 12,
    overflow: 'hidden',
    textAlign: 'center',
    color: tone.quiet,
    backgroundColor: tone.page,
  },
  gone: { color: tone.red, backgroundColor: tone.redTint },
  row: { flexDirection: 'row', gap: 8 },
  wide: { flex: 1, minHeight: 40 },
  glyph: { minWidth: 52, minHeight: 40, paddingHorizontal: 0 },
  large: { minHeight: 44, minWidth: 56 },
  small: fontSize.fontSizeRegular(),
});
