import { type ReactElement, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { InfoIcon } from '#/components/assets/drawings';
import { Touch } from '#/components/buttons/Touch';
import { TermsRow } from '#/components/choices/TermsRow';
import { ErrorMessage } from '#/components/fields/ErrorMessage';
import { Bubble, type BubbleHandle } from '#/components/notices/Bubble';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { routes } from '#/services/names/routes';
import type { Navigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { COLOR_BLACK, COLOR_GRAY_70, COLOR_LIGHT_5 } from './colors';

type InfoToolTipProps = {
  title?: string | null;
  isTitleSecond?: boolean;
  titleSecond?: string;
  txtStyle?: StyleProp<TextStyle>;
  width?: number;
  backgroundColor?: ColorValue;
  overlayColor?: ColorValue;
  toolContainerStyle?: StyleProp<ViewStyle>;
  /** A drawing, or with `iconography` a glyph's name. */
  icon?: ReactElement | string;
  iconography?: boolean;
  iconColor?: ColorValue;
  iconSize?: number;
  infoContainerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  /** Otherwise only the reference opens it. */
  toggleOnPress?: boolean;
  toolRef?: Ref<BubbleHandle>;
  onOpen?: () => void;
  onClose?: () => void;
  noIcon?: boolean;
  noPointer?: boolean;
};

/** A glyph that explains itself, or a box to tick that asks for its tick. */
export const InfoToolTip = ({
  title,
  isTitleSecond,
  titleSecond,
  txtStyle,
  width,
  backgroundColor,
  overlayColor,
  toolContainerStyle,
  icon = <InfoIcon />,
  iconography,
  iconColor = tone.quiet,
  iconSize = 16,
  infoContainerStyle,
  onPress,
  toggleOnPress = true,
  toolRef,
  onOpen,
  onClose,
  noIcon,
  noPointer,
}: InfoToolTipProps) => {
  const drawn = <Picture source={icon} size={iconography ? iconSize : undefined} tint={iconColor} />;
  const press = onPress ?? (() => {});
  return (
    <Bubble
      ref={toolRef}
      anchor={
        noIcon ? null : toggleOnPress ? (
          drawn
        ) : (
          <Touch aria-label={strings('action.information')} onPress={press}>
            {drawn}
          </Touch>
        )
      }
      onAnchorPress={toggleOnPress ? undefined : press}
      text={[title, isTitleSecond && titleSecond].filter(Boolean).join('\n')}
      textStyle={txtStyle}
      width={width}
      ground={backgroundColor}
      shade={overlayColor}
      hasPointer={!noPointer}
      onOpen={onOpen}
      onClose={onClose}
      anchorStyle={infoContainerStyle}
      boxStyle={toolContainerStyle}
    />
  );
};

/** A line of text in a box. */
export const InfoBox = ({ title, isUnitDetail }: { title?: string | null; isUnitDetail?: boolean }) => (
  <View testID="infoBox" style={[styles.info, isUnitDetail && styles.plain]}>
    <Text style={styles.infoText}>{title}</Text>
  </View>
);

type CustomToolTipShareProps = {
  ref?: Ref<{ onClick: () => void }>;
  termsText?: string;
  linkText?: string;
  termText2?: string;
  toolTipChecked?: boolean;
  onPressHandleTooltip?: (isChecked: boolean) => void;
  /** The text alone, which ticks the box too, without a link. */
  isPress?: boolean;
  /** In the requirement form a line below asks for the tick, not a bubble. */
  isSYR?: boolean;
  tncClicked?: boolean;
  isRentSYR?: boolean;
  source?: PictureSource;
  navigation?: Pick<Navigation, 'navigate'>;
  backgroundColor?: ColorValue;
  titleOneStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A box to tick with what it agrees to. `onClick` by reference asks for the tick when it is missing. */
export function CustomToolTipShare({
  ref,
  termsText = strings('postRequirement.iAgreeMsg1'),
  linkText = strings('MyRequirementDetails.termsAndConditions'),
  termText2 = strings('postRequirement.iAgreeMsg2'),
  toolTipChecked = false,
  onPressHandleTooltip,
  isPress,
  isSYR = false,
  tncClicked,
  isRentSYR,
  source,
  navigation,
  backgroundColor = COLOR_BLACK,
  titleOneStyle,
  containerStyle,
}: CustomToolTipShareProps) {
  const bubble = useRef<BubbleHandle>(null);
  const [held, setHeld] = useState({ given: toolTipChecked, isChecked: toolTipChecked });
  if (held.given !== toolTipChecked) setHeld({ given: toolTipChecked, isChecked: toolTipChecked });
  const { isChecked } = held;
  const toggle = () => {
    onPressHandleTooltip?.(!isChecked);
    setHeld({ given: toolTipChecked, isChecked: !isChecked });
    bubble.current?.close();
  };
  useImperativeHandle(ref, () => ({
    onClick: () => {
      if (!toolTipChecked && !isSYR) bubble.current?.toggleTooltip();
    },
  }));

  const link = {
    text: linkText,
    onPress: () => navigation?.navigate(routes.AUCTION_TNC_PAGE_ROUTE, { isSYR }),
  };
  return (
    <View style={containerStyle}>
      <View style={styles.row}>
        <View style={styles.sentence}>
          <TermsRow
            ref={bubble}
            text={strings('postRequirement.pleaseConfirm')}
            ground={backgroundColor}
            isAccepted={isChecked}
            onToggle={toggle}
            words={isPress ? [termsText] : [`${termsText} `, link, ` ${termText2}`]}
            textStyle={[styles.terms, titleOneStyle]}
          />
        </View>
        {isRentSYR ? <Picture source={source} fit="contain" style={styles.partner} /> : null}
      </View>
      {isSYR && tncClicked && !toolTipChecked ? (
        <ErrorMessage message="lite.postRequirement.pleaseConfirmError" />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  info: {
    minHeight: 48,
    marginBottom: 8,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    justifyContent: 'center',
    borderColor: tone.edge,
    backgroundColor: COLOR_LIGHT_5,
  },
  plain: { borderColor: tone.clear },
  infoText: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), color: COLOR_GRAY_70 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  terms: { ...fontSize.fontSizeRegular(), lineHeight: 20, color: tone.slate },
  sentence: { flex: 1 },
  partner: { width: 52, height: 16 },
});
