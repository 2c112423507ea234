import type { ViewStyle } from 'react-native';
import { placeholder } from '#/components/skeletons/Skeleton';
import {
  bar,
  col,
  fieldLine,
  rowCard,
  shimmer,
  threeFacts,
  times,
  titles,
  twoButtons,
  W,
  withLogo,
} from '#/components/skeletons/shapes';

const propertyCard = (above = 0) =>
  withLogo(
    shimmer([bar('100%', 190, above), ...titles, threeFacts, twoButtons], { paddingHorizontal: 0.08 * W }),
    above + 95,
  );
export const propertyList = col(times(5, propertyCard(28)));
export const PropertyCardSkeleton = placeholder(propertyCard());
export const PropertyListSkeleton = placeholder(propertyList);

export const SingleFeildSkeleton = placeholder(({ parentStyle }: { parentStyle?: ViewStyle }) =>
  shimmer([fieldLine], { alignItems: 'center', ...parentStyle }),
);

const subtitleAndTag = [bar(0.4 * W, 12, 10), bar(0.2 * W, 12, 10)];
export const SinglePropSkeleton = placeholder(
  rowCard(W - 16, 180, { width: 117 }, [bar(0.58 * W, 20, 8), ...times(3, subtitleAndTag).flat()]),
);
