import { screenTable } from '#/services/screens';

export const myRequirementsPages = screenTable({});
