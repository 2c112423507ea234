import { pictureOf } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { hasPrice, returnPriceView } from '#/domain/listing/prices';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { strings } from '#/services/texts';
import { viewOf } from '../../place';
import { useCard } from '../../useCard';
import { useContact } from '../../useContact';
import { LyingCard } from './LyingCard';

export const MAP_HEART_EVENTS = {
  save: events.SAVED_PROP_CARD_SRP_EVENT,
  unsave: events.UNSAVE_PROP_CARD_SRP_EVENT,
};

/** The home screen's pop-up needs this long to close before a page can open. */
const POPUP_CLOSES = 300;

type Props = {
  item: ListingRecord;
  /** The purpose that is searched; without it, the listing's own. */
  purpose?: string;
  /** In the home screen's pop-up of trending projects. */
  isHomeScreen?: boolean;
  /** The pop-up's page, from 1. */
  currentCardVisible?: number;
  /** The screen that leads and contact events name. */
  screenType?: string;
  onPressCard?: () => void;
  onClosePress?: () => void;
};

/** A featured or premium listing, over the map or in the home screen's pop-up. */
export function SinglePropertyCardFeaturedPlus({
  item,
  purpose,
  isHomeScreen = false,
  currentCardVisible,
  screenType,
  onPressCard,
  onClosePress,
}: Props) {
  const view = viewOf(item);
  const { info, photos } = view;
  const screen = isHomeScreen ? consts.HOME_SCREEN_PAGE : consts.SRP_MAP_PAGE;
  const place = { screen, previous: screen, from: isHomeScreen ? consts.APPLAUNCH_POPUP : undefined };
  const eventParam = {
    [params.IMG_URL]: photos[0] ? pictureOf(view, photos[0], 800) : '',
    [params.CARD_POSITION]: currentCardVisible,
    ...(isHomeScreen && { [params.REDIRECTED_FROM]: place.from, [params.POPUP_TYPE]: consts.PROJECT }),
  };
  const { open, showInterest } = useCard(view, place, 0, {
    told: eventParam,
    opensAfter: isHomeScreen ? POPUP_CLOSES : 0,
    interestFrom: consts.SRP_LIST_PAGE,
  });
  const contact = useContact(view, { ...place, screen: screenType ?? screen });
  const amount = returnPriceView(info, purpose ?? info.propertyFor ?? consts.PROPERTY_BUY);
  return (
    <LyingCard
      view={view}
      look="mapFeatured"
      price={hasPrice(info) ? { amount, unit: strings('app.currency') } : undefined}
      heart={{ place, eventNames: isHomeScreen ? undefined : MAP_HEART_EVENTS, eventParams: eventParam }}
      onPress={{ ...contact, interest: showInterest }}
      onOpen={() => {
        open();
        onPressCard?.();
      }}
      onClose={onClosePress}
    />
  );
}
