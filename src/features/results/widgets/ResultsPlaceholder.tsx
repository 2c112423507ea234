import { View } from 'react-native';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col } from '#/components/skeletons/shapes';
import { VirediroPropertyListSkeleton } from '#/features/listings/widgets/resultPlaceholders';
import { isRTL } from '#/services/texts';

/** As high as the title with its count, less the gap above the first card. Arabic lines are higher. */
const Title = placeholder(
  col([bar('55%', 16, 20, 8), bar('33%', 12, 14, 8)], { paddingHorizontal: 16, height: isRTL() ? 69 : 64 }),
);

/** Stands where the results will: their title, and as many cards as a high screen shows. */
export const ResultsPlaceholder = () => (
  <View>
    <Title />
    <VirediroPropertyListSkeleton noOfCards={3} />
  </View>
);
