import { screenTable } from '#/services/screens';

export const requirementFormPages = screenTable({});
