export const GET_SUB_USER_LIST_URL = '/gateway/v1/sub-user/list';
export const ADD_UPDATE_SUBUSER_URL = '/gateway/v1/sub-user/save';
export const INVITE_SUB_USER_URL = '/gateway/v1/sub-user/invite';
/** The sub-user's id follows. */
export const DELETE_SUB_USER_URL = '/gateway/v1/sub-user/delete/';
/** The invitation's id follows each of these. */
export const CANCEL_INVITATION = '/gateway/v1/sub-user/cancel-invitation/';
export const DELETE_INVITATION = '/gateway/v1/sub-user/delete-invitation/';
export const RESEND_INVITATION = '/gateway/v1/sub-user/resend-invitation/';
