import { Activity, useState } from 'react';
import type { ModalProps } from 'react-native';
import { useBackKey, useCloseWhenLeft } from '#/components/pages/back';
import { useIsInFront } from '#/components/pages/useIsInFront';
import { Modal } from '#/platform/Modal';

type OverPageProps = Omit<ModalProps, 'onRequestClose'> & {
  /** Called by Android's back key, the browser's Back and Escape. */
  onClose: () => void;
  /** For a menu and the like, which is not to be there when its page comes back. */
  closesWhenLeft?: boolean;
};

/** A modal that belongs to its page: while another page lies over that, it is out of sight, and comes back with it. */
export function OverPage({ onClose, closesWhenLeft = false, visible = true, ...rest }: OverPageProps) {
  const isInFront = useIsInFront();
  const [hasShown, setHasShown] = useState(isInFront);
  if (isInFront && !hasShown) setHasShown(true);
  useBackKey(visible ? onClose : undefined);
  useCloseWhenLeft(closesWhenLeft ? onClose : undefined);
  // Android would show a modal that begins hidden.
  if (!hasShown) return null;
  return (
    <Activity mode={isInFront ? 'visible' : 'hidden'}>
      <Modal
        statusBarTranslucent
        navigationBarTranslucent
        visible={visible}
        onRequestClose={onClose}
        {...rest}
      />
    </Activity>
  );
}
