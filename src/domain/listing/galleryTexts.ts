import { isRTL } from '#/platform/direction';
import { getBaseUrlAuctionDetailsPage } from '#/services/address';
import { currencyArabicFormatter } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { Media } from './gallery';
import { shareLink } from './listing';
import type { ListingInfo } from './listingRecord';

type Whose = Omit<Media, 'gallery'>;

function priceOf({ propertyFor, conversionPrice, expectedRent, conversionUnit = '' }: ListingInfo) {
  const isRent = propertyFor === consts.PROPERTY_RENT;
  const amount = isRent ? expectedRent : conversionPrice;
  if (!Number(amount)) return undefined;
  const period = isRent ? `/ ${strings('search.rentTypeComplete')}` : '';
  return { amount: currencyArabicFormatter(amount), unit: conversionUnit, period };
}

/** The two lines of the gallery's title bar. */
export function galleryHeading({ view: { info }, auction }: Whose, isBrochure = false) {
  if (!auction) {
    const price = priceOf(info);
    return { title: info.title, price: price && `${price.amount} ${price.unit} ${price.period}`.trim() };
  }
  const { isGroupAuction, isZaRuva, arabicGroupName, englishGroupName, highestBid, bidStartingPrice } =
    auction;
  const groupName = isRTL() ? arabicGroupName : englishGroupName;
  const bid =
    isZaRuva && !isGroupAuction && [highestBid, bidStartingPrice].find(amount => Number(amount) > 0);
  return {
    title: (isBrochure && auction.brochureState && info.title) || (isGroupAuction ? groupName : info.title),
    price: bid ? `${currencyArabicFormatter(bid)} ${strings('app.currency')}` : undefined,
  };
}

/** What the gallery's share button sends. Auctions and plans share their link alone. */
export function galleryShareText({ view, auction }: Whose) {
  if (auction?.isGroupAuction) {
    const language = isRTL() ? consts.AR : consts.EN;
    const id = encodeURIComponent(view.id);
    return `${getBaseUrlAuctionDetailsPage()}/${language}/${consts.AUCTION_GROUP_SHARE}/${id}`;
  }
  const link = shareLink(view);
  const { title = '', city = '' } = view.info;
  if (auction || view.kind === 'plan') return link;
  if (view.kind === 'project') return `${strings('app.projectShareMessage', { title, city })} \n ${link}`;
  const price = priceOf(view.info);
  const words = price ? [title, price.unit, price.amount, price.period] : [title];
  return `${strings('search.shareMsg')} ${words.join(' ')} \n${link}`;
}
