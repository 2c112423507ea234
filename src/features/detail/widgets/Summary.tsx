import type { BlockProps } from '#/features/listings/openListing';
import { CardPhotos } from '#/features/listings/widgets/CardPhotos';
import { useWindowWidth } from '#/platform/windowSize';
import { getPropertyDetailCarousalHeight } from '#/services/operators';

export function CardMedia({ listing }: BlockProps) {
  const width = useWindowWidth();
  return <CardPhotos view={listing.view} width={width} height={getPropertyDetailCarousalHeight()} />;
}
