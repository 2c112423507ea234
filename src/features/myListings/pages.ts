import { screenTable } from '#/services/screens';

export const myListingsPages = screenTable({});
