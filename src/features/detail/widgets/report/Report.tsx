import { useRef } from 'react';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { DetailSection } from '#/components/pages/DetailSection';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import type { BlockProps, OpenListing } from '#/features/listings/openListing';
import { useWindowHeight } from '#/platform/windowSize';
import { strings, type TextKey } from '#/services/texts';
import { ReportListingForm } from './ReportListingForm';

const TITLES: Partial<Record<OpenListing['kind'], TextKey>> = {
  project: 'propertyDetail.reportProject',
  plan: 'muhaktatDetails.reportMasterplan',
};

/** Reporting a listing: the entry for the header's menu, and the sheet that it opens with an empty form. */
export function useReport(listing?: OpenListing) {
  const handle = useRef<SheetHandle>(null);
  const height = useWindowHeight() * 0.92;
  const text = strings((listing && TITLES[listing.kind]) ?? 'propertyDetail.reportProperty');
  const entry = { glyph: ICONOGRAPHY.WARNING, text, onPress: () => handle.current?.open() };
  const sheet = listing ? (
    <Sheet ref={handle} title={text} height={height} closesOnDrag={false}>
      <ReportListingForm listing={listing} onClose={() => handle.current?.close()} />
    </Sheet>
  ) : null;
  return { entry, sheet };
}

/** The last block of a detail page. */
export function ReportBlock({ listing }: BlockProps) {
  const { entry, sheet } = useReport(listing);
  return (
    <DetailSection>
      <Press look="plain" icon={entry.glyph} text={entry.text} onPress={entry.onPress} />
      {sheet}
    </DetailSection>
  );
}
