import { screenTable } from '#/services/screens';

export const matchingPages = screenTable({});
