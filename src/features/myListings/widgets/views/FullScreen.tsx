import type { ReactNode } from 'react';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { WithBanners } from '#/components/notices/Banner';
import { TapShield } from '#/components/pages/TapShield';
import { OverPage } from '#/components/sheets/OverPage';
import { RootView } from '#/platform/RootView';

type Props = {
  label: string;
  onClose: () => void;
  /** For what is only read: a link to the listings beneath would seem to do nothing. */
  closesWhenLeft?: boolean;
  children: ReactNode;
};

/** A view over the whole screen, shown for as long as it is mounted. */
export function FullScreen({ label, onClose, closesWhenLeft, children }: Props) {
  return (
    <OverPage animationType="fade" aria-label={label} closesWhenLeft={closesWhenLeft} onClose={onClose}>
      <RootView>
        <WithBanners>{children}</WithBanners>
        <TapShield />
      </RootView>
    </OverPage>
  );
}

export const FullScreenHead = ({ title, onClose }: { title: string; onClose: () => void }) => (
  <HeaderRow title={title} end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={onClose} />} />
);
