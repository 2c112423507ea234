import { createContext, use, useEffect, useState } from 'react';

type Values = Map<string, unknown>;
/** What the user types in a modal, by name: `now`, and `before` the modal's content was drawn anew. */
export const Typed = createContext<{ now: Values; before: Values } | undefined>(undefined);

/** Gives what the user typed under a name before the modal was drawn anew, and a function that keeps new values. */
export function useKept<Value>(name: string) {
  const held = use(Typed);
  const [earlier] = useState(() => held?.before.get(name) as Value | undefined);
  const [keep] = useState(() => (value: Value) => void held?.now.set(name, value));
  // The field has its text back. Another form that uses the same name must begin empty.
  useEffect(() => void held?.before.delete(name), [held, name]);
  return [earlier, keep] as const;
}

/**
 * `useState` for what the user types or chooses in a sheet. Android removes the sheet's window while the page below is
 * hidden, and the content loses its state. `useForm` keeps its values by itself.
 */
export function useTyped<Value>(name: string, start: Value) {
  const [earlier = start, keep] = useKept<Value>(name);
  const [value, setValue] = useState(earlier);
  const set = (next: Value) => {
    keep(next);
    setValue(next);
  };
  return [value, set] as const;
}
