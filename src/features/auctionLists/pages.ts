import { screenTable } from '#/services/screens';

export const auctionListsPages = screenTable({});
