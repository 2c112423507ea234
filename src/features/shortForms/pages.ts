import { screenTable } from '#/services/screens';

export const shortFormsPages = screenTable({});
