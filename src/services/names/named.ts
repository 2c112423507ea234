/**
 * A table of names whose texts are the names themselves, with those whose text is fixed elsewhere laid over it:
 * `named(['LOGIN_PAGE_ROUTE'], { HOME_PAGE_ROUTE: 'HomePage' })`.
 */
export const named = <const Free extends string, const Fixed extends Record<string, unknown>>(
  free: readonly Free[],
  fixed: Fixed,
) => ({ ...Object.fromEntries(free.map(name => [name, name])), ...fixed }) as { [N in Free]: N } & Fixed;
