import type { RefObject } from 'react';
import { openAppSettings } from '#/services/position';
import { strings } from '#/services/texts';
import { AskSheet } from './AskSheet';
import type { SheetHandle } from './Sheet';

/** Why the phone's place cannot be read, and the way to the settings that change it. */
export function PreciseLocationPopup({ ref }: { ref: RefObject<SheetHandle | null> }) {
  const enable = () => {
    ref.current?.close();
    openAppSettings();
  };
  return (
    <AskSheet
      ref={ref}
      title={strings('search.enablePreciseLocation')}
      text={strings('search.weDoNotHavePermission')}
      buttons={[{ text: strings('search.enableLocation'), onPress: enable }]}
    />
  );
}
