/*
 * Turns the response to a refresh into a success or failure screen that covers the page and,
 * having no receipt, closes by itself.
 */
import { strings } from '#/services/texts';
import type { Refreshed } from '../../state/actions';
import { FullScreen } from './FullScreen';
import { PPSuccessScreen } from './PPSuccessScreen';

/** The result of refreshing a listing. */
export function StatusListingPopup({ data, onClose }: { data?: Refreshed; onClose: () => void }) {
  // Only a truthy flag means failure; without any data the success heading is shown, with no
  // message.
  const isExpired = data?.data?.isExpired;
  const heading = strings(
    isExpired ? 'postProperty.item.unableRefresh' : 'postProperty.item.propertyRefreshed',
  );
  return (
    <FullScreen closesWhenLeft label={heading} onClose={onClose}>
      <PPSuccessScreen
        look={isExpired ? 'failure' : 'success'}
        heading={heading}
        message={data?.message}
        onClose={onClose}
      />
    </FullScreen>
  );
}
