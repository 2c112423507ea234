import { waysOnPage } from '#/domain/listing/contactBar';
import type { OpenListing } from '#/features/listings/openListing';
import { useContact } from '#/features/listings/useContact';
import { BarButtons } from './BarButtons';

/** WhatsApp and call under the full-screen gallery, which gives the row its margins. Leads count for the listing's page. */
export function GalleryCTA({ view, place }: Pick<OpenListing, 'view' | 'place'>) {
  const { call, whatsApp } = useContact(view, place);
  return (
    <BarButtons
      buttons={waysOnPage(view)}
      props={{ whatsApp: { onPress: whatsApp }, call: { onPress: call } }}
    />
  );
}
