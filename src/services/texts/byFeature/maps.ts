/*
 * Words the map search and the nearby-places panel in English and Arabic. The result label is a
 * template whose capital markers give way to numbers; the other entries are fixed wording.
 */
import { texts } from '../same';

/**
 * In searchLabelType1, COUNT is also the tail of PROPERTY_COUNT, so the longer marker has to be
 * filled first, or whole words matched. With 20 and 135 the label reads "Showing 20 of 135
 * results"; a plain replacement of COUNT first would give "Showing PROPERTY_135 of COUNT results".
 */
export const maps = texts({
  en: {
    srp_map: {
      searchLabelType1: 'Showing PROPERTY_COUNT of COUNT results',
      noPropertyFilter: 'No results in this area. Move the map or change the filters.',
      zoomInCities: 'Zoom in or choose a city',
      zoomInDistrict: 'Zoom in or choose a district',
    },
    compound: { from: 'From' },
    detailCarousal: { verified: 'Verified' },
    propertyList: { bottomSheetTitle: 'Properties in this area' },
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
    srp_map: {
      searchLabelType1: 'النتائج المعروضة: PROPERTY_COUNT من COUNT',
      noPropertyFilter: 'لا توجد نتائج في هذه المنطقة. حرّك الخريطة أو غيّر التصفية.',
      zoomInCities: 'كبّر الخريطة أو اختر مدينة',
      zoomInDistrict: 'كبّر الخريطة أو اختر حيًّا',
    },
    compound: { from: 'من' },
    detailCarousal: { verified: 'موثّق' },
    propertyList: { bottomSheetTitle: 'العقارات في هذه المنطقة' },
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
