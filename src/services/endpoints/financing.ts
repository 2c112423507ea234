export const GET_PRE_APPROVED_LOAN_URL = '/gateway/v1/financing/partners';
