/*
 * Labels and share messages for single and group auctions, in both languages: title deeds, contact
 * buttons, and the borders of the land by compass side.
 */
import { texts } from '../same';

/**
 * `auctionShareMessage` ends in a colon because the title comes after it, so a new wording must
 * still lead into one. The group `zaruva` is spread over several feature files, `auctionCards` and
 * `groupAuctions` among them, so the group name alone doesn't tell where a key is.
 */
export const auctionPages = texts({
  en: {
    zaruva: {
      lastUpdate: 'Last update',
      auctionGroupId: 'Group auction no.',
      titleDeed: 'Title deed',
      moreDeeds: 'More title deeds',
      managedBy: 'Auction organiser',
      whatsApp: 'WhatsApp',
      callus: 'Call',
      // Before the auction's title, and "in" before its address.
      auctionShareMessage: 'Hello, I would like to know more about this auction:',
      in: 'in',
      auctionGroupShareMessage: 'Hello, I would like to know more about this group auction:',
      landSides: 'Sides and borders',
      north: 'North',
      south: 'South',
      east: 'East',
      west: 'West',
    },
    propertyInfo: { added: 'Added' },
  },
  ar: {
    zaruva: {
      lastUpdate: 'آخر تحديث',
      auctionGroupId: 'رقم المزاد الجماعي',
      titleDeed: 'رقم الصك',
      moreDeeds: 'صكوك أخرى',
      managedBy: 'الجهة المنظمة للمزاد',
      whatsApp: 'واتساب',
      callus: 'اتصال',
      auctionShareMessage: 'مرحبًا، أرغب في معرفة المزيد عن هذا المزاد:',
      in: 'في',
      auctionGroupShareMessage: 'مرحبًا، أرغب في معرفة المزيد عن هذا المزاد الجماعي:',
      landSides: 'الأطوال والحدود',
      north: 'شمالًا',
      south: 'جنوبًا',
      east: 'شرقًا',
      west: 'غربًا',
    },
    propertyInfo: { added: 'أُضيف' },
  },
});
