import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { SideScrollHandle } from '#/components/lists/SideScroll';
import { useSteady } from './useSteady';

/** Covers the padding before the first chip, which is not measured. */
const MARGIN = 24;

/**
 * Scrolls a row of chips to the first chosen one, and later to each newly chosen one. Positions are summed from
 * widths, which are the same in both layout directions.
 */
export function useChosenInView(chosen: readonly boolean[], gap: number) {
  const scroller = useRef<SideScrollHandle>(null);
  const widths = useRef(new Map<number, number>());
  const known = useRef<readonly boolean[]>([]);
  const [isMeasured, setIsMeasured] = useState(false);

  const reveal = useEffectEvent(() => {
    const index = chosen.findIndex((isChosen, at) => isChosen && !known.current[at]);
    known.current = chosen;
    if (index < 0) return;
    const widthAt = (at: number) => widths.current.get(at) ?? 0;
    const from = chosen.slice(0, index).reduce((x, _, at) => x + widthAt(at) + gap, 0);
    scroller.current?.reveal(from, from + widthAt(index) + MARGIN);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each change of the choice
  useEffect(() => {
    if (isMeasured) reveal();
  }, [isMeasured, chosen.join()]);

  const onWidth = useSteady((index: number, width: number) => {
    widths.current.set(index, width);
    // Browsers report no width while the page is hidden.
    setIsMeasured(chosen.every((_, at) => widths.current.get(at)));
  });
  return { scroller, onWidth };
}
