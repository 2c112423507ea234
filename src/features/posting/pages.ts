import { screenTable } from '#/services/screens';

export const postingPages = screenTable({});
