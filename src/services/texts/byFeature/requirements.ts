/*
 * Words the list of a user's requirements, the form that adds one, and the confirmation after it
 * is sent, in English and Arabic. Some sentences are split in two so that a link can stand inside
 * them.
 */
import { texts } from '../same';

export const requirements = texts({
  en: {
    MyRequirement: {
      header: 'My requirements',
      subtxt: 'View your requirements',
    },
    MyRequirementDetails: {
      successfullySubmitted: 'Your requirement has been submitted',
      noAgent: 'No agent matches it yet. We will notify you when one does.',
      // The link to the requirements stands between these two; Arabic shows only the first.
      noteText: 'You can follow it in the',
      section: 'section.',
      submitRequirement: 'Submit another requirement',
      termsAndConditions: 'terms and conditions',
    },
    postRequirement: {
      makeRequest: 'Tell us what you need',
      pleaseSelect: 'Add a listing or a requirement',
      selectOpt: 'What would you like to add?',
      pleaseConfirm: 'Please confirm this',
      // The link to the terms stands between these two.
      iAgreeMsg1: 'I agree to the',
      iAgreeMsg2: 'of this service.',
      continue: 'Continue',
      chooseDistrictMap: 'Choose districts on the map',
      manageDistrict: 'Change districts',
      closeRequestMsg: 'Did you find what you were looking for?',
      selectOption: 'Choose a reason',
      goToBtn: 'Go to my requirements',
    },
  },
  ar: {
    MyRequirement: {
      header: 'طلباتي العقارية',
      subtxt: 'عرض طلباتك',
    },
    MyRequirementDetails: {
      successfullySubmitted: 'تم إرسال طلبك',
      noAgent: 'لا يوجد وسيط مناسب بعد، وسنُشعرك فور توفره.',
      noteText: 'يمكن متابعة الطلب من قسم',
      section: 'القسم.',
      submitRequirement: 'إضافة طلب آخر',
      termsAndConditions: 'الشروط والأحكام',
    },
    postRequirement: {
      makeRequest: 'إضافة مواصفات العقار المطلوب',
      pleaseSelect: 'إضافة إعلان أو طلب عقاري',
      selectOpt: 'إضافة جديدة',
      pleaseConfirm: 'يرجى تأكيد الموافقة',
      iAgreeMsg1: 'أوافق على',
      iAgreeMsg2: 'الخاصة بهذه الخدمة.',
      continue: 'متابعة',
      chooseDistrictMap: 'اختيار الأحياء من الخريطة',
      manageDistrict: 'تعديل الأحياء',
      closeRequestMsg: 'هل وجدت العقار المناسب؟',
      selectOption: 'يرجى اختيار السبب',
      goToBtn: 'عرض طلباتي',
    },
  },
});
