import { isRTL } from '#/platform/direction';
import { getBaseUrlAuctionDetailsPage } from '#/services/address';
import { currencyArabicFormatter } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { Media } from './gallery';
import { type ListingView, shareLink } from './listing';

type Whose = Omit<Media, 'gallery'>;

/** The price that the listing's page shows first. The gallery shows none for projects and plans. */
const priceOf = ({ isWhole, prices }: ListingView) => (isWhole ? undefined : prices[0]);

/** The two lines of the gallery's title bar. */
export function galleryHeading({ view, auction }: Whose, isBrochure = false) {
  const { info } = view;
  if (!auction) {
    const price = priceOf(view);
    return { title: info.title, price: price && `${price.amount} ${price.unit}` };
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
  const price = priceOf(view);
  // The currency comes first: "SAR 60,000 / year".
  const cost = price ? ` ${price.unit.replace(/ ?(?=\/|$)/, ` ${price.amount} `)}` : '';
  return `${strings('search.shareMsg')} ${title}${cost} \n${link}`;
}
