export const MY_POSTED_PROPERTIES_LIST = '/gateway/v1/my-properties/list';
export const MY_POSTED_PROPERTIES_LIST_COUNT = '/gateway/v1/my-properties/count';
export const POST_PROPERTY_SUBUSER_LIST = '/gateway/v1/my-properties/sub-users';
export const POST_PROPERTY_ASSIGN_SUBUSER = '/gateway/v1/my-properties/assign';
export const POST_PROPERTY_ACTIVATE_DEACTIVATE = '/gateway/v1/my-properties/activation';
export const MARK_PROPERTY_AS_OCCUPIED = '/gateway/v1/my-properties/occupied';
export const GET_EXPIRED_COUNT = '/gateway/v1/my-properties/expiring';
/** The posting id and "/refresh" follow. */
export const STATUS_LISTING_PROPERTY = '/gateway/v1/my-properties/listing/';
