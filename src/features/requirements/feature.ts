import { auctionLiteSaga, postLiteReducer } from './matchNotice';

export const requirements = { slices: { postLiteReducer }, watchers: [auctionLiteSaga] };
