export const APP_CONFIG_URL = '/gateway/v1/app-config';
export const RESOLVE_DEEPLINK_URL = '/gateway/v1/deeplink/resolve?url=';
