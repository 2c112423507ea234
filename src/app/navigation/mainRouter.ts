import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import { routes } from '#/services/names/routes';
import { type Page, placeOf, reachOf } from '#/services/stack';
import { TABS } from './nested';
import { isForm, isSameListing, isSameRecord, subjectFor, takesMore } from './pages';

type Params = { screen?: string; params?: object; param?: object };
type Asked = {
  type: string;
  source?: string;
  payload?: { name: string; params?: Params; merge?: boolean };
};

const AS_IT_IS = ['SET_PARAMS', 'REPLACE_PARAMS'];
/** These concern the very page that sends them; others go on above whatever the person has opened from it. */
const OF_THE_SENDER = ['GO_BACK', 'POP', 'POP_TO', 'REPLACE'];
/** Only these return to an open page. */
const RETURNS = ['NAVIGATE', 'POP_TO'];
/** Everything leads back to these, and closes what lies above them. */
const HOMES: readonly string[] = [routes.BOTTOMBAR_HOME_PAGE_ROUTE, routes.HOME_PAGE_ROUTE];

/**
 * How many of these pages stay open on any way home: up to the last one on which somebody fills something in and which a
 * link covers, or is about to. Further tabs lie over them then.
 */
function countKept(pages: readonly Page[], sender?: Page) {
  const form = pages.findLastIndex(({ name, trail }) => isForm(name) && (!sender || trail !== sender.trail));
  return form < 0 ? 0 : reachOf(pages, form);
}

/** Whether an open page is the one that is asked for: the sender's own, about the same record. */
function isMeant({ type, payload }: Asked, page: Page, sender: Page | undefined, isInFront: boolean) {
  if (!payload || !RETURNS.includes(type) || page.name !== payload.name) return false;
  if (HOMES.includes(page.name)) return true;
  if (payload.params && !isSameRecord(page.name, page.params, payload.params, payload.merge)) return false;
  // A link lays its page on top, unless just that is there.
  if (!sender) return isInFront;
  if (page.trail !== sender.trail) return false;
  return type === 'POP_TO' || page.subject === undefined || page.subject === sender.subject;
}

/** What a page is told of its record stands a level deeper on some, and adds to what it knows there too. */
function withKnown(params: Params, { params: known, param }: Params = {}) {
  return {
    ...params,
    ...(known && params.params && { params: { ...known, ...params.params } }),
    ...(param && params.param && { param: { ...param, ...params.param } }),
  };
}

/** What a stack without covered pages is to do; `open` is the page that is asked for. */
function stepOf({ type, payload }: Asked, open?: Page) {
  if (type === 'POP_TO') return open ? { type, payload } : { type: 'REPLACE', payload };
  if (type !== 'NAVIGATE') return { type, payload };
  if (!open || !payload) return { type: 'PUSH', payload };
  const { name, params, merge = !params || (takesMore(name) && params.screen === undefined) } = payload;
  return {
    type,
    payload: { ...payload, params: merge && params ? withKnown(params, open.params) : params, merge },
  };
}

/** A tab is reached through the page that holds them all. */
function withTab(asked: Asked, names: readonly string[]): Asked {
  const { type, payload } = asked;
  if (type !== 'NAVIGATE' || !payload || !TABS.has(payload.name) || names.includes(payload.name))
    return asked;
  const { name: screen, params } = payload;
  return { ...asked, payload: { name: routes.BOTTOMBAR_HOME_PAGE_ROUTE, params: { screen, params } } };
}

/**
 * For `UNSTABLE_router` of the main stack. A link may open its page over any other, so every page acts where it lies:
 * `goBack`, `pop`, `popTo` and `replace` concern the page that sends them, and what a covered page opens lies beneath the
 * link's. `navigate` returns to an open page only if that is the sender's own and shows the same record.
 */
export const mainRouter = <S extends NavigationState, A extends NavigationAction>(
  router: Router<S, A>,
): Partial<Router<S, A>> => ({
  getRehydratedState(state, options) {
    const next = router.getRehydratedState(state, options);
    // After a reload in the browser the address names the pages, and nothing else is known of them.
    const pages = (next.routes as Page[]).map(page => ({ subject: subjectFor(page), ...page }));
    return { ...next, routes: pages } as unknown as S;
  },

  getStateForAction(state, action, options) {
    if (AS_IT_IS.includes(action.type)) return router.getStateForAction(state, action, options);
    const asked = withTab(action as Asked, state.routeNames);
    const pages = state.routes as Page[];
    const at = placeOf(pages, asked.source);
    const sender = pages[at];
    const reach = sender && OF_THE_SENDER.includes(asked.type) ? at + 1 : reachOf(pages, at);
    const { name = '' } = asked.payload ?? {};
    const kept = HOMES.includes(name) ? countKept(pages.slice(0, reach), sender) : 0;
    const open = pages.findLastIndex(
      (page, index) => index >= kept && index < reach && isMeant(asked, page, sender, index === reach - 1),
    );

    const end = name === routes.BOTTOMBAR_HOME_PAGE_ROUTE ? kept || reach : reach;
    const below = pages.slice(0, open < 0 ? end : open + 1);
    const within = { ...state, index: below.length - 1, routes: below };
    const next = router.getStateForAction(within, stepOf(asked, pages[open]) as A, options);
    if (!next) return next;
    // It comes up as it was left.
    const again =
      open < 0 ? pages.slice(0, reach).find(page => isSameListing(page, asked.payload)) : undefined;
    const mark = (page: Page) => {
      if (!page.key || pages.some(({ key }) => key === page.key)) return page;
      const opened = again ?? page;
      return {
        ...opened,
        trail: sender ? sender.trail : opened.key,
        subject: subjectFor(opened, sender ? sender.subject : opened.key),
      };
    };
    const all = [...(next.routes as Page[]), ...pages.slice(reach)];
    const after = all.filter(page => page !== again).map(mark);
    return { ...next, index: after.length - 1, routes: after } as typeof next;
  },

  /** A page that works on while a link's page covers it doesn't come to the front. */
  getStateForRouteFocus(state, key) {
    const pages = state.routes as Page[];
    const at = placeOf(pages, key);
    return reachOf(pages, at) < pages.length ? state : router.getStateForRouteFocus(state, key);
  },
});
