import { useRef } from 'react';
import { useStore } from 'react-redux';
import { PageFoot } from '#/components/pages/Page';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { mediaFooterButtons } from '#/domain/listing/contactBar';
import { getLocationInfoAPIdata } from '#/domain/places/places';
import { type BlockProps, selectEventData } from '#/features/listings/openListing';
import { checkNumber, useContact } from '#/features/listings/useContact';
import { params } from '#/services/names/params';
import type { AppState } from '#/state/actions';
import { addCallEvent, addWhatsAppEvent } from '../events';
import { BarButtons } from './BarButtons';
import { PropertySchedule } from './PropertySchedule';
import { WhatsAppConnect } from './WhatsAppConnect';

/** The foot of a listing's grid of media: call, and the WhatsApp sheet or the viewing form. */
export function ContactLayout({ listing }: BlockProps) {
  const { view, place, record } = listing;
  const store = useStore<AppState>();
  const chat = useRef<SheetHandle>(null);
  const viewing = useRef<SheetHandle>(null);
  const { call } = useContact(view, place, undefined, {
    track: () =>
      addCallEvent(listing, {
        ...getLocationInfoAPIdata(view.info, record.propertyRegionId),
        [params.PREVIOUS_SCREEN]: place.previous,
        ...selectEventData(store.getState()),
      }),
  });
  const openChat = () => {
    if (!checkNumber(view, 'whatsApp')) return;
    chat.current?.open();
    addWhatsAppEvent(listing, selectEventData(store.getState()));
  };
  const buttons = mediaFooterButtons(view);
  if (!buttons.length) return null;
  return (
    <>
      <PageFoot>
        <BarButtons
          buttons={buttons}
          props={{
            whatsApp: { onPress: openChat, label: 'whastApp.chat' },
            viewing: { onPress: () => viewing.current?.open() },
            call: { onPress: call, label: 'bigGallery.call' },
          }}
        />
      </PageFoot>
      <WhatsAppConnect ref={chat} view={view} place={place} />
      <PropertySchedule ref={viewing} view={view} place={place} />
    </>
  );
}
