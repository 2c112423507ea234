import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { ProjectSearchPage } from './screens/ProjectSearchPage';

export const projectsPages = screenTable({ [routes.PROJECT_PAGE_ROUTE]: () => ProjectSearchPage });
