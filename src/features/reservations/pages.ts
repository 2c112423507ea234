import { screenTable } from '#/services/screens';

export const reservationsPages = screenTable({});
