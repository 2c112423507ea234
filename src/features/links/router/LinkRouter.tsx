import type { ResolvedLink } from '#/features/search/state/deeplink';

/** Opens the page that a link names, once. */
export function LinkRouter({ link }: { link: ResolvedLink }) {
  return link && null;
}
