function derive(names: readonly string[], text: (name: string) => string, fixed: object) {
  const table: Record<string, string> = {};
  for (const name of names) table[name] = text(name);
  return Object.assign(table, fixed);
}

/**
 * A table of names whose texts are the names themselves, with those whose text is fixed elsewhere laid over it:
 * `named(['LOGIN_PAGE_ROUTE'], { HOME_PAGE_ROUTE: 'HomePage' })`.
 */
export const named = <const Free extends string, const Fixed extends Record<string, unknown>>(
  free: readonly Free[],
  fixed: Fixed,
) => derive(free, name => name, fixed) as { [N in Free]: N } & Fixed;

/** The same with texts in lower case, as analytics writes them. */
export const lowered = <const Free extends string, const Fixed extends Record<string, string>>(
  free: readonly Free[],
  fixed: Fixed,
) => derive(free, name => name.toLowerCase(), fixed) as { [N in Free]: Lowercase<N> } & Fixed;
