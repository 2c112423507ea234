import { screenTable } from '#/services/screens';
import { locationPages } from './location/pages';

export const requirementFormPages = screenTable({
  ...locationPages,
});
