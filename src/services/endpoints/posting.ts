export const TYPE_MASTER_URL = '/gateway/v1/masters';
export const PROPERTY_TYPES_URL = '/gateway/v1/masters/property-types?type=';
export const PP_CITY_LIST_URL = '/gateway/v1/post-property/cities';
export const PP_DISTRICT_LIST_URL = '/gateway/v1/post-property/districts';
export const PP_STEPS_URL = '/gateway/v1/post-property/steps';
export const PP_ASSIGNEE_URL = '/gateway/v1/post-property/assignee';
/** The listing's id follows. */
export const GET_AUTO_DESCRIPTION = '/gateway/v1/post-property/auto-description/';

// The sections of a listing: GET with "?id=" reads one, PUT saves it, and POST of the basics creates a draft.
export const PP_BASIC_URL = '/gateway/v1/post-property/basic-details';
export const PP_LOCATION_URL = '/gateway/v1/post-property/location';
export const PP_DETAILS_URL = '/gateway/v1/post-property/details';
export const PP_FEATURES_URL = '/gateway/v1/post-property/features';
export const PP_MEDIA_URL = '/gateway/v1/post-property/media';
export const PP_AMENITIES_URL = '/gateway/v1/post-property/amenities';
export const PP_VERIFICATION_URL = '/gateway/v1/post-property/verification';

/** A path of the video host's lookup service; the video's id replaces "videoId". */
export const YOUTUBE_URL = '/oembed?format=json&url=https%3A%2F%2Fyoutu.be%2FvideoId';
