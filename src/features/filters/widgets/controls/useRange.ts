import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type Range, wholeRange } from '#/domain/search/filters';
import { propertyPriceData, type Steps } from '#/domain/search/filterTables';

export type RangeFilter = {
  /** The values to choose from; its ends are the ends of the range. */
  dropdownData?: Steps;
  /** The ends where there are no such values. */
  defaultSliderRange?: Range;
  /** Where the range stands at first, and where the caller moves it later. */
  defaultSelectedRange?: readonly number[];
  /** Comes back with each report. */
  name?: string;
  /** Called when the range first shows and whenever it has changed, whoever changed it. */
  pressSelectedRange?: (pair: Range, name?: string) => void;
  /** The slider rests only at the values of `dropdownData`. */
  useOptionsRange?: boolean;
  sliderBaseWidth?: number;
};

const isSame = (a: readonly number[], b: readonly number[]) => a[0] === b[0] && a[1] === b[1];

/** The lower and the upper value of a range filter. */
export function useRange({
  dropdownData = [],
  defaultSliderRange = wholeRange(propertyPriceData),
  defaultSelectedRange: given,
  name,
  pressSelectedRange,
  useOptionsRange = true,
  sliderBaseWidth,
}: RangeFilter) {
  const bounds = dropdownData.length ? wholeRange(dropdownData) : defaultSliderRange;
  const [held, setHeld] = useState<{ given?: readonly number[]; pair: Range }>({ pair: bounds });
  let { pair } = held;
  if (held.given !== given) {
    // A caller that only hands back what it was told changes nothing, or both would answer each other for ever.
    if (given?.length === 2 && !isSame(given, pair)) pair = given as Range;
    setHeld({ given, pair });
  }

  const told = useRef<Range>(undefined);
  const tell = (next: Range) => {
    told.current = next;
    pressSelectedRange?.(next, name);
  };
  const tellOnce = useEffectEvent((next: Range) => {
    if (told.current !== next) tell(next);
  });
  useEffect(() => tellOnce(pair), [pair]);

  const setPair = ([min, max]: readonly number[]) => {
    const next: Range = [min ?? bounds[0], Math.min(max ?? bounds[1], bounds[1])];
    // A slider tells its last place once more when it is let go.
    if (isSame(next, told.current ?? pair)) return;
    setHeld({ given, pair: next });
    tell(next);
  };
  /** The props of a `RangeSlider` for this range. */
  const slider = {
    sliderValue: pair,
    setSliderValue: setPair,
    min: bounds[0],
    max: bounds[1],
    useOptions: useOptionsRange && dropdownData.length > 0,
    dropdownData,
    sliderBaseWidth,
  };
  return { pair, setPair, slider };
}
