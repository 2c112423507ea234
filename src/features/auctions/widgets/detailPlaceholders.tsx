/*
 * Builds the grey shapes shown while the pages and parts of an auction's detail load. Small trees
 * such as the timer and the amounts are made once, when the module loads, and are used both alone
 * and inside larger ones. A placeholder is made either from a finished tree or from a function of
 * props, where the shape depends on what will appear. Platform and direction are read at load too,
 * so every tree here rests on the values of that moment.
 */
import { StyleSheet, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { placeholder, Skeleton } from '#/components/skeletons/Skeleton';
import { bar, col, row, shimmer, times, W } from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { strings } from '#/services/texts';

const ios = device.os === 'ios';
/**
 * Read once at import: a change of direction shows here only after the module is loaded again.
 */
const arabic = isRTL();
const centred: ViewStyle = { alignItems: 'center' };
const inset: ViewStyle = { paddingHorizontal: 20 };
const fill: ViewStyle = { width: '100%', height: '100%' };

/**
 * Serves as a placeholder of its own and as part of the panel further down, so a change alters
 * both.
 */
const timer = shimmer([bar(0.3 * W, 12, 5)], { alignSelf: 'center' });
export const TimerSkeleton = placeholder(timer);

/**
 * Also the content of the circle below, which must have room for these three bars.
 */
const amounts = shimmer([bar(116, 12, 20), bar(166, 12, 20), bar(126, 12, 40)], {
  ...centred,
  paddingBottom: 20,
});
export const CircleContentSkeleteon = placeholder(amounts);

/**
 * In order: the space above the first line, between lines, and below the last. Arabic has 10
 * between lines instead of 12, and outside iOS it also gets 10 above and 9 below.
 */
const [aboveFirst, aboveNext, belowLast] = arabic ? (ios ? [0, 10, 0] : [10, 10, 9]) : [0, 12, 0];
const highestBid = (lines: number) =>
  col(times(lines, shimmer([bar(0.8 * W, 12)])), {
    alignSelf: 'center',
    gap: aboveNext,
    paddingTop: aboveFirst,
    paddingBottom: belowLast,
  });
/**
 * Three lines with the bid's details, otherwise two; leaving the prop out counts as false.
 */
export const HighestBidSkeleton = placeholder(({ isBidDetailShow }: { isBidDetailShow?: boolean }) =>
  highestBid(isBidDetailShow ? 3 : 2),
);

/**
 * The radius is half of the side, 0.325 against 0.65, which makes the square a circle. Change the
 * three numbers together.
 */
const circle = col([amounts], {
  width: 0.65 * W,
  height: 0.65 * W,
  borderRadius: 0.325 * W,
  borderWidth: 4,
  borderColor: tone.edge,
  backgroundColor: tone.white,
  justifyContent: 'center',
  ...centred,
});
/**
 * Keeps to the start edge by its own alignSelf, since the panel around it centres its children.
 */
const home = shimmer(
  [row([bar(72, 54), col([bar(0.4 * W, 14), bar(0.3 * W, 12, 8)])], 0, { alignItems: 'center', gap: 12 })],
  { alignSelf: 'flex-start', paddingHorizontal: 16 },
);
/**
 * On iOS the shapes start 15 below the top inset, clear of the status bar; elsewhere 5 is enough.
 */
const panel = col([home, circle, timer, highestBid(2)], {
  gap: 12,
  paddingTop: ios ? device.insets.top + 15 : 5,
  paddingBottom: 20,
  borderBottomStartRadius: 32,
  borderBottomEndRadius: 32,
  backgroundColor: tone.accentTint,
  ...centred,
});
/**
 * A line of label and value: the label's width varies, while the value stays at 0.3 * W.
 */
const values = (label: number, above = 20) => row([bar(label, 12), bar(0.3 * W, 12)], above);
const fields = [bar('65%', 12), bar('100%', 40, 8), bar('100%', 42, 20)];
export const AuctionBidPlaceSkeleton = placeholder(
  col(
    [
      panel,
      shimmer([...fields, values(0.3 * W, 30), values(0.3 * W), ...times(2, values(0.16 * W))], {
        ...inset,
        paddingTop: 40,
      }),
    ],
    fill,
  ),
);

/**
 * One row of the history, two columns of two bars with a thin rule under them; the skeleton below
 * repeats it five times.
 */
const bid = col([
  row([col([bar(120, 18), bar(100, 15, 13)]), col([bar(120, 18), bar(120, 15, 13)])], 8, inset),
  bar('89%', 2, 25, 0, { alignSelf: 'center', marginBottom: 30 }),
]);
export const AuctionBidHistorySkeleton = placeholder(
  shimmer([bar(135, 25, 13, 4, { alignSelf: 'flex-end', marginEnd: 20 }), ...times(5, bid)], fill),
);

/** Two bars as long as the words that they stand for. */
export const NumberOfBidsSkeleton = placeholder(({ bids }: { bids?: boolean }) => {
  // Arabic takes 0.25 for bids and 0.35 otherwise, other languages 0.13 and 0.2. With W at 400,
  // bids in a language other than Arabic give 52, so the two bars are 43.68 and 26 wide.
  const width = (arabic ? (bids ? 0.25 : 0.35) : bids ? 0.13 : 0.2) * W;
  const above = arabic ? 12 : ios ? 10 : 7;
  return shimmer([row([bar(0.84 * width, 15), bar(0.5 * width, 15)], above, { gap: 30 })], centred);
});

export const AuctionBottomWrapperSkeleton = placeholder(
  shimmer([
    bar('100%', 28, 0, 0),
    row(times(2, bar(76, 12)), 8, inset),
    row(times(2, bar(124, 22)), 8, inset),
    col([bar('100%', 48, 10)], { ...inset, paddingBottom: 30 }),
  ]),
);

export const AuctionHighestBidSkeleton = placeholder(
  shimmer([bar(159.5, 16, 0, 20), bar(112.3, 16, 8, 20)], { alignItems: 'flex-end' }),
);

export const AuctionBidActivitySkeleton = placeholder(
  shimmer([bar(150, 32), bar(191, 24, 12), bar('100%', 80, 12), ...times(2, bar('100%', 80, 8))], {
    ...inset,
    paddingBottom: 10,
  }),
);

/**
 * The bar is the same on each platform; only iOS leaves 24 below it.
 */
export const AuctionTimeStatusSkeleton = placeholder(
  shimmer([bar('100%', 28, 0, 0)], { marginBottom: ios ? 24 : 0 }),
);
export const GroupAuctionTimerSkeleton = placeholder(shimmer([bar(327, 32, 0, 20)]));

/**
 * The second bar keeps a width of 112, so the callers choose only the label's width and the space
 * above.
 */
const calculation = (label: number, above = 20) =>
  row([bar(label, 12), bar(112, 12)], above, { marginStart: 15 });
/**
 * Kept as a bare tree and not wrapped in placeholder, because the component below has to draw a
 * button next to it.
 */
const bidTimer = shimmer([
  col(
    [
      bar(257, 12, ios ? 60 : 30),
      bar(157, 12, 12),
      bar(116, 12, ios ? 112 : 120),
      bar(166, 12, 12),
      bar(126, 12, 30),
      bar(257, 12, 0, 4, { marginTop: '28%' }),
      bar(157, 12, 4),
    ],
    centred,
  ),
  col(
    [
      bar(262, 12),
      bar('100%', 48, 10),
      bar('100%', 44, 20),
      calculation(112, 30),
      calculation(112),
      ...times(2, calculation(56)),
    ],
    { ...inset, marginTop: ios ? '10%' : '15%' },
  ),
]);
/** The one placeholder that answers: a press on its cross leaves the page that still loads. */
export const AuctionBidTimerSkeleton = ({ navigation }: { navigation?: { pop: () => void } }) => (
  <>
    <Skeleton tree={bidTimer} />
    <Touch aria-label={strings('app.close')} onPress={() => navigation?.pop()} style={styles.close}>
      <Glyph name={ICONOGRAPHY.CLOSE} size={12} />
    </Touch>
  </>
);

/**
 * Taken out of the flow so that the cross lies over the shapes without moving them. It sits lower
 * on iOS, at 64 against 30.
 */
const styles = StyleSheet.create({
  close: { position: 'absolute', end: 15, top: ios ? 64 : 30 },
});
