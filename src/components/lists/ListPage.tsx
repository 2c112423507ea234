import { NavigationContext } from '@react-navigation/native';
import {
  type ReactElement,
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { showBanner } from '#/components/notices/Banner';
import { Contained } from '#/components/pages/Contained';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { InScroller } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { whenIdle } from '#/platform/idle';
import { LongList } from '#/platform/LongList';
import type { LongListHandle } from '#/platform/listTypes';
import { useBus } from '#/services/bus';
import { strings } from '#/services/texts';

/** A paged list: its state from the slice, and `more` and `restart` from `usePages`. */
export type Pages<Row> = {
  rows?: readonly Row[];
  busy: boolean;
  failed?: boolean;
  /** Why it failed, where the server has told it. */
  reason?: string;
  ended?: boolean;
  more: () => void;
  restart: () => void;
};

export type Insert<Row> = {
  when: (row: Row, index: number) => boolean;
  draw: (row: Row, index: number) => ReactNode;
  /** Rendered above the row instead of below it. */
  isAbove?: boolean;
};

export type ListPageProps<Row> = {
  ref?: Ref<LongListHandle>;
  pages: Pages<Row>;
  draw: (row: Row, index: number) => ReactNode;
  keyOf: (row: Row, index: number) => string | number;
  /** The row's type for recycling: views are reused among rows of one type. */
  kindOf?: (row: Row) => string;
  /** The estimated row height; a listing card's by default. */
  rowHeight?: number;
  /** The list's header, shown in every state; it scrolls with the rows. */
  head?: ReactElement | null;
  /** The loading placeholder. */
  loading: ReactElement;
  /** The empty state. */
  empty: ReactElement | null;
  /** Replaces the default failure state. */
  failure?: ReactElement;
  /** Banners and other blocks inserted between rows, in this order. */
  inserts?: readonly Insert<Row>[];
  /** Between two rows. */
  gap?: number;
  /** The height of an overlay that covers the list's top. */
  cover?: number;
  onMove?: (y: number) => void;
  contentStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A full-page virtual list with four states: loading, failed with a retry, empty, and rows. */
export function ListPage<Row>({
  ref,
  pages,
  draw,
  keyOf,
  kindOf,
  rowHeight = 430,
  head,
  loading,
  empty,
  failure,
  inserts = [],
  gap = 12,
  cover = 0,
  onMove,
  contentStyle,
  testID,
}: ListPageProps<Row>) {
  const { rows = [], busy, failed, reason, ended, more, restart } = pages;
  const list = useRef<LongListHandle>(null);
  const toStart = () => list.current?.toStart();
  useImperativeHandle(ref, () => ({ toStart }));
  const navigation = use(NavigationContext);
  useBus('TAB_AGAIN', () => {
    if (navigation?.isFocused()) toStart();
  });
  // The first request is sent after the first render: don't show the empty state before it.
  const [isNew, setIsNew] = useState(true);
  useEffect(() => setIsNew(false), []);
  const [isPulled, setIsPulled] = useState(false);
  const endPull = useEffectEvent(() => {
    // The old rows stay, so nothing else would show that the refresh failed.
    if (isPulled && failed && rows.length)
      showBanner({ title: strings('app.somethingWentWrong'), kind: 'problem', autoHide: true });
    setIsPulled(false);
  });
  useEffect(() => {
    if (!busy) endPull();
  }, [busy]);

  const insertsAt = (row: Row, index: number, isAbove: boolean) =>
    inserts.map(
      (insert, place) =>
        !!insert.isAbove === isAbove &&
        insert.when(row, index) && (
          // biome-ignore lint/suspicious/noArrayIndexKey: the inserts keep their order
          <Contained key={place} of={row}>
            {() => insert.draw(row, index)}
          </Contained>
        ),
    );
  const isWaiting = busy || isNew;
  const face = isWaiting ? (
    <Soon>{loading}</Soon>
  ) : failed ? (
    (failure ?? (
      <OutcomePage
        frame="body"
        tone="problem"
        title={reason || strings('app.somethingWentWrong')}
        buttons={[again(restart)]}
      />
    ))
  ) : (
    empty
  );
  return (
    <LongList
      ref={list}
      testID={testID}
      rows={rows}
      draw={(row, index) => (
        <View style={{ gap, paddingTop: index ? gap : 0 }}>
          {insertsAt(row, index, true)}
          <Contained of={row}>{() => draw(row, index)}</Contained>
          {insertsAt(row, index, false)}
        </View>
      )}
      keyOf={keyOf}
      kindOf={kindOf}
      rowHeight={rowHeight}
      head={head}
      face={<InScroller value>{face}</InScroller>}
      foot={rows.length && !ended ? <Foot isBusy={busy} hasFailed={failed} onRetry={more} /> : null}
      onEnd={() => {
        if (rows.length) more();
      }}
      onMove={onMove}
      pull={{
        isBusy: isPulled && busy,
        onPull: () => {
          setIsPulled(true);
          restart();
        },
        top: cover,
      }}
      contentStyle={[
        styles.content,
        { paddingTop: cover },
        contentStyle,
        // Only rows and their placeholders are inset, and stand on a ground of their own.
        !rows.length && !isWaiting && styles.outcome,
      ]}
    />
  );
}

/** Delays the placeholder, so that it neither flashes before a quick response nor holds up one that has come. */
function Soon({ children }: { children: ReactNode }) {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => whenIdle(() => setIsDue(true)), 150);
    return () => clearTimeout(timer);
  }, []);
  return isDue ? children : null;
}

type FootProps = { isBusy: boolean; hasFailed?: boolean; onRetry: () => void };

const Foot = ({ isBusy, hasFailed, onRetry }: FootProps) => (
  <View style={styles.foot}>
    {isBusy ? (
      <ActivityIndicator aria-label={strings('app.loading')} color={tone.accent} />
    ) : hasFailed ? (
      <>
        <Text style={styles.problem}>{strings('app.somethingWentWrong')}</Text>
        <Press {...again(onRetry)} />
      </>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  content: { paddingBottom: device.insets.bottom + 16 },
  outcome: { paddingHorizontal: 0, backgroundColor: tone.white },
  foot: { alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 72, padding: 16 },
  problem: { textAlign: 'center', color: tone.quiet },
});
