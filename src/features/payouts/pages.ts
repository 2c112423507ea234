import { screenTable } from '#/services/screens';

export const payoutsPages = screenTable({});
