/*
 * Names for photos, floor plan, brochure and 360° view in both languages.
 */
import { texts } from '../same';

/**
 * `360View` is quoted because it starts with a digit.
 */
export const gallery = texts({
  en: {
    bigGallery: {
      gallery: 'Photos',
      floorPlan: 'Floor plan',
      brochure: 'Brochure',
      '360View': '360° view',
    },
  },
  ar: {
    bigGallery: {
      gallery: 'الصور',
      floorPlan: 'مخطط الدور',
      brochure: 'الكتيّب',
      '360View': 'جولة 360°',
    },
  },
});
