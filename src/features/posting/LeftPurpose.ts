import { useUnsettled } from '#/features/unsettled/unsettled';
import { useAsking } from '#/features/unsettled/useAsking';
import { useAppDispatch } from '#/state/actions';
import { finishPurpose, PURPOSE, type SentPurpose } from './state/purpose';

/** A listing whose new price was sent, and maybe not its new purpose. Nobody has to hear of it. */
export function LeftPurpose({ item }: { item: string }) {
  const dispatch = useAppDispatch();
  const { held, ownKey } = useUnsettled<SentPurpose>(PURPOSE, item);
  useAsking(() => {
    const sent = held();
    if (sent) dispatch(finishPurpose({ ...sent, propertyId: item, key: ownKey() }));
  });
  return null;
}
