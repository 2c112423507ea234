export const MATCHED_DEALS_LIST = '/gateway/v1/deals/matched';
