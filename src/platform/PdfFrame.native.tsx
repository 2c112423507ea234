import { File } from 'expo-file-system';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import Pdf from 'react-native-pdf';
import { isRTL } from './direction';
import type { PdfFrameProps } from './frames';
import { isPage } from './phoneTypes';

/** A PDF view without header, loader or error view. */
export function PdfFrame({
  address,
  page = 1,
  scale = 1,
  onScale,
  isFresh,
  isSingle,
  isSideways,
  onLoaded,
  onFailed,
  onPage,
  onPress,
  ...rest
}: PdfFrameProps) {
  const pdf = useRef<ComponentRef<typeof Pdf>>(null);
  // Any changed prop reloads the document, on iOS at the `page` prop. So that prop changes only with the scale.
  const [loaded, setLoaded] = useState({ page, scale });
  if (scale !== loaded.scale) setLoaded({ page, scale });
  const shown = useRef(page);
  useEffect(() => {
    if (page !== shown.current) pdf.current?.setPage(page);
  }, [page]);
  const copy = useRef<File>(undefined);
  useEffect(
    () => () => {
      if (copy.current?.exists) copy.current.delete();
    },
    [],
  );
  return (
    <Pdf
      {...rest}
      ref={pdf}
      {...loaded}
      source={{ uri: address, cache: !isFresh }}
      singlePage={isSingle}
      horizontal={isSideways}
      enablePaging={isSideways}
      // On Android this reverses the document: it would open on its last page, with wrong page numbers.
      enableRTL={Platform.OS === 'ios' && isRTL()}
      fitPolicy={0}
      trustAllCerts={false}
      onLoadComplete={(pages, path) => {
        // A file of the person's own is shown from where it lies.
        if (isFresh && isPage(address)) copy.current = new File(`file://${path}`);
        onLoaded?.(pages);
      }}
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
