/*
 * Words the choice of city and districts for a requirement, and the questions on employment and
 * income that go with a financing offer, in English and Arabic.
 */
import { texts } from '../same';

/**
 * emp_mode and emp_modeRent share one Arabic text but differ in English, so neither key can
 * replace the other. The lite.postRequirement group continues in matching.ts, and postRequirement
 * in requirements.ts.
 */
export const requirementPlaces = texts({
  en: {
    postRequirement: { recentlySearched: 'Recently searched' },
    postProperty: { form: { Popular_Cities: 'Popular cities', AllCities: 'All cities' } },
    lite: {
      postRequirement: {
        cityAndDistricts: 'City and districts',
        addDistrict: 'Add a district',
        addMore: 'Add more',
        zoomInText: 'Zoom in to see the districts’ names',
        financeOffer: 'I’d like a financing offer',
        emp_mode: 'Employment',
        emp_modeRent: 'Where do you work?',
        monthlySalary: 'Monthly salary',
        monthlySalaryRent: 'Monthly income',
      },
    },
  },
  ar: {
    postRequirement: { recentlySearched: 'آخر عمليات البحث' },
    postProperty: { form: { Popular_Cities: 'المدن الرئيسية', AllCities: 'كل المدن' } },
    lite: {
      postRequirement: {
        cityAndDistricts: 'المدينة والأحياء',
        addDistrict: 'إضافة حي',
        addMore: 'إضافة المزيد',
        zoomInText: 'لعرض أسماء الأحياء، يرجى تكبير الخريطة',
        financeOffer: 'أرغب في عرض تمويل',
        emp_mode: 'قطاع العمل',
        emp_modeRent: 'قطاع العمل',
        monthlySalary: 'الراتب الشهري',
        monthlySalaryRent: 'الدخل الشهري',
      },
    },
  },
});
