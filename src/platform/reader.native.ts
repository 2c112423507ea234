import { AccessibilityInfo, type Text, type View } from 'react-native';

/** Leads a screen reader to what has come up, or back to what had opened it. */
export function leadReader(view: View | Text | null) {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}
