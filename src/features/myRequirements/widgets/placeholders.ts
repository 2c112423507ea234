import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, shimmer, times } from '#/components/skeletons/shapes';

const cards = (count: number, height: number) =>
  shimmer(times(count, bar('100%', height, 0, 16)), { gap: 12 });

export const RequirementsSkeleton = placeholder(cards(3, 200));
export const BrokersSkeleton = placeholder(cards(2, 140));
export const PlanSkeleton = placeholder(cards(1, 124));
