import { type RefObject, useRef } from 'react';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { DetailSection } from '#/components/pages/DetailSection';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import type { BlockProps, OpenListing } from '#/features/listings/openListing';
import { useWindowHeight } from '#/platform/windowSize';
import { strings } from '#/services/texts';
import { ReportListingForm } from './ReportListingForm';

export const reportTitle = ({ view }: OpenListing) =>
  strings(view.isWhole ? 'propertyDetail.reportProject' : 'propertyDetail.reportProperty');

/** The report form in a sheet; each opening starts with an empty form. */
export function ReportSheet({ listing, sheet }: BlockProps & { sheet: RefObject<SheetHandle | null> }) {
  const height = useWindowHeight() * 0.92;
  return (
    <Sheet ref={sheet} title={reportTitle(listing)} height={height} closesOnDrag={false}>
      <ReportListingForm listing={listing} onClose={() => sheet.current?.close()} />
    </Sheet>
  );
}

/** The last block of a detail page. */
export function ReportBlock({ listing }: BlockProps) {
  const sheet = useRef<SheetHandle>(null);
  return (
    <DetailSection>
      <Press
        look="plain"
        icon={ICONOGRAPHY.WARNING}
        text={reportTitle(listing)}
        onPress={() => sheet.current?.open()}
      />
      <ReportSheet listing={listing} sheet={sheet} />
    </DetailSection>
  );
}
