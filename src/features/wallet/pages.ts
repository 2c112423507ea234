import { screenTable } from '#/services/screens';

export const walletPages = screenTable({});
