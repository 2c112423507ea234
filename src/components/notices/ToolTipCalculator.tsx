import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ColorValue, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { Bubble, type BubbleHandle } from './Bubble';

type ToolTipCalculatorProps = {
  toolTipMsg?: string | null;
  width?: number;
  color?: ColorValue;
  size?: number;
  backgroundColor?: ColorValue;
  textStyle?: StyleProp<TextStyle>;
  /** Styles of the anchor and of the bubble. */
  infoContainer?: StyleProp<ViewStyle>;
  toolContainerStyle?: StyleProp<ViewStyle>;
  /** Hides the icon; only `rentClicked` and `showTooltipWithCross` open it. */
  hideToolTip?: boolean;
  /** Set to true to open it for `lasts` milliseconds; `setRentClicked(false)` is called at once. */
  rentClicked?: boolean;
  lasts?: number;
  setRentClicked?: (isClicked: boolean) => void;
  /** Opens by itself and stays until its cross is pressed. */
  showTooltipWithCross?: boolean;
};

/** An info tooltip that props can open too. */
export function ToolTipCalculator({
  toolTipMsg,
  width,
  color = tone.muted,
  size = 12,
  backgroundColor,
  textStyle,
  infoContainer,
  toolContainerStyle,
  hideToolTip,
  rentClicked = false,
  lasts = 5000,
  setRentClicked,
  showTooltipWithCross = false,
}: ToolTipCalculatorProps) {
  const bubble = useRef<BubbleHandle>(null);
  const [isBrief, setIsBrief] = useState(false);
  const wantsRent = rentClicked && !showTooltipWithCross;
  const open = useEffectEvent(() => {
    setIsBrief(wantsRent);
    bubble.current?.open();
    if (wantsRent) setRentClicked?.(false);
  });
  useEffect(() => {
    if (wantsRent || showTooltipWithCross) open();
  }, [wantsRent, showTooltipWithCross]);
  return (
    <Bubble
      ref={bubble}
      anchor={hideToolTip ? null : <Glyph name={ICONOGRAPHY.INFORMATION} size={size} color={color} />}
      text={toolTipMsg}
      width={width}
      ground={backgroundColor}
      hasCross={showTooltipWithCross}
      lasts={isBrief ? lasts : undefined}
      onClose={() => setIsBrief(false)}
      textStyle={textStyle}
      anchorStyle={infoContainer}
      boxStyle={toolContainerStyle}
    />
  );
}
