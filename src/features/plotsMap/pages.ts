import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { MapPlots } from './screens/MapPlots';

export const plotsMapPages = screenTable({ [routes.MAP_PLOTS]: () => MapPlots });
