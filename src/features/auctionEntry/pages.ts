import { screenTable } from '#/services/screens';

export const auctionEntryPages = screenTable({});
