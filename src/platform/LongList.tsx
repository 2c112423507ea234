import {
  memo,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import type { LongListProps } from './listTypes';

/** The rows that come at once; others follow one by one as one nears them, and between them the browser answers. */
const FIRST = 2;

/**
 * Browsers skip rows that are out of view by themselves, so each is made once and stays: scrolling costs nothing.
 */
export function LongList<Row>({
  ref,
  rows,
  draw,
  keyOf,
  head,
  face,
  foot,
  onEnd,
  onMove,
  contentStyle,
  testID,
}: LongListProps<Row>) {
  const scroller = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => ({ toStart: () => scroller.current?.scrollTo(0, 0) }));

  const [made, setMade] = useState(FIRST);
  if (!rows.length && made !== FIRST) setMade(FIRST);
  const isWhole = made >= rows.length;

  const end = useRef<HTMLDivElement>(null);
  const reach = useEffectEvent(() => {
    if (isWhole) onEnd();
    else setMade(made + 1);
  });
  // Each row, and each page of them, moves the end; it may still be near.
  // biome-ignore lint/correctness/useExhaustiveDependencies: looks again after each change
  useEffect(() => {
    if (!end.current) return;
    // What is made already shows first.
    const afterFrame = () => requestAnimationFrame(() => setTimeout(() => reach()));
    const watch = new IntersectionObserver(([seen]) => seen?.isIntersecting && afterFrame(), {
      root: scroller.current,
      rootMargin: '0px 0px 200% 0px',
    });
    watch.observe(end.current);
    return () => watch.disconnect();
  }, [made, rows.length]);

  return (
    <div
      ref={scroller}
      data-testid={testID}
      onScroll={onMove && (event => onMove(event.currentTarget.scrollTop))}
      style={SCROLLER}
    >
      <View style={StyleSheet.flatten(contentStyle)}>
        {head}
        {rows.length
          ? rows
              .slice(0, made)
              .map((row, index) => (
                <Line key={keyOf(row, index)} row={row} index={index} draw={draw as never} />
              ))
          : face}
        <div ref={end} />
        {foot}
      </View>
    </div>
  );
}

type LineProps = { row: unknown; index: number; draw: (row: unknown, index: number) => ReactNode };
const Line = memo(({ row, index, draw }: LineProps) => <div style={LINE}>{draw(row, index)}</div>);

const SCROLLER = {
  flex: 1,
  minHeight: 0,
  overflow: 'hidden auto',
  overscrollBehaviorY: 'contain',
  scrollbarWidth: 'none',
} as const;
const LINE = { contentVisibility: 'auto', containIntrinsicSize: 'auto 450px' } as const;
