import { screenTable } from '#/services/screens';

export const projectPagesPages = screenTable({});
