/*
 * English and Arabic texts for lists of auctions: choosing a city, filtering by seller or status,
 * empty results, and a notice that auctions are coming soon.
 */
import { texts } from '../same';

/**
 * `noAuctionsIn` is a whole sentence with a `{{city}}` marker because the name falls mid-sentence
 * in English and at the end in Arabic. The city is inserted as passed, so it should already be in
 * the active language.
 */
export const auctionLists = texts({
  en: {
    auctionList: {
      searchCity: 'Search for a city',
      allOfSaudi: 'All of Saudi Arabia',
      popularCity: 'Popular cities',
      allCity: 'All cities',
      noProperty: 'No auctions',
      noAuctionsIn: 'No auctions in {{city}} right now',
      statuses: 'Auctions by status',
      showAll: 'Show all auctions',
    },
    zaruva: {
      sellerType: 'Seller',
      auctionStatus: 'Auction status',
    },
    auction: {
      comingSoon: 'Coming soon',
      detailText: 'Live property auctions are on their way. Leave your number to be the first to know.',
      InviteNotification: 'Let me know',
    },
  },
  ar: {
    auctionList: {
      searchCity: 'البحث عن مدينة',
      allOfSaudi: 'كل المملكة العربية السعودية',
      popularCity: 'المدن الأكثر بحثًا',
      allCity: 'كل المدن',
      noProperty: 'لا توجد مزادات',
      noAuctionsIn: 'لا توجد مزادات حاليًا في {{city}}',
      statuses: 'المزادات حسب الحالة',
      showAll: 'عرض كل المزادات',
    },
    zaruva: {
      sellerType: 'البائع',
      auctionStatus: 'حالة المزاد',
    },
    auction: {
      comingSoon: 'قريبًا',
      detailText: 'المزادات العقارية المباشرة في الطريق. يمكن ترك رقم الجوال لتكون أول من يعلم.',
      InviteNotification: 'أبلغني عند الإطلاق',
    },
  },
});
