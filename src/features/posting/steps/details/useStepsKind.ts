import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { stepsKindOf } from '#/domain/posting/details';
import type { DetailsSection } from '#/domain/posting/sections';
import { STEPS_ALL } from '#/domain/posting/steps';
import type { AppState } from '#/state/actions';
import type { StepProps } from '../stepProps';

/** Returns a function that fits the step list to a type. A type that is left unsaved doesn't keep its list. */
export function useStepsKind({ setPPStepsType }: StepProps) {
  const store = useStore<AppState>();
  const follow = (details?: DetailsSection | null) => {
    const kind = stepsKindOf(details?.mainTypeId, details?.propertyTypeId);
    setPPStepsType?.(kind, kind !== STEPS_ALL);
  };
  const restore = useEffectEvent(() => follow(store.getState().postPropertyReducer.propertyDetails));
  useEffect(() => () => restore(), []);
  return follow;
}
