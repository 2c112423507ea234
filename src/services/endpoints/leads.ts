export const URL_WHATSAPP_CONNECT = '/gateway/v1/leads/whatsapp-connect';
export const PROPERTY_SCHEDULE_URL = '/gateway/v1/leads/viewing';
export const SIMILLAR_SUCCESS_PROPERTIES_API = '/gateway/v1/leads/similar-sellers';
