import { createContext, use, useState } from 'react';

/** What was typed in a modal, by names. `isBack`: its content is drawn anew, and takes that up. */
export const Typed = createContext<{ values: Map<string, unknown>; isBack: boolean } | undefined>(undefined);

/** What was typed under a name before the modal's window was taken down, and how to keep what is typed now. */
export function useKept<Value>(name: string) {
  const held = use(Typed);
  const [earlier] = useState(() => (held?.isBack ? (held.values.get(name) as Value) : undefined));
  const [keep] = useState(() => (value: Value) => void held?.values.set(name, value));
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
