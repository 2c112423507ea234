import { Platform } from 'react-native';
import Pdf from 'react-native-pdf';
import { isRTL } from './direction';
import type { PdfFrameProps } from './frames';

/** A PDF view without header, loader or error view. */
export function PdfFrame({
  address,
  isSingle,
  isSideways,
  onLoaded,
  onFailed,
  onPage,
  onPress,
  ...rest
}: PdfFrameProps) {
  return (
    <Pdf
      {...rest}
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
      onPageChanged={onPage}
      onPageSingleTap={onPress}
    />
  );
}
