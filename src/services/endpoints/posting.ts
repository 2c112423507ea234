export const TYPE_MASTER_URL = '/gateway/v1/masters';
export const PROPERTY_TYPES_URL = '/gateway/v1/masters/property-types?type=';
