import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { WebPage } from '#/components/pages/WebPage';
import type { LegalPage } from '#/services/legalPages';
import { strings } from '#/services/texts';
import { Sheet, type SheetHandle } from './Sheet';

export type LegalSheetHandle = { open: (page: LegalPage) => void };

/** Shows the terms or the privacy policy over a sheet with a form. Navigating to them would close that sheet. */
export function LegalSheet({ ref }: { ref: Ref<LegalSheetHandle> }) {
  const sheet = useRef<SheetHandle>(null);
  const [page, setPage] = useState<LegalPage>();
  const { height } = useWindowDimensions();
  useImperativeHandle(ref, () => ({
    open(next) {
      setPage(next);
      sheet.current?.open();
    },
  }));
  const title = page && strings(page.title);
  return (
    <Sheet ref={sheet} title={title} height={height} testID="legalSheet">
      {page ? <WebPage isTitled source={{ uri: page.url }} title={title} /> : null}
    </Sheet>
  );
}
