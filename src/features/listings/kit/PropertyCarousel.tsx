import { StyleSheet, View } from 'react-native';
import type { ListingView } from '#/domain/listing/listing';
import { device } from '#/platform/device';
import { consts } from '#/services/names/consts';
import type { CardOrigin } from '../place';
import { CardPhotos } from '../widgets/CardPhotos';
import { Heart } from '../widgets/Heart';
import { CustomTag, VirediroTags } from '../widgets/tags';
import { CLASSIC_HEART_EVENTS, classicTags } from './classicFacts';
import { ribbonWidth, SoldOrRentedView } from './SoldOrRentedView';

export type PropertyCarouselProps = {
  view: ListingView;
  place: CardOrigin;
  index?: number;
  width: number;
  /** The search is for homes: its results then need no type tag. */
  isResidential?: boolean;
  /** The card is in the list of seen or of contacted listings. */
  contactStatus?: typeof consts.SEEN | typeof consts.CONTACTED;
  onPress?: () => void;
  /** Called after every tap on the heart. */
  onFavPress?: () => void;
};

const MOST_PHOTOS = 5;

/** The top of the classic card: photos, tags, heart and the sold ribbon. */
export function PropertyCarousel({
  view,
  place,
  index,
  width,
  isResidential = false,
  contactStatus,
  onPress,
  onFavPress,
}: PropertyCarouselProps) {
  const { top, bottom } = classicTags(view, {
    isSRPScreen: place.screen === consts.SRP_LIST_PAGE,
    isResidential,
  });
  const height = Math.round(device.size.height * 0.28);
  const besideRibbon = view.sold ? { start: ribbonWidth() + 20 } : undefined;
  return (
    <View>
      <CardPhotos view={view} width={width} height={height} most={MOST_PHOTOS} onPress={onPress} />
      {view.sold ? <SoldOrRentedView propertyFor={view.info.propertyFor} height={height - 18} /> : null}
      <VirediroTags tags={top} style={besideRibbon} />
      {bottom ? <CustomTag {...bottom} tagStyle={[styles.bottom, besideRibbon]} /> : null}
      <Heart
        view={view}
        place={place}
        index={index}
        eventNames={CLASSIC_HEART_EVENTS[place.screen] ?? null}
        eventParams={contactStatus && { contact_status: contactStatus }}
        onToggle={onFavPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bottom: { position: 'absolute', start: 12, bottom: 8, pointerEvents: 'none' },
});
