import { showBanner } from '#/components/notices/Banner';
import { ask } from '#/platform/phone';
import { DEFAULT_ERROR_STRING } from '#/services/network';
import { strings } from '#/services/texts';

/** Shows a failure's message, or the general one when it has none. */
export const showFailure = (message: unknown) =>
  void showBanner({
    title: (typeof message === 'string' && message) || DEFAULT_ERROR_STRING,
    autoHide: true,
  });

export const confirmDelete = (isPdf: boolean, onDelete: () => void) =>
  ask(
    strings(isPdf ? 'postProperty.form.deleteFile' : 'postProperty.form.deleteImage'),
    strings('subUser.alert_message'),
    [
      { text: strings('app.cancel'), style: 'cancel' },
      { text: strings('subUser.delete'), style: 'destructive', onPress: onDelete },
    ],
  );
