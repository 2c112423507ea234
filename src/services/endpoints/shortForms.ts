export const ADD_AN_AUCTION = '/gateway/v1/short-forms/auctions';
export const ADD_PROJECT_LITE = '/gateway/v1/short-forms/projects';
export const ADD_MUHAKATAT_LITE = '/gateway/v1/short-forms/master-plans';
