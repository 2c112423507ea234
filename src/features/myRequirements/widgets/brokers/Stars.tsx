import { StyleSheet, View } from 'react-native';
import { RatingFilledStar, RatingStar } from '#/components/assets/drawings';
import { Touch } from '#/components/buttons/Touch';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

type StarsProps = { filled: number; size: number; onTap: (count: number) => void };

export const Stars = ({ filled, size, onTap }: StarsProps) => (
  <View
    testID={testIds.STARS}
    role="radiogroup"
    aria-label={strings('lite.postRequirement.rate_broker')}
    style={styles.stars}
  >
    {[1, 2, 3, 4, 5].map(count => {
      const Star = count <= filled ? RatingFilledStar : RatingStar;
      return (
        // Enlarged touch targets would overlap their neighbours.
        <Touch
          key={count}
          isLarge
          role="radio"
          aria-checked={count === filled}
          aria-label={strings('MyRequirementDetails.stars', { count })}
          onPress={() => onTap(count)}
          style={{ padding: size / 4 }}
        >
          <Star width={size} height={size} />
        </Touch>
      );
    })}
  </View>
);

const styles = StyleSheet.create({ stars: { flexDirection: 'row' } });
