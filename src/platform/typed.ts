import { createContext, use, useEffect, useState } from 'react';

type Values = Map<string, unknown>;
/** What is typed in a modal, by names, and what was typed before its content had to be drawn anew. */
export const Typed = createContext<{ now: Values; before: Values } | undefined>(undefined);

/** What was typed under a name before the modal's window was taken down, and how to keep what is typed now. */
export function useKept<Value>(name: string) {
  const held = use(Typed);
  const [earlier] = useState(() => held?.before.get(name) as Value | undefined);
  const [keep] = useState(() => (value: Value) => void held?.now.set(name, value));
  // Once it is back, another form of that name begins empty.
  useEffect(() => void held?.before.delete(name), [held, name]);
  return [earlier, keep] as const;
}

/**
 * `useState` for what somebody types or chooses in a sheet: Android takes its window down while the page below is hidden,
 * and all state of its content with it. `useForm` keeps its values by itself.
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
