import { lowered } from './named';

/** Names of event parameters, and values that stand in them. */
export const params = lowered(
  [
    'SCREEN_TYPE',
    'PREVIOUS_SCREEN',
    'SCREEN_NAME',
    'SECREEN_NAME',
    'CARD_POSITION',
    'PLACEMENT',
    'REDIRECTED_FROM',
    'REDIRECT_FROM',
    'SOURCE',
    'SECTION_NAME',
    'LISTING_TYPE',
    'TAB_NAME',
    'TAB_TYPE',
    'POPUP_TYPE',
    'PROPERTY_ID',
    'UNIT_COMPOUND_ID',
    'DISTRICT_ID',
    'CITY',
    'CITY_ID',
    'SERVICE',
    'PURPOSE',
    'PROPERTY_TYPE',
    'PROPERTY_SIZE',
    'VERIFICATION_STATUS',
    'IS_MONTHLY_FREQ',
    'IS_SIMILAR_NEARBY',
    'ROI_TAG_DISPLAYED',
    'AD_LIC_QR_EXIST',
    'SEACRCH_RESULT_COUNT',
    'NO_OF_UNITS_AVAILABLE',
    'AVAILABLE_TYPE',
    'STATUS',
    'CONTACT_STATUS',
    'LEAD_TYPE',
    'LOGIN_TYPE',
    'SUPPORT_CLICKED',
    'AMENITY_NAME',
    'PRICE',
    'BEDROOM',
    'BATHROOM',
    'FURNISHMENT',
    'VIEW',
    'VIEW_COUNT',
    'FILTER_APPLIED',
    'FILTER_MDP',

    // Values.
    'AUCTION',
    'OTHER_ENQUIRIES',
    'MAP',
    'IN_QUICKFILTERS',
    'FROM_QUICKFILTERS',
    'FROM_FILTERTRAY',
    'PROJECT_RESERVE',
    'POST_PROPERTY_EVENT',
    'YES_NEARBY',
    'YES_SIMILAR',

    // An event: a swipe through the pictures of a deal.
    'IMG_SCROLL',
  ],
  {
    IMG_URL: 'img_URL',
    Whatsapp_Variant_A: 'whatsapp_variant_A',
    Whatsapp_Variant_B: 'whatsapp_variant_B',
    HomeScreen_Variant_A: 'home_screen_variant_A',
    HomeScreen_Variant_B: 'home_screen_variant_B',
  },
);

export type EventParams = Record<string, unknown>;

/** The screen view that an event reports besides itself, if it names its screen. */
export const getScreenNameFromEventParams = ({ screen_name: name }: EventParams) =>
  name ? { screen_class: String(name), screen_name: String(name) } : undefined;

/** An event or screen with what it is about: a sorting, a city, a page. */
export const setFbEventName = (base: string, suffix: string) => `${base}_${suffix}`;
