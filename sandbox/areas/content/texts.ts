/*
 * Turns a flat table of dotted keys into the nested groups of one language. Every row carries both
 * languages side by side, and textsWithValues picks one of them while it walks the steps of the
 * key, creating groups on the way. The markers and bare words pass through unchanged; nothing here
 * fills in a value.
 */
import type { Ask } from '../../server/route';

type Language = Ask['language'];
/**
 * A value is either a text or a further group, hence unknown and the cast where the walk goes down
 * a level.
 */
type Content = Record<string, unknown>;

/**
 * Texts that need a value, as the service writes them: with a marker in its place, or as a bare word beside which
 * the app writes the number.
 */
const WITH_VALUES: [key: string, en: string, ar: string][] = [
  // Bare words.
  ['newfilter.results', 'results', 'نتائج'],
  ['nrp_lrp.results', 'results', 'نتائج'],
  ['nrp_lrp.resWithin', 'results within', 'نتائج في نطاق'],
  ['postProperty.item.property', 'property', 'عقار'],
  ['search.properties', 'Properties', 'عقارات'],
  ['postProperty.item.propertiesPosted', 'properties posted', 'عقارات معروضة'],
  ['search.allZoneIn', 'All of ', 'كل'],
  ['deals.bedroom', 'Bedroom', 'غرفة نوم'],
  ['deals.bedrooms', 'Bedrooms', 'غرف نوم'],
  ['zaruva.srp_asset', 'property', 'عقار'],
  ['zaruva.srp_assets', 'properties', 'عقارات'],
  ['rentalContract.year', 'year', 'سنة'],
  ['rentalContract.years', 'years', 'سنوات'],
  ['searchText.Beds', 'Beds', 'غرف'],
  ['searchText.Baths', 'Baths', 'دورات مياه'],
  ['searchText.parking', 'Parking', 'مواقف'],
  ['calculator.years', 'years', 'سنوات'],
  ['propertyList.propertyViewing', 'people are viewing this', 'أشخاص يشاهدون هذا العقار'],
  ['postProperty.paymentScreen.sarDeducted', 'SAR will be deducted', 'سيتم خصم AMOUNT ر.س'],
  // Markers.
  ['propertyDetail.viewPropertiesCount', 'Show COUNT homes', 'عرض COUNT عقارات'],
  ['detailCarousal.nearbyKmArea', 'COUNT km', 'COUNT كم'],
  ['compoundUnit.viewUnit', 'Show COUNT unit', 'عرض COUNT وحدة'],
  ['compoundUnit.viewUnits', 'Show COUNT units', 'عرض COUNT وحدات'],
  ['compoundUnit.units', 'Units (COUNT)', 'الوحدات (COUNT)'],
  ['compoundUnit.moreUnits', 'Show COUNT more', 'عرض المزيد (COUNT)'],
  ['newfilter.viewPlot', 'Show COUNT master plan', 'عرض COUNT مخطط'],
  ['newfilter.viewPlots', 'Show COUNT master plans', 'عرض المخططات (COUNT)'],
  ['muhaktatDetails.plots', 'Plots (COUNT)', 'القطع (COUNT)'],
  ['muhaktatDetails.morePlots', 'Show COUNT more', 'عرض المزيد (COUNT)'],
  ['unitReserved.suggestedUnits', 'Available units (COUNT)', 'الوحدات المتاحة (COUNT)'],
  ['muhaktatDetails.suggestedPlots', 'Available plots (COUNT)', 'القطع المتاحة (COUNT)'],
  [
    'srp_map.searchLabelType1',
    'Showing PROPERTY_COUNT of COUNT results',
    'النتائج المعروضة: PROPERTY_COUNT من COUNT',
  ],
  [
    'postProperty.requestCallBackSuccessScreen.sellersSelected',
    'COUNT advertisers selected',
    'المعلنون المحددون: COUNT',
  ],
  ['propertyDetail.detailText1', 'Thank you for telling us about “TITLE”.', 'شكرًا على إبلاغنا عن «TITLE».'],
  ['postProperty.vallidation.errorMaxCount', 'Up to COUNT files', 'الحد الأقصى لعدد الملفات هو COUNT'],
  ['lite.vallidation.errorMaxCount', 'Up to COUNT files', 'الحد الأقصى لعدد الملفات هو COUNT'],
  ['lite.postRequirement.morethan', 'More than 10M', 'أكثر من 10 مليون'],
  ['lite.postRequirement.100SAR', '100 SAR', '100 ر.س'],
  ['lite.postRequirement.brokersMatched', '0 brokers matched', '0 وسطاء مناسبين'],
  ['lite.postRequirement.selectionCount', 'You can select 0 more districts', 'يمكن اختيار 0 أحياء أخرى'],
  ['lite.postRequirement.sharedText', 'Shared 0 days ago', 'أُضيف قبل 0 أيام'],
  ['lite.postRequirement.sharedText1', 'Shared 0 day ago', 'أُضيف قبل 0 يوم'],
  [
    'auctionBid.withdrawDesc',
    'You will no longer be able to bid on property PROPERTY_SEQEUNCE.',
    'لن تكون المزايدة على العقار رقم PROPERTY_SEQEUNCE متاحة لك بعد ذلك.',
  ],
  // Named places, in either spelling.
  ['rentalContract.titleDeed', 'Title deed %{deedNumber}: ', 'الصك %{deedNumber}: '],
  ['zaruva.bids', 'Bids (%{bidNumber})', 'المزايدات (%{bidNumber})'],
  ['propertyInsights.saveDiscount', 'Save {{value}}%', 'خصم {{value}}%'],
];

/** The texts with a value in one language, as the groups that the service delivers. */
export function textsWithValues(language: Language) {
  const groups: Content = {};
  // No key may be the beginning of another: if a.b held a text, a later a.b.c would try to set a
  // property on a string, which throws in a module.
  for (const [key, en, ar] of WITH_VALUES) {
    const steps = key.split('.');
    // The last step names the text and the remaining ones name groups:
    // postProperty.paymentScreen.sarDeducted leaves postProperty and paymentScreen to walk, with
    // sarDeducted as the name.
    const name = steps.pop() ?? '';
    // Each row starts again at the root; otherwise its groups would end up inside those of the row
    // before.
    let group = groups;
    for (const step of steps) {
      // Groups made by earlier rows are kept, so lite.vallidation and lite.postRequirement share
      // one lite. A plain assignment would drop the texts gathered so far.
      group[step] ??= {};
      group = group[step] as Content;
    }
    // A key that occurs twice keeps the text of its later row.
    group[name] = language === 'en' ? en : ar;
  }
  // The object is built anew on each call, so a caller that merges into it doesn't change what the
  // next one gets.
  return groups;
}
