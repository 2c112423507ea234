import { screenTable } from '#/services/screens';

export const developmentsPages = screenTable({});
