import { screenTable } from '#/services/screens';

export const requirementsPages = screenTable({});
