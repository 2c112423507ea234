import { isAuctionTypeZaruva } from '#/domain/auction/records';
import { openIn, useWidgetBar } from '#/features/filters/widgets/quick/useWidgetBar';
import { WidgetBar } from '#/features/filters/widgets/quick/WidgetBar';
import { useMasters } from '#/features/posting/useMasters';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { selectAuctionFilters } from '../../state/filters';
import { AUCTION_STATUS, FilterZaruva, MASTERS, SELLER_TYPE } from './FilterZaruva';

const CLICKED = {
  [SELLER_TYPE]: events.SELLER_TYPE_CLICKED,
  [AUCTION_STATUS]: events.AUCTION_STATUS_CLICKED,
};

const MOST_NAMES = 2;
/** "Live, Upcoming,..." */
const brief = (names: readonly string[]) =>
  names.slice(0, MOST_NAMES).join(', ') + (names.length > MOST_NAMES ? ',...' : '');

/** The filters above the auctions: who sells, and in which status. */
export function GroupAuctionFilters() {
  const { sellerTypeData, auctionStatusData } = useApp(selectAuctionFilters);
  const masters = useMasters(MASTERS, 'listing');
  const { widgetStatus, onWidgetPress, closeFilter } = useWidgetBar();
  const open = openIn(widgetStatus);

  const press = (position: number) => {
    if (position !== open)
      trackEventName(CLICKED[position as keyof typeof CLICKED], { screen_type: consts.ASRP_PAGE });
    onWidgetPress(position);
  };
  return (
    <WidgetBar
      widgetStatus={widgetStatus}
      onPress={press}
      widgets={[
        {
          position: SELLER_TYPE,
          text: sellerTypeData[0]?.name ?? strings('zaruva.sellerType'),
          isApplied: sellerTypeData.length > 0,
          // The marketplace sells all others itself.
          isDisabled:
            masters.isReady && !masters.lists.auction_seller.some(({ slug }) => isAuctionTypeZaruva(slug)),
        },
        {
          position: AUCTION_STATUS,
          text: brief(auctionStatusData.map(({ name }) => name)) || strings('zaruva.auctionStatus'),
          isApplied: auctionStatusData.length > 0,
        },
      ]}
      panel={
        <FilterZaruva
          which={open === SELLER_TYPE ? SELLER_TYPE : AUCTION_STATUS}
          masters={masters}
          onLeave={closeFilter}
        />
      }
    />
  );
}
