import {
  memo,
  type ReactNode,
  type RefObject,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { device } from './device';
import type { LongListProps } from './listTypes';
import { nextSpan } from './span';

/** A virtual list: only rows near the viewport are rendered, and two spacers hold the height of the rest. */
export function LongList<Row>({
  ref,
  head,
  face,
  foot,
  onMove,
  contentStyle,
  testID,
  ...list
}: LongListProps<Row>) {
  const scroller = useRef<HTMLDivElement>(null);
  const y = useRef(0);
  useImperativeHandle(ref, () => ({
    toStart() {
      // Scrolling forces a layout, even when the position does not change.
      if (y.current) scroller.current?.scrollTo(0, 0);
    },
  }));
  return (
    <div
      ref={scroller}
      data-testid={testID}
      onScroll={({ currentTarget }) => {
        y.current = currentTarget.scrollTop;
        onMove?.(y.current);
      }}
      style={SCROLLER}
    >
      <View style={[StyleSheet.flatten(contentStyle), !list.rows.length && styles.filled]}>
        {head}
        {list.rows.length ? <Rows {...list} scroller={scroller} /> : face}
        <div style={NO_ANCHOR}>{foot}</div>
      </View>
    </div>
  );
}

/** `onEnd` fires this many screens before the end, so that the next page arrives in time. */
const NEAR = 3;
/** Milliseconds that off-screen rows wait after new data, so that the visible rows and their images come first. */
const SHOWING = 200;

type RowsProps<Row> = Pick<LongListProps<Row>, 'rows' | 'draw' | 'keyOf' | 'rowHeight' | 'onEnd'> & {
  scroller: RefObject<HTMLDivElement | null>;
};

/** The first screenful renders at once, the rest in small steps, so that the browser can paint and handle input. */
function Rows<Row>({ rows, draw, keyOf, rowHeight, onEnd, scroller }: RowsProps<Row>) {
  const [made, setMade] = useState({
    from: 0,
    to: Math.ceil(device.size.height / rowHeight),
    above: 0,
    below: 0,
  });
  const frame = useRef<HTMLDivElement>(null);
  const heights = useRef<number[]>([]);
  const toldAt = useRef(0);

  const end = useEffectEvent(() => {
    // Another search may have taken these rows away in the meantime.
    if (frame.current) onEnd?.();
  });
  const look = useEffectEvent(() => {
    const height = scroller.current?.clientHeight;
    // A hidden page measures zero.
    if (!height || !scroller.current || !frame.current) return;
    const [above, ...lines] = [...frame.current.children].map(box => box.getBoundingClientRect());
    for (const [at, line] of lines.slice(0, -1).entries()) heights.current[made.from + at] = line.height;
    const tops = [0];
    for (let at = 0; at < rows.length; at++) tops.push((tops[at] ?? 0) + (heights.current[at] ?? rowHeight));
    const top = scroller.current.getBoundingClientRect().top - (above?.top ?? 0);
    const whole = tops.at(-1) ?? 0;

    const { from, to } = nextSpan(made, tops, { top, height });
    const next = { from, to, above: tops[from] ?? 0, below: whole - (tops[to] ?? whole) };
    if (from !== made.from || to !== made.to || next.below !== made.below) setMade(next);

    const isNear = whole - top < (1 + NEAR) * height;
    // Deferred: the work that the callback starts does not fit into this frame.
    if (isNear && toldAt.current !== rows.length) setTimeout(() => end());
    toldAt.current = isNear ? rows.length : 0;
  });
  // Visible rows paint first: until the user scrolls, off-screen rows wait a moment.
  const hasShown = useRef(false);
  useEffect(() => {
    const box = scroller.current;
    if (!box) return;
    const listener = () => {
      hasShown.current = true;
      look();
    };
    const sizes = new ResizeObserver(listener);
    const timer = setTimeout(() => sizes.observe(box), SHOWING);
    box.addEventListener('scroll', listener);
    return () => {
      clearTimeout(timer);
      sizes.disconnect();
      box.removeEventListener('scroll', listener);
    };
  }, [scroller]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step, and each page, may call for another
  useEffect(() => {
    if (!hasShown.current) return;
    const next = requestAnimationFrame(() => look());
    return () => cancelAnimationFrame(next);
  }, [made, rows.length]);

  return (
    <div ref={frame}>
      <div style={{ ...ROOM, height: made.above }} />
      {rows.slice(made.from, made.to).map((row, at) => (
        <Line key={keyOf(row, made.from + at)} row={row} index={made.from + at} draw={draw as never} />
      ))}
      <div style={{ ...ROOM, height: made.below }} />
    </div>
  );
}

type LineProps = { row: unknown; index: number; draw: (row: unknown, index: number) => ReactNode };
const Line = memo(({ row, index, draw }: LineProps) => <div style={LINE}>{draw(row, index)}</div>);

/** What stands in place of the rows may fill the view. */
const styles = StyleSheet.create({ filled: { minHeight: '100%' } });

const SCROLLER = {
  flex: 1,
  minHeight: 0,
  overflow: 'hidden auto',
  overscrollBehaviorY: 'contain',
  // Sideways strokes belong to the strips in the list and to what lies around it.
  touchAction: 'pan-y pinch-zoom',
  scrollbarWidth: 'none',
  willChange: 'scroll-position',
} as const;
/** Spacers are excluded from scroll anchoring, so that the browser anchors to a real row. */
const NO_ANCHOR = { overflowAnchor: 'none' } as const;
const ROOM = { ...NO_ANCHOR, pointerEvents: 'none' } as const;
const LINE = { display: 'flex', flexDirection: 'column', contain: 'layout style' } as const;
