import { screenTable } from '#/services/screens';

export const projectsPages = screenTable({});
