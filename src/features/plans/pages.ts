import { screenTable } from '#/services/screens';

export const plansPages = screenTable({});
