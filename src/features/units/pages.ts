import { screenTable } from '#/services/screens';

export const unitsPages = screenTable({});
