import { useEffect, useEffectEvent, useRef } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '#/components/words/Text';
import type { TimePair } from '#/domain/auction/auction';
import { countdownParts } from '#/domain/auction/bar';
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

/** The time left in words, renewed every second: 2d 0h 5m 0s. Only this line is drawn again. */
export function CountdownComponent({ pair, preText, atZero, textStyle, digitStyle, onEnd }: CountdownProps) {
  const left = useTimeLeft(pair);
  const parts = left && countdownParts(left);
  const isRunning = parts && parts.length > 0;
  const wasRunning = useRef(isRunning);
  const end = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (wasRunning.current && isRunning === false) end();
    wasRunning.current = isRunning;
  }, [isRunning]);
  if (!parts) return null;
  if (!parts.length) return <Text style={textStyle}>{atZero}</Text>;
  return (
    <Text role="timer" style={textStyle}>
      {preText ? `${preText} ` : null}
      <Text style={digitStyle}>{parts.join(' ')}</Text>
    </Text>
  );
}
