import { useState } from 'react';
import { Chips } from '#/components/choices/Chips';
import { ChoicePanel } from '#/features/filters/widgets/quick/ChoicePanel';
import { Awaited } from '#/features/places/widgets/Awaited';
import type { MasterEntry } from '#/features/posting/state/masters';
import type { useMasters } from '#/features/posting/useMasters';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { auctionSellerType, auctionStatus, isForAll, selectAuctionFilters } from '../../state/filters';

export const SELLER_TYPE = 0;
export const AUCTION_STATUS = 1;
export const MASTERS = ['auction_seller', 'auction_status'] as const;

type FilterZaruvaProps = {
  which: typeof SELLER_TYPE | typeof AUCTION_STATUS;
  masters: ReturnType<typeof useMasters<(typeof MASTERS)[number]>>;
  onLeave: () => void;
};

const holds = (entries: readonly MasterEntry[], entry: MasterEntry) =>
  entries.some(({ id }) => same(id, entry.id));

/** Chooses one kind of seller or any number of statuses; the list follows once they are applied. */
export function FilterZaruva({ which, masters, onLeave }: FilterZaruvaProps) {
  const dispatch = useAppDispatch();
  const applied = useApp(selectAuctionFilters);
  const [sellers, setSellers] = useState(applied.sellerTypeData);
  // The tabs beneath choose a status too. Theirs holds until one is chosen here.
  const [statuses = applied.auctionStatusData, setStatuses] = useState<readonly MasterEntry[]>();
  const ofSellers = which === SELLER_TYPE;
  const [chosen, title] = ofSellers
    ? [sellers, strings('zaruva.sellerType')]
    : [statuses, strings('zaruva.auctionStatus')];

  const options = masters.lists[MASTERS[which]].filter(entry => !isForAll(entry));

  const toggle = (entry: MasterEntry) => {
    const isNew = !holds(chosen, entry);
    if (ofSellers) setSellers(isNew ? [entry] : []);
    else setStatuses(options.filter(each => (each === entry ? isNew : holds(chosen, each))));
  };
  /** A new look at another seller starts with all its auctions. */
  const clear = () => {
    if (ofSellers) setSellers([]);
    setStatuses([]);
  };
  const confirm = () => {
    dispatch(auctionSellerType(sellers));
    dispatch(auctionStatus(statuses));
    const names = chosen.map(({ name }) => name);
    if (ofSellers)
      trackEventName(events.SELLER_TYPE_APPLIED, { seller_type: names[0], screen_type: consts.ASRP_PAGE });
    else
      trackEventName(events.AUCTION_STATUS_APPLIED, {
        auction_status: names.join(', '),
        screen_type: consts.ASRP_PAGE,
      });
    onLeave();
  };

  return (
    <ChoicePanel
      title={title}
      onClear={chosen.length ? clear : undefined}
      onConfirm={confirm}
      onLeave={onLeave}
    >
      <Awaited list={{ ...masters, found: masters.isReady ? options : undefined }}>
        {found => (
          <Chips
            label={title}
            options={found.map(entry => ({ ...entry, text: entry.name }))}
            chosen={ofSellers ? chosen[0]?.id : chosen.map(({ id }) => id)}
            onChoose={(_, index) => toggle(found[index] as MasterEntry)}
          />
        )}
      </Awaited>
    </ChoicePanel>
  );
}
