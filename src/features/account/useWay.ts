import type { DoorName, Way } from '#/domain/content/doors';
import { useDoor } from '#/features/session/useDoor';

/** Leads where an entry of a menu says, and reports it. */
export function useWay() {
  const go = useDoor() as (door: DoorName, options: unknown, event?: string) => void;
  return ([door, options]: Way, event?: string) => go(door, options, event);
}
