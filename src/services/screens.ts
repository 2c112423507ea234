import type { ReactNode } from 'react';
import type { ParamsOf, RouteName, RouteParams } from './names/routes';

/**
 * The props of a route's screen. Callers must pass the required parameters, but a screen can't count on them: a
 * reload in the browser loses them all, and managed content may name any route.
 */
export type ScreenProps<R extends RouteName> = { route?: { name?: R; params?: Partial<ParamsOf<R>> } };

export type Screen<R extends RouteName> = (props: ScreenProps<R>) => ReactNode;

/** Screens by route. Each stands behind a function, so that its module runs only when the route is first opened. */
export type Screens = { [R in RouteName]?: () => Screen<R> };

/** The names of the parameters that a screen reads. */
type ParamsRead<Row> = Row extends () => (props: infer Props) => ReactNode
  ? Props extends { route?: { params?: infer Params } }
    ? keyof NonNullable<Params>
    : never
  : never;

type Checked<Table> = {
  [R in keyof Table]: R extends RouteName & keyof RouteParams
    ? ParamsRead<Table[R]> extends keyof NonNullable<RouteParams[R]>
      ? () => Screen<R>
      : 'The screen reads a parameter that its row in RouteParams lacks.'
    : 'The route has no row in RouteParams.';
};

/** A feature's screens, each checked against its route's row in `RouteParams`. */
export const screenTable = <Table extends Screens>(table: Table & Checked<Table>): Table => table;
