import { screenTable } from '#/services/screens';

export const plotsMapPages = screenTable({});
