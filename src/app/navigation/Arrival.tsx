import { useIsFocused } from '@react-navigation/native';
import { TapShield } from '#/components/pages/TapShield';
import { useIsSwiped } from './useIsSwiped';

/**
 * A page that comes or comes back may have a button at the place that was tapped. Where a swipe has uncovered it, it stands
 * still by now, and the next touch is meant for it.
 */
export function Arrival() {
  const isFocused = useIsFocused();
  const isSwiped = useIsSwiped();
  return isFocused && !isSwiped ? <TapShield /> : null;
}
