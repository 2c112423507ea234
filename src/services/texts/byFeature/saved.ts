/*
 * Confirms in English and Arabic that an item was saved or removed, and titles the saved-items
 * page and its sections. The messages come in pairs, one for each direction of the change.
 */
import { texts } from '../same';

/**
 * unitAddToFav and unitRemoveFromFav name no item because they serve both units and plots; naming
 * one would be wrong for the other.
 */
export const saved = texts({
  en: {
    favourite: {
      addToFav: 'Property saved',
      removeFromFav: 'Property removed from saved items',
      ProAddToFav: 'Project saved',
      removeProFromFav: 'Project removed from saved items',
      masterplanToFav: 'Master plan saved',
      masterplanRemoveFav: 'Master plan removed from saved items',
      // A unit or a plot.
      unitAddToFav: 'Added to your saved items',
      unitRemoveFromFav: 'Removed from your saved items',
    },
    savedItems: {
      title: 'Saved Items',
      properties: 'Properties',
      masterPlans: 'Master plans',
    },
  },
  ar: {
    favourite: {
      addToFav: 'تم حفظ العقار',
      removeFromFav: 'تمت إزالة العقار من المحفوظات',
      ProAddToFav: 'تم حفظ المشروع',
      removeProFromFav: 'تمت إزالة المشروع من المحفوظات',
      masterplanToFav: 'تم حفظ المخطط',
      masterplanRemoveFav: 'تمت إزالة المخطط من المحفوظات',
      unitAddToFav: 'تمت الإضافة إلى المحفوظات',
      unitRemoveFromFav: 'تمت الإزالة من المحفوظات',
    },
    savedItems: {
      title: 'المحفوظات',
      properties: 'العقارات',
      masterPlans: 'المخططات',
    },
  },
});
