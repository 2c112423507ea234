import {
  createContext,
  createRef,
  type ReactNode,
  type Ref,
  type RefObject,
  use,
  useImperativeHandle,
  useLayoutEffect,
  useState,
} from 'react';
import type { TextInput, TextInputProps } from 'react-native';
import { strings } from '#/services/texts';

type Place = RefObject<TextInput | null>;
type Order = { places: readonly Place[]; join: (place: Place) => () => void };
const Fields = createContext<Order>({ places: [], join: () => () => {} });

/** `compareDocumentPosition` tells by this bit that the other field comes later. */
const FOLLOWING = 4;
const isBefore = (one: Place, other: Place) =>
  ((one.current as unknown as Node).compareDocumentPosition(other.current as unknown as Node) & FOLLOWING) !==
  0;

/** The fields of a page or a sheet, through which the keyboard's Next key leads in the order in which they stand. */
export function FieldOrder({ children }: { children: ReactNode }) {
  const [places, setPlaces] = useState<readonly Place[]>([]);
  const [join] = useState(() => (place: Place) => {
    setPlaces(held => {
      const before = held.filter(other => isBefore(other, place));
      return [...before, place, ...held.slice(before.length)];
    });
    return () => setPlaces(held => held.filter(other => other !== place));
  });
  return <Fields value={{ places, join }}>{children}</Fields>;
}

/**
 * What the keyboard's key does in a field: it leads to the next one, or puts the keyboard away after the last. A field with
 * an `onSubmitEditing` or an `enterKeyHint` counts as the last, and with `blurOnSubmit={false}` it keeps the keyboard. Give
 * `enterKeyHint="done"` to a field before questions of another kind, or the key passes over them. In a text of several lines
 * the key begins another, unless a `submitBehavior` says otherwise.
 */
export function useNextKey(
  input: TextInputProps & { ref?: Ref<TextInput> },
): TextInputProps & { ref: Place } {
  const { places, join } = use(Fields);
  const [own] = useState(createRef<TextInput>);
  useImperativeHandle(input.ref, () => own.current as TextInput);
  const isOpen = input.editable !== false;
  useLayoutEffect(() => (isOpen ? join(own) : undefined), [isOpen, join, own]);

  if (input.multiline && !input.submitBehavior) return { ref: own };
  const isLast = Boolean(input.onSubmitEditing || input.enterKeyHint);
  const place = places.indexOf(own);
  const next = isLast || place < 0 ? undefined : places[place + 1];
  const key = next ? 'next' : input.onSubmitEditing ? 'send' : 'done';
  return {
    ref: own,
    enterKeyHint: input.enterKeyHint ?? key,
    // iPhones add the key to their number pads. They also use closed fields again: one without a label leaves a blank key.
    inputAccessoryViewButtonLabel: strings(`action.${key}`),
    submitBehavior: 'submit',
    // Browsers don't know that: there, this alone keeps a text of several lines from beginning another.
    blurOnSubmit: input.multiline ?? false,
    onSubmitEditing: event => {
      if (next) next.current?.focus();
      else if (input.blurOnSubmit !== false) own.current?.blur();
      // A form that is sent leads back to what is wrong in it.
      input.onSubmitEditing?.(event);
    },
  };
}
