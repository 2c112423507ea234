import { texts } from '../same';

export const maps = texts({
  en: {
    surrounding: {
      locationAndNearby: 'Location and nearby places',
      shopping: 'Shops',
      restaurants: 'Restaurants',
      mosques: 'Mosques',
      hospitals: 'Hospitals',
      schools: 'Schools',
    },
  },
  ar: {
    surrounding: {
      locationAndNearby: 'الموقع والأماكن القريبة',
      shopping: 'أسواق',
      restaurants: 'مطاعم',
      mosques: 'مساجد',
      hospitals: 'مستشفيات',
      schools: 'مدارس',
    },
  },
});
