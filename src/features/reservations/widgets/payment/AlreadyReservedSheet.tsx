import type { Ref } from 'react';
import { files } from '#/components/assets/files';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { strings } from '#/services/texts';

type Props = { ref: Ref<SheetHandle>; busy: boolean; onReserve: () => void };

/** Shown when the time to pay has run out. */
export const AlreadyReservedSheet = ({ ref, busy, onReserve }: Props) => (
  <Sheet ref={ref} label={strings('masterplanWallet.timesUp')} closesOnShade={false}>
    <OutcomePage
      frame="sheet"
      tone="waiting"
      picture={files.late}
      title={strings('masterplanWallet.timesUp')}
      lines={[strings('masterplanWallet.timeUpMsg')]}
      buttons={[{ text: strings('masterplanWallet.reserveNow'), busy, onPress: onReserve }]}
    />
  </Sheet>
);
