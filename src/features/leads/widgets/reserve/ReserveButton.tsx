import { useRef } from 'react';
import { useStore } from 'react-redux';
import { Press, type PressProps } from '#/components/buttons/Press';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { RevampUnitDetailEvents } from '#/domain/listing/pageEvents';
import { reservationEvent } from '#/domain/reservation/reservation';
import { selectEventData } from '#/features/listings/openListing';
import type { CardOrigin } from '#/features/listings/place';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { setDetailEventData } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';
import { type ReserveProps, ReserveSheet } from './ReserveSheet';

type ReserveButtonProps = Pick<ReserveProps, 'view' | 'onContinue'> &
  Pick<PressProps, 'look' | 'style' | 'textStyle'> & { place: CardOrigin };

/** The reserve button of a unit's or plot's card, with its analytics event and its sheet. */
export function ReserveButton({ view, place, onContinue, ...button }: ReserveButtonProps) {
  const store = useStore() as AppStore;
  const sheet = useRef<SheetHandle>(null);
  const isUnit = view.kind === 'unit';
  const eventTrigger = () => {
    const before = selectEventData(store.getState());
    const eventData = RevampUnitDetailEvents(view.record, place.screen, view.parent ?? '');
    store.dispatch(setDetailEventData({ eventData }));
    trackEventName(
      events.RESERVE_CLICK,
      { [params.PREVIOUS_SCREEN]: place.previous },
      reservationEvent({
        eventData: isUnit ? eventData : before,
        plotDetail: view.info,
        isUnitReserved: isUnit,
        fromMDP: true,
      }),
    );
    sheet.current?.open();
  };
  return (
    <>
      <Press
        look="outlined"
        text={strings(isUnit ? 'unitReserved.reserve' : 'masterplanWallet.reserve')}
        {...button}
        onPress={eventTrigger}
      />
      <ReserveSheet
        ref={sheet}
        view={view}
        previousScreen={place.previous}
        fromCDP={isUnit}
        fromMDP={!isUnit}
        onContinue={onContinue}
      />
    </>
  );
}
