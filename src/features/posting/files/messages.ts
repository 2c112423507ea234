import { ask } from '#/platform/phone';
import { strings } from '#/services/texts';

export const confirmDelete = (isPdf: boolean, onDelete: () => void) =>
  ask(
    strings(isPdf ? 'postProperty.form.deleteFile' : 'postProperty.form.deleteImage'),
    strings('subUser.alert_message'),
    [
      { text: strings('app.cancel'), style: 'cancel' },
      { text: strings('subUser.delete'), style: 'destructive', onPress: onDelete },
    ],
  );
