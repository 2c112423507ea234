/*
 * Labels the project search form and its filters in English and Arabic.
 */
import { texts } from '../same';

/**
 * The word for bedrooms is kept under both postProperty.form and newfilter; change the two
 * together, or the labels will differ.
 */
export const projectsTab = texts({
  en: {
    postProperty: { form: { SearchCity: 'Search for a city', bedroom: 'Bedrooms' } },
    search: { filters: 'Filters' },
    newfilter: { bedroom: 'Bedrooms', priceWithSAR: 'Price (SAR)' },
    filter: { purposeType: 'Purpose', applyBtn: 'Apply' },
  },
  ar: {
    postProperty: { form: { SearchCity: 'البحث عن مدينة', bedroom: 'غرف النوم' } },
    search: { filters: 'التصفية' },
    newfilter: { bedroom: 'غرف النوم', priceWithSAR: 'السعر (ر.س)' },
    filter: { purposeType: 'الغرض', applyBtn: 'تطبيق' },
  },
});
