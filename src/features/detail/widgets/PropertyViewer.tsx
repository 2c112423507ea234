import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PROPERTY_VIEW_PDP } from '#/components/assets/motion';
import { DetailSection } from '#/components/pages/DetailSection';
import { Picture } from '#/components/pictures/Picture';
import { waysOnPage } from '#/domain/listing/contactBar';
import { selectViewerRange } from '#/features/banners/selectors';
import type { BlockProps } from '#/features/listings/openListing';
import { useContact } from '#/features/listings/useContact';
import { flags } from '#/services/flags';
import { getRndInteger } from '#/services/operators';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { ViewHtml } from './ViewHtml';

/**
 * The viewing line, with a link to a WhatsApp chat where the page's bar has one. Its number is drawn from the range of the
 * listing's tier.
 */
export function PropertyViewer({ listing }: BlockProps) {
  const { min, max } = useApp(state => selectViewerRange(state, listing.view.tier)) ?? {};
  if (!flags.IS_SOCIAL_PROOFING_ENABLED || !listing.view.contact.phone) return null;
  if (min === undefined || max === undefined) return null;
  return <Viewers key={`${min}-${max}`} listing={listing} min={min} max={max} />;
}

function Viewers({ listing: { view, place }, min, max }: BlockProps & { min: number; max: number }) {
  const [count] = useState(() => getRndInteger(Number(min), Number(max)));
  const { whatsApp } = useContact(view, place);
  return (
    <DetailSection testID="propertyViewer" style={styles.row}>
      <Picture source={PROPERTY_VIEW_PDP} size={24} />
      <ViewHtml
        HeightLightText={count}
        simpleText={strings('propertyList.propertyViewing', { count })}
        onCallPress={waysOnPage(view).includes('whatsApp') ? whatsApp : undefined}
      />
    </DetailSection>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
