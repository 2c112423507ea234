import { screenTable } from '#/services/screens';

export const auctionHelpPages = screenTable({});
