import { View } from 'react-native';
import { Text } from '#/components/words/Text';
import type { BlockProps } from '#/features/listings/openListing';
import { CardPhotos } from '#/features/listings/widgets/CardPhotos';
import { PriceLines } from '#/features/listings/widgets/PriceLines';
import { useWindowWidth } from '#/platform/windowSize';
import { getPropertyDetailCarousalHeight } from '#/services/operators';

export function CardMedia({ listing }: BlockProps) {
  const width = useWindowWidth();
  return <CardPhotos view={listing.view} width={width} height={getPropertyDetailCarousalHeight()} />;
}

export const Summary = ({ listing }: BlockProps) => (
  <View style={{ gap: 8, padding: 16 }}>
    <PriceLines prices={listing.view.prices} most={2} />
    <Text role="heading">{listing.view.info.title}</Text>
  </View>
);
