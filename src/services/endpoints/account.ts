export const CREATE_USER_PROFILE_URL = '/gateway/v1/user/profile';
export const CHANGE_BROKER_PERSONA_URL = '/gateway/v1/user/persona';
/** Takes the reason; the same path as the change of persona, which takes a registration number. */
export const DELETE_ACCOUNT_URL = '/gateway/v1/user/persona';
