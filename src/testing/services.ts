import { kitServices } from '#/features/session/kitServices';
import type { KitServices } from '#/state/request';

/** For the stores of tests: the real client, and a general error text that is the same in every language. */
export const testServices: KitServices = { ...kitServices, generalError: () => 'general' };
