import { screenTable } from '#/services/screens';

export const subUsersPages = screenTable({});
