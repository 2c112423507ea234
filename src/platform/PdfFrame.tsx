import type { PDFDocumentProxy } from 'pdfjs-dist';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { PdfFrameProps } from './frames';

/** The PDF library is large: it loads with the first document. */
const read = async (address: string) => (await import('./pdfReader')).readPdf(address);

type LeafProps = { paper: PDFDocumentProxy; ratio: number; number: number } & Pick<
  PdfFrameProps,
  'scale' | 'onPress'
>;

/** One page, rendered when it nears the viewport. */
function Leaf({ paper, ratio, number, scale = 1, onPress }: LeafProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    const place = canvas.current;
    if (!place) return;
    const draw = async () => {
      const page = await paper.getPage(number);
      const { width } = page.getViewport({ scale: 1 });
      const viewport = page.getViewport({ scale: (place.clientWidth * devicePixelRatio) / width });
      Object.assign(place, { width: viewport.width, height: viewport.height });
      await page.render({ canvas: place, viewport }).promise;
    };
    const watcher = new IntersectionObserver(
      ([seen]) => {
        if (!seen?.isIntersecting) return;
        watcher.disconnect();
        // A render that is cancelled by leaving the page is not an error.
        draw().catch(() => {});
      },
      { rootMargin: '100%' },
    );
    watcher.observe(place);
    return () => watcher.disconnect();
  }, [paper, number]);
  return (
    <Pressable
      role={onPress ? 'button' : undefined}
      disabled={!onPress}
      onPress={() => onPress?.(number)}
      style={[
        styles.leaf,
        { aspectRatio: ratio },
        scale > 1 && { width: `${scale * 100}%`, height: `${scale * 100}%` },
      ]}
    >
      <canvas
        ref={canvas}
        role="img"
        aria-label={`${number} / ${paper.numPages}`}
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'contain' }}
      />
    </Pressable>
  );
}

/** A PDF view without header, loader or error view. */
export function PdfFrame({
  address,
  page = 1,
  isSingle,
  isSideways,
  scale,
  onLoaded,
  onFailed,
  onPage,
  onPress,
  style,
}: PdfFrameProps) {
  const frame = useRef<HTMLDivElement>(null);
  const [held, setHeld] = useState<{ paper: PDFDocumentProxy; ratio: number }>();
  const load = useEffectEvent(async (isWanted: () => boolean) => {
    try {
      const paper = await read(address);
      const { width, height } = (await paper.getPage(1)).getViewport({ scale: 1 });
      if (!isWanted()) return;
      setHeld({ paper, ratio: width / height });
      onLoaded?.(paper.numPages);
    } catch {
      if (isWanted()) onFailed?.();
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another address is another document
  useEffect(() => {
    let isHere = Boolean(globalThis.document);
    if (isHere) load(() => isHere);
    return () => {
      isHere = false;
    };
  }, [address]);

  useEffect(
    () => () => {
      held?.paper.loadingTask.destroy();
    },
    [held],
  );

  const shown = useRef(1);
  useEffect(() => {
    if (!held || page === shown.current) return;
    shown.current = page;
    // Not smoothly: the end of an earlier scroll would report its page after the next was asked for.
    frame.current?.children[page - 1]?.scrollIntoView({ block: 'nearest', inline: 'center' });
  }, [page, held]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new scale moves the pages
  useEffect(() => {
    if (isSideways)
      frame.current?.children[shown.current - 1]?.scrollIntoView({ block: 'nearest', inline: 'center' });
  }, [scale, isSideways]);

  const follow = () => {
    const { scrollLeft, scrollTop, firstElementChild } = frame.current as HTMLDivElement;
    const { width, height } = (firstElementChild as HTMLElement).getBoundingClientRect();
    const now = 1 + Math.round(isSideways ? Math.abs(scrollLeft) / width : scrollTop / height);
    if (now === shown.current) return;
    shown.current = now;
    onPage?.(now);
  };

  const pages = held && (isSingle ? [page] : Array.from({ length: held.paper.numPages }, (_, i) => i + 1));
  return (
    <div
      ref={frame}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: so that the keyboard can scroll a long document
      tabIndex={0}
      onScrollEnd={isSingle ? undefined : follow}
      style={{
        display: 'flex',
        flexDirection: isSideways ? 'row' : 'column',
        overflow: 'auto',
        scrollSnapType: isSideways ? 'x mandatory' : undefined,
        ...(StyleSheet.flatten(style) as object),
      }}
    >
      {pages?.map(number => (
        <Leaf
          key={number}
          number={number}
          scale={scale}
          onPress={onPress}
          {...(held as NonNullable<typeof held>)}
        />
      ))}
    </div>
  );
}

const styles = StyleSheet.create({
  leaf: { width: '100%', flexShrink: 0, ...({ scrollSnapAlign: 'center' } as object) },
});
