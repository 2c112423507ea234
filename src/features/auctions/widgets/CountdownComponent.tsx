import { useEffect, useEffectEvent, useRef } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '#/components/words/Text';
import type { TimePair } from '#/domain/auction/auction';
import { countdownText } from '#/domain/auction/bar';
import { useTimeLeft } from '../useAuctionClock';

type CountdownProps = {
  pair: Partial<TimePair>;
  preText?: string;
  /** Stands in place of everything once the time has run out. */
  atZero?: string;
  textStyle?: StyleProp<TextStyle>;
  digitStyle?: StyleProp<TextStyle>;
  /** Runs when the time runs out before one's eyes, and again after an extension. */
  onEnd?: () => void;
};

/** The time left in words, renewed every second. Only this line is drawn again. */
export function CountdownComponent({ pair, preText, atZero, textStyle, digitStyle, onEnd }: CountdownProps) {
  const left = useTimeLeft(pair);
  const text = left && countdownText(left);
  const isRunning = left && text !== '';
  const wasRunning = useRef(isRunning);
  const end = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (wasRunning.current && isRunning === false) end();
    wasRunning.current = isRunning;
  }, [isRunning]);
  if (text === undefined) return null;
  if (!text) return <Text style={textStyle}>{atZero}</Text>;
  return (
    <Text role="timer" style={textStyle}>
      {preText ? `${preText} ` : null}
      <Text style={digitStyle}>{text}</Text>
    </Text>
  );
}
