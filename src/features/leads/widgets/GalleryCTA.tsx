import { cardOffer } from '#/domain/listing/contact';
import type { OpenListing } from '#/features/listings/openListing';
import { useContact } from '#/features/listings/useContact';
import { BarButtons } from './BarButtons';

/** WhatsApp and call under the full-screen gallery, which gives the row its margins. Leads count for the listing's page. */
export function GalleryCTA({ view, place }: Pick<OpenListing, 'view' | 'place'>) {
  const { call, whatsApp } = useContact(view, place);
  if (!view.contact.whatsApp) return null;
  return (
    <BarButtons
      buttons={cardOffer(view, 'gallery').buttons}
      props={{ whatsApp: { onPress: whatsApp }, call: { onPress: call } }}
    />
  );
}
