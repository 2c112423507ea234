import { screenTable } from '#/services/screens';

export const paymentsPages = screenTable({});
