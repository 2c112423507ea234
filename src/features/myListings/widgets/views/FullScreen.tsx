import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { WithBanners } from '#/components/notices/Banner';
import { useCloseOnBack } from '#/components/pages/back';
import { TapShield } from '#/components/pages/TapShield';
import { SheetHead } from '#/components/sheets/Sheet';
import { device } from '#/platform/device';
import { Modal } from '#/platform/Modal';
import { RootView } from '#/platform/RootView';

type Props = { label: string; onClose: () => void; children: ReactNode };

/** A view over the whole screen, shown for as long as it is mounted. */
export function FullScreen({ label, onClose, children }: Props) {
  useCloseOnBack(onClose);
  return (
    <Modal
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      aria-label={label}
      onRequestClose={onClose}
    >
      <RootView>
        <WithBanners>{children}</WithBanners>
        <TapShield />
      </RootView>
    </Modal>
  );
}

export const FullScreenHead = (props: { title: string; onClose: () => void }) => (
  <View style={styles.head}>
    <SheetHead {...props} />
  </View>
);

const styles = StyleSheet.create({ head: { paddingTop: device.insets.top + 4 } });
