import { ICONOGRAPHY } from '#/components/assets/iconography';
import { hideBanner, showBanner } from '#/components/notices/Banner';
import { getToastDescriptionText, getToastTitleText, type NewsKind } from '#/domain/auction/news';

const LOOKS = {
  success: { kind: 'success', icon: ICONOGRAPHY.CHECK_CIRCLE },
  fail: { kind: 'problem', icon: ICONOGRAPHY.ERROR },
  unconfirmed: { kind: 'warning', icon: ICONOGRAPHY.WARNING },
  newBid: { kind: 'news', icon: ICONOGRAPHY.AUCTION_FILLED },
  outBid: { kind: 'problem', icon: ICONOGRAPHY.WARNING },
  extended: { kind: 'warning', icon: ICONOGRAPHY.TIMER_FLASH },
} as const;

/** What a piece of news makes out of date. */
const OVERTAKES: { [K in NewsKind]?: readonly NewsKind[] } = {
  success: ['fail', 'unconfirmed', 'newBid', 'outBid'],
  fail: ['success', 'unconfirmed'],
  unconfirmed: ['success', 'fail'],
  newBid: ['success'],
  outBid: ['success'],
};

/** The card that showed each kind last. */
const shown = new Map<NewsKind, number>();

type Facts = Parameters<typeof getToastDescriptionText>[1] & {
  /** In place of the usual text: the server's reason. */
  text?: string;
};

function show(kind: NewsKind, { text, ...facts }: Facts) {
  for (const old of OVERTAKES[kind] ?? []) hideBanner(shown.get(old) ?? 0);
  const id = showBanner({
    ...LOOKS[kind],
    title: getToastTitleText(kind),
    text: text || getToastDescriptionText(kind, facts),
    joins: true,
    autoHide: 4000,
    closeIcon: true,
  });
  shown.set(kind, id);
}

/**
 * News of an auction at the top of the screen. Several may stand there together; each leaves by itself. It comes in a task
 * of its own: the bid itself shows first. That holds for all news alike, so that it keeps its order.
 */
export const notificationToast = (kind: NewsKind, facts: Facts = {}) => void setTimeout(show, 0, kind, facts);
