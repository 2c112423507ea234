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

/** The older toasts that each kind of news closes, because they are out of date. */
const OVERTAKES: { [K in NewsKind]?: readonly NewsKind[] } = {
  success: ['fail', 'unconfirmed', 'newBid', 'outBid'],
  fail: ['success', 'unconfirmed'],
  unconfirmed: ['success', 'fail'],
  newBid: ['success'],
  outBid: ['success'],
};

/** The id of the last toast of each kind. */
const shown = new Map<NewsKind, number>();

type Facts = Parameters<typeof getToastDescriptionText>[1] & {
  /** The server's reason, which replaces the usual text. */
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
 * Shows news of an auction at the top of the screen. Several toasts may stand there together; each closes by itself. Every
 * toast appears in a later task: the page draws the bid first, and the toasts keep their order.
 */
export const notificationToast = (kind: NewsKind, facts: Facts = {}) => void setTimeout(show, 0, kind, facts);
