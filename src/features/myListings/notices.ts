import { showBanner } from '#/components/notices/Banner';
import { strings } from '#/services/texts';

export const showSuccess = (title: string) =>
  showBanner({ title, kind: 'success', autoHide: true, hideOnPress: true });

/** Shows the server's message, or the general one where it sent none. */
export const showFailure = (error: unknown) =>
  showBanner({
    title: (typeof error === 'string' && error) || strings('app.somethingWentWrong'),
    autoHide: true,
    hideOnPress: true,
  });
