import { screenTable } from '#/services/screens';

export const auctionPagesPages = screenTable({});
