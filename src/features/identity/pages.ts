import { screenTable } from '#/services/screens';

export const identityPages = screenTable({});
