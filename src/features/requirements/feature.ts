import { auctionLiteSaga, postLiteReducer } from './state/matchNotice';

export const requirements = { slices: { postLiteReducer }, watchers: [auctionLiteSaga] };
