import type { Text, View } from 'react-native';

/** In a browser its reader follows the keyboard's focus, which only a control can take. */
export const leadReader = (view: View | Text | null) => view?.focus();
