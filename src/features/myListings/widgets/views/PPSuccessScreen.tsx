import type { ReactElement } from 'react';
import type { PressProps } from '#/components/buttons/Press';
import { OutcomePage } from '#/components/pages/OutcomePage';

type Props = {
  look?: 'success' | 'failure';
  heading: string;
  message?: string;
  /** A payment's details and the button below them. */
  receipt?: { details: ReactElement; button: PressProps };
  onClose: () => void;
};

/** The result of an action or a payment on a listing. Without a receipt it closes after five seconds. */
export const PPSuccessScreen = ({ look = 'success', heading, message, receipt, onClose }: Props) => (
  <OutcomePage
    tone={look}
    title={heading}
    lines={[message, receipt?.details]}
    buttons={receipt && [receipt.button]}
    closesIn={receipt ? undefined : 5}
    onClose={onClose}
  />
);
