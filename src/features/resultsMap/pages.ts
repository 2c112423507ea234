import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { MapSearchPage } from './screens/MapSearchPage';

export const resultsMapPages = screenTable({ [routes.SEARCH_MAPVIEW_ROUTE]: () => MapSearchPage });
