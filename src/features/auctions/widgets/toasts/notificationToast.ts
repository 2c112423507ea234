import { ICONOGRAPHY } from '#/components/assets/iconography';
import { showBanner } from '#/components/notices/Banner';
import { getToastDescriptionText, getToastTitleText, type NewsKind } from '#/domain/auction/news';

const LOOKS = {
  success: { kind: 'success', icon: ICONOGRAPHY.CHECK_CIRCLE },
  fail: { kind: 'problem', icon: ICONOGRAPHY.ERROR },
  newBid: { kind: 'news', icon: ICONOGRAPHY.AUCTION_FILLED },
  outBid: { kind: 'problem', icon: ICONOGRAPHY.WARNING },
  extended: { kind: 'warning', icon: ICONOGRAPHY.TIMER_FLASH },
} as const;

type Facts = Parameters<typeof getToastDescriptionText>[1] & {
  /** In place of the usual text: the server's reason. */
  text?: string;
};

/** News of an auction at the top of the screen. Several may stand there together; each leaves by itself. */
export const notificationToast = (kind: NewsKind, { text, ...facts }: Facts = {}) =>
  showBanner({
    ...LOOKS[kind],
    title: getToastTitleText(kind),
    text: text || getToastDescriptionText(kind, facts),
    joins: true,
    autoHide: 4000,
    closeIcon: true,
  });
