import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import Pdf from 'react-native-pdf';
import { isRTL } from './direction';
import type { PdfFrameProps } from './frames';

/** A PDF view without header, loader or error view. */
export function PdfFrame({
  address,
  page = 1,
  onScale,
  isSingle,
  isSideways,
  onLoaded,
  onFailed,
  onPage,
  onPress,
  ...rest
}: PdfFrameProps) {
  const pdf = useRef<ComponentRef<typeof Pdf>>(null);
  // On Android a changed prop reloads the document, so a page that the user swiped to is not passed back.
  const [firstPage] = useState(page);
  const shown = useRef(page);
  useEffect(() => {
    if (page !== shown.current) pdf.current?.setPage(page);
  }, [page]);
  return (
    <Pdf
      {...rest}
      ref={pdf}
      page={firstPage}
      source={{ uri: address, cache: true }}
      singlePage={isSingle}
      horizontal={isSideways}
      enablePaging={isSideways}
      // On Android this reverses the document: it would open on its last page, with wrong page numbers.
      enableRTL={Platform.OS === 'ios' && isRTL()}
      fitPolicy={0}
      trustAllCerts={false}
      onLoadComplete={onLoaded}
      onError={onFailed}
      onPageChanged={now => {
        shown.current = now;
        onPage?.(now);
      }}
      onScaleChanged={onScale}
      onPageSingleTap={onPress}
    />
  );
}
