export const SAVE_FAV_URL = '/gateway/v1/user-activity/save';
export const UN_SAVE_FAV_URL = '/gateway/v1/user-activity/remove';
export const SAVE_ALL_SERVER_FAV_URL = '/gateway/v1/user-activity/list';
export const SAVE_LEAD_CONTACTED = '/gateway/v1/user-activity/lead';
