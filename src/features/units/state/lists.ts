import type { PlotItem } from '#/domain/development/records';
import type { ChildFilter } from '#/domain/units/childFilter';
import { listBody, queryOf } from '#/domain/units/childFilter';
import type { AnswerOf, AppAction, AppActions } from '#/state/actions';
import type { ApiResponse } from '#/state/api';
import { OK, request } from '#/state/request';

export type ListBody = { status?: unknown; data?: { properties?: PlotItem[]; count?: number } };
export type ListRequest = { data: { param: ChildFilter } };
/** The response with the filter that it answers. */
export type ListSuccess = ListBody & { param: ChildFilter };
export type ListError = { error: unknown } | undefined;

/** Which filter a list's rows answer, and which it was asked for last. */
export type ListOwner = { held?: string; asked?: string; hasFailed?: boolean; hasEnded?: boolean };

/** The names of one list's fields in its slice. */
export type ListNames = Record<'rows' | 'count' | 'loading' | 'owner', string>;
export type ListFields<N extends ListNames> = Record<N['rows'], PlotItem[]> &
  Partial<Record<N['count'], number> & Record<N['loading'], boolean> & Record<N['owner'], ListOwner>>;

/** A list's fields under neutral names. */
export function readList(state: object, names: ListNames) {
  const fields = state as Record<string, unknown>;
  return {
    rows: fields[names.rows] as PlotItem[],
    count: (fields[names.count] ?? 0) as number,
    busy: Boolean(fields[names.loading]),
    ...(fields[names.owner] as ListOwner | undefined),
  };
}

/** The reducer cases of a list. Page 0 replaces the rows; a later page is merged by id, so no row stands twice. */
export function listCases<const N extends ListNames>(names: N) {
  type Changes = Partial<ListFields<N>>;
  const ownerOf = (state: object) => (state as Record<string, ListOwner | undefined>)[names.owner];
  return {
    ask: ({ data: { param } }: ListRequest, state: object) =>
      ({
        [names.loading]: true,
        [names.owner]: { ...ownerOf(state), asked: queryOf(param), hasFailed: false },
      }) as Changes,
    take({ data, param }: ListSuccess, state: object) {
      const held = param.page ? readList(state, names) : undefined;
      const before = held?.rows ?? [];
      const merged = new Map([...before, ...(data?.properties ?? [])].map(row => [String(row.id), row]));
      const rows = [...merged.values()];
      const count = data?.count ?? held?.count ?? rows.length;
      const hasEnded = rows.length >= count || rows.length === before.length;
      return {
        [names.loading]: false,
        [names.rows]: rows,
        [names.count]: count,
        [names.owner]: { ...ownerOf(state), held: queryOf(param), hasEnded },
      } as Changes;
    },
    fail: (_: ListError, state: object) =>
      ({
        [names.loading]: false,
        [names.owner]: { ...ownerOf(state), hasFailed: true },
      }) as Changes,
  };
}

type TypeWith<Payload> = {
  [T in keyof AppActions]: AppActions[T] extends Payload ? T : never;
}[keyof AppActions];
export type ListRequestType = TypeWith<ListRequest>;

export const isAccepted = ({ status, data }: ApiResponse<{ status?: unknown }>) =>
  data?.status === true || (status === OK && data?.status !== false);

/** The handler of a list's request, or with `isCount` of its count alone. */
export const listHandler = <T extends ListRequestType>(
  url: string,
  [on, success, error]: [T, TypeWith<ListSuccess>, (TypeWith<ListError> & `${string}_ERROR`)?],
  isCount = false,
) => {
  const paramOf = (action: unknown) => (action as { payload: ListRequest }).payload.data.param;
  return request<T, ListBody & AnswerOf<T>>({
    on,
    headers: 'plain',
    send: (api, action) => api.ask(url, listBody(paramOf(action), !isCount)),
    accept: isAccepted,
    list: isCount ? undefined : 'properties',
    about: action => queryOf(paramOf(action)),
    perSubject: true,
    success: (body, action) => ({ type: success, payload: { ...body, param: paramOf(action) } }) as AppAction,
    error: error as never,
  });
};
