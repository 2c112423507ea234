import type { PdfFrameProps } from './frames';
import { PageFrame } from './PageFrame';

/** The bare document, in the browser's own viewer, which keeps its pages to itself. */
export function PdfFrame({ address, page, onLoaded, style }: PdfFrameProps) {
  return (
    <PageFrame
      source={{ uri: `${address}#toolbar=0${page ? `&page=${page}` : ''}` }}
      onLoading={isLoading => isLoading || onLoaded?.(0)}
      style={style}
    />
  );
}
