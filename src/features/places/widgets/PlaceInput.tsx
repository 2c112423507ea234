import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, type TextInput, type ViewStyle } from 'react-native';
import { SearchTextField } from '#/components/fields/SearchBox';
import { tone } from '#/components/theme/colors';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

export type PlaceInputHandle = { clear: () => void; text: () => string };
type PlaceInputProps = {
  ref?: Ref<PlaceInputHandle>;
  hint?: string;
  /** What was typed, once the typing pauses: letters alone change nothing else on the page. */
  onSearch: (text: string) => void;
  /** How long that pause is; 0 for a list that is filtered on the device. */
  pauseMs?: number;
  maxLength?: number;
  /** A search request is running. */
  busy?: boolean;
  /** In place of the search glyph. */
  start?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

const PAUSE = 300;
/** A page that slides in first and is typed into then does both smoothly. */
const OPENING = 100;

/** Where the name of a place is typed. */
export function PlaceInput({
  ref,
  hint,
  onSearch,
  pauseMs = PAUSE,
  maxLength,
  busy,
  start,
  style,
}: PlaceInputProps) {
  const [text, setText] = useState('');
  const input = useRef<TextInput>(null);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    const opening = setTimeout(() => input.current?.focus(), OPENING);
    return () => {
      clearTimeout(opening);
      clearTimeout(pause.current);
    };
  }, []);

  const change = (next: string, wait = pauseMs) => {
    if (next === ' ') return;
    setText(next);
    clearTimeout(pause.current);
    if (wait && next) pause.current = setTimeout(() => onSearch(next), wait);
    else onSearch(next);
  };
  useImperativeHandle(ref, () => ({ clear: () => change(''), text: () => text }));

  return (
    <SearchTextField
      ref={input}
      frameID={testIds.SearchBoxHolder}
      aria-label={hint ?? strings('searchRevamp.search')}
      placeholder={hint}
      value={text}
      maxLength={maxLength}
      onChangeText={next => change(next)}
      onSubmitEditing={() => change(text, 0)}
      start={start}
      end={busy && text ? <ActivityIndicator size="small" color={tone.accent} /> : undefined}
      style={style}
    />
  );
}
