import { screenTable } from '#/services/screens';

export const groupAuctionsPages = screenTable({});
