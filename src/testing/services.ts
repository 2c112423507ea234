import { kitServices } from '#/features/session/kitServices';
import type { KitServices } from '#/state/request';

/** For the stores of tests: the real client, one error text for all languages, and caught errors in the console. */
export const testServices: KitServices = {
  ...kitServices,
  generalError: () => 'general',
  report: error => console.error(error),
};
