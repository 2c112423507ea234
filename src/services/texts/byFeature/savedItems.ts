/*
 * Words the empty saved-items lists in English and Arabic, telling the user what will appear there
 * and where to start looking.
 */
import { texts } from '../same';

/**
 * Both favourite and savedItems also have keys in saved.ts, so the tables must be merged key by
 * key; replacing a whole group would lose the other table's texts.
 */
export const savedItems = texts({
  en: {
    home: { savedproperties: 'Your saved homes' },
    favourite: {
      noFavTitle: 'Nothing saved yet',
      noFavSubTitle: 'Tap the heart on a home to keep it here.',
      exploreProperties: 'Explore homes',
      noMuhakatatFavTitle: 'No saved master plans yet',
      exploreAllMasterplan: 'Explore master plans',
    },
    savedItems: {
      contactedHere: 'Whatever you ask about is kept here.',
      seenHere: 'Whatever you look at is kept here.',
    },
  },
  ar: {
    home: { savedproperties: 'عقاراتك المحفوظة' },
    favourite: {
      noFavTitle: 'لا توجد محفوظات بعد',
      noFavSubTitle: 'لحفظ عقار هنا، يكفي الضغط على القلب.',
      exploreProperties: 'تصفّح العقارات',
      noMuhakatatFavTitle: 'لا توجد مخططات محفوظة بعد',
      exploreAllMasterplan: 'تصفّح المخططات',
    },
    savedItems: {
      contactedHere: 'يظهر هنا كل ما تتواصل بشأنه.',
      seenHere: 'يظهر هنا كل ما تشاهده.',
    },
  },
});
