import type { ParamsOf, RouteName } from '#/services/names/routes';
import type { AppAction } from '#/state/actions';
import type { World } from '../../../sandbox/world/records';

/** The phone numbers of the local back end's accounts. */
export const PEOPLE = {
  owner: '500000001',
  plain: '500000002',
  broker: '500000004',
  resident: '500000005',
  subUser: '500000006',
  developer: '500000007',
  individualBroker: '500000008',
} as const;

/** What sample parameters can be made from. */
export type Scene = {
  world: World;
  /** The local back end's origin, such as `http://localhost:8080`. */
  address: string;
  language: 'ar' | 'en';
};

/** One way to open a page. */
export type Visit<R extends RouteName = RouteName> = {
  /** Tells several visits of one route apart. */
  name?: string;
  /** Who is signed in; a guest when left out. */
  person?: keyof typeof PEOPLE;
  /** The page that shows instead, for a route that only forwards. */
  forwardsTo?: RouteName;
  /** What the pages before it have told the store. Plain data, like `params`. */
  given?: (scene: Scene) => AppAction;
  /** Plain data only: they are serialized on their way into the browser. */
  params?: ParamsOf<R> | ((scene: Scene) => ParamsOf<R>);
};

export type Visits<Routes extends RouteName = RouteName> = {
  [R in Routes]: Visit<R> | [Visit<R>, ...Visit<R>[]];
};

/** The visits of one feature's pages. */
export type FeatureVisits = Partial<Visits>;
