/*
 * Checks the placeholders by what they draw: the rendered tree is flattened into a list of nodes,
 * and the painted nodes without children are counted and measured. The small helpers at the top
 * build on one another, from the nodes to the blocks to their sizes as text, and read whatever was
 * rendered last. One test runs over all samples of the kit page and looks each up by name in
 * `EXPECTED`; the others cover properties, phones and presses which that table can't express.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, type ViewStyle } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import type { ReactTestRendererJSON as Json } from 'react-test-renderer';
import { Skeleton } from '#/components/skeletons/Skeleton';
import { bar, col, shimmer } from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';
import { AuctionBidTimerSkeleton } from '#/features/auctions/widgets/detailPlaceholders';
import { AuctionCardSkeleton } from '#/features/auctions/widgets/listPlaceholders';
import { SingleFeildSkeleton } from '#/features/listings/widgets/placeholders';
import { VirediroPropertyListSkeleton } from '#/features/listings/widgets/resultPlaceholders';
import { MdpSquareKMLSkeleton, UnitListSkeleton } from '#/features/projects/widgets/placeholders';
import { samples } from './placeholders';

// Everything but `useReducedMotion` stays real. `__esModule` is set by hand because spreading
// copies only enumerable properties and may leave that mark behind. The hook answers false unless
// a test says otherwise.
jest.mock('react-native-reanimated', () => ({
  ...jest.requireActual('react-native-reanimated'),
  __esModule: true,
  useReducedMotion: jest.fn(() => false),
}));

/**
 * Merges nested style arrays into one object, the later entries winning. A node without a style
 * gives `{}`, so callers can read any property of the result.
 */
const styleOf = (node: Json): ViewStyle => StyleSheet.flatten(node.props.style) ?? {};
/**
 * A node comes before its children, depth first, which is why the first entry of the list is the
 * root. Text children are left out, as they have no style to look at.
 */
const within = (node: Json): Json[] => [
  node,
  ...(node.children ?? []).flatMap(child => (typeof child === 'string' ? [] : within(child))),
];
/**
 * `toJSON()` gives null, one node or an array of them. Wrapping and flattening makes a single list
 * of all three, so a placeholder that draws nothing ends up as an empty list and not as an error.
 */
const drawn = () => [screen.toJSON()].flat().flatMap(node => (node ? within(node) : []));
/** All that is painted and holds nothing else. */
const blocks = () =>
  drawn()
    .filter(node => node.type === 'View' && !node.children && styleOf(node).backgroundColor)
    .map(styleOf);
/**
 * Numbers are rounded and the rest is kept as written: 350.6 by 23 would become '351 x 23', while
 * '48.5%' and 'auto' stay as they are. Sizes worked out from the screen width can thus be compared
 * without their fractions.
 */
const sizes = () =>
  blocks().map(({ width, height }) =>
    [width, height].map(side => (typeof side === 'number' ? Math.round(side) : side)).join(' x '),
  );
/**
 * Needs something drawn: with an empty tree there is no first node and this throws.
 */
const rootStyle = () => styleOf(drawn()[0]!);

describe('the drawer', () => {
  const lights = () => drawn().filter(node => /LinearGradient/.test(node.type)).length;
  // Three bars, two of them inside a `shimmer` and the second of those on white. That tells the
  // cases apart: three blocks, two lights, and one colour that differs from the others.
  const tree = col([shimmer([bar(10, 10)]), shimmer([bar(20, 20)], {}, tone.white), bar(30, 30)]);

  test('paints each block in the colour around it, and lights only what shimmers', () => {
    render(<Skeleton tree={tree} />);
    expect(blocks().map(block => block.backgroundColor)).toEqual([tone.line, tone.white, tone.line]);
    expect(lights()).toBe(2);
  });

  test('keeps still for those who asked for less motion', () => {
    // This value would outlast the test, so it is set back right after the render. Doing so before
    // the checks matters: a failed check ends the test, and the later ones would then run with
    // reduced motion.
    jest.mocked(useReducedMotion).mockReturnValue(true);
    render(<Skeleton tree={tree} />);
    jest.mocked(useReducedMotion).mockReturnValue(false);
    // The blocks must still be there; only the light over them goes.
    expect(blocks()).toHaveLength(3);
    expect(lights()).toBe(0);
  });
});

/** Blocks and one telling size of each placeholder, on a screen 390 points wide in Arabic. */
const EXPECTED: Record<string, [count: number, size: string]> = {
  PropertyCardSkeleton: [9, '100% x 190'],
  PropertyListSkeleton: [45, '234 x 20'],
  DetailPropertySkeleton: [9, '98 x 98'],
  PropertyCountryCardSkeleton: [4, '284 x 45'],
  InternationalPropertySkeleton: [7, '351 x 23'],
  'InternationalPropertySkeleton direction': [4, '284 x 45'],
  InspiringQuoteDetailsSkeleton: [8, '177 x 16'],
  InspiringQuoteSkeleton: [10, '120 x 20'],
  CuratedCollectionSkeleton: [3, '273 x 379'],
  SingleFeildSkeleton: [1, '117 x 12'],
  SinglePropSkeleton: [8, '117 x 180'],
  SearchCitySkeleton: [12, '312 x 12'],
  ProfileHeaderSkeleton: [4, '100 x 100'],
  ProfileCardSkeleton: [5, '70 x 70'],
  ProfileListSkeleton: [20, '156 x 20'],
  StatusBoxSkeleton: [1, '100% x 44'],
  MyListingsSkeleton: [21, '100% x 220'],
  PPHeaderListSkelton: [23, '100% x 44'],
  NameListSkeleton: [6, '60% x 16'],
  SubUserListSkeleton: [12, '117 x 12'],
  WalletRefreshSkeleton: [3, '175 x 16'],
  BalanceSkeleton: [2, '150 x 26'],
  MoneyRowSkeleton: [5, '40 x 40'],
  HistorySkeleton: [26, '110 x 18'],
  'AuctionCardSkeleton noMargin': [52, '56 x 18'],
  AuctionTabItemSekeleton: [4, '80 x 32'],
  'AuctionTabItemSekeleton isSearch': [2, '293 x 40'],
  ZaruvaFilterTabSkeleton: [2, '90 x 30'],
  ZaruvaFilterTabItemSkeleton: [3, '100 x 40'],
  'ZaruvaFilterTabItemSkeleton isSeller': [2, '160 x 40'],
  TimerSkeleton: [1, '117 x 12'],
  CircleContentSkeleteon: [3, '166 x 12'],
  HighestBidSkeleton: [2, '312 x 12'],
  'HighestBidSkeleton isBidDetailShow': [3, '312 x 12'],
  AuctionBidPlaceSkeleton: [20, '100% x 42'],
  AuctionBidHistorySkeleton: [26, '135 x 25'],
  NumberOfBidsSkeleton: [2, '115 x 15'],
  'NumberOfBidsSkeleton bids': [2, '82 x 15'],
  AuctionBottomWrapperSkeleton: [6, '124 x 22'],
  AuctionHighestBidSkeleton: [2, '112 x 16'],
  AuctionBidActivitySkeleton: [5, '191 x 24'],
  AuctionTimeStatusSkeleton: [1, '100% x 28'],
  GroupAuctionTimerSkeleton: [1, '327 x 32'],
  AuctionBidTimerSkeleton: [18, '262 x 12'],
  HomeScreenCarouselSkeleton: [22, '78 x 20'],
  'HomeScreenCarouselSkeleton isVertical': [7, '100% x 144'],
  DealsCardSkeleton: [7, '44 x 40'],
  SimilarSuccessPropertiesSkeleton: [15, '100% x 104'],
  VirediroPropertycardSkeleton: [9, '100% x 188'],
  'VirediroPropertyListSkeleton noOfCards': [18, '48.5% x 44'],
  'VirediroPropertyListSkeleton noOfCards horizontalScroll': [27, '48.5% x 44'],
  propertyCardWithHeaderSkeleton: [13, '78 x 40'],
  'UnitListSkeleton firstStyle': [22, '100% x 50'],
  muhakatatCardSkeleton: [52, '100% x 246'],
  PropertyHeader: [4, '156 x 40'],
  BlocksSkeleton: [8, '137 x 16'],
  CompactSinglePropSkeleton: [6, 'auto x 132'],
  MasterPlanBannerSkeleton: [6, '96 x 83'],
  'MdpSquareKMLSkeleton kmlDataPlots': [3, '100% x 335'],
  'MdpRectKMLSkeleton kmlDataPlots': [1, '100% x 254'],
};

// A sample without an entry in `EXPECTED` fails, since its count is then compared with undefined,
// so a new placeholder or form needs a line there. Count and sizes are compared in one go to show
// both when they differ. The size only has to occur among the blocks: 'MdpSquareKMLSkeleton
// kmlDataPlots' needs three blocks, one of them '100% x 335'.
test.each(samples)('$name has its blocks and is heard as one "loading"', ({ name, element }) => {
  render(element);
  expect([sizes().length, sizes()]).toEqual([
    EXPECTED[name]?.[0],
    expect.arrayContaining([EXPECTED[name]?.[1]]),
  ]);
  // Exactly one, however many blocks there are: a screen reader should announce the wait once and
  // not once per block.
  expect(screen.getAllByRole('progressbar', { busy: true, name: 'جارٍ التحميل' })).toHaveLength(1);
});

// A `customMargin` of 0 counts as given and wins over `noMargin`, whereas -5 leads to the same 155
// as no properties at all.
test.each([
  [{}, 155],
  [{ noMargin: true }, 20],
  [{ noMargin: true, customMargin: 0 }, 0],
  [{ customMargin: -5 }, 155],
])('auction cards with %j start %i points down', (props, top) => {
  render(<AuctionCardSkeleton {...props} />);
  expect(rootStyle().marginTop).toBe(top);
});

test.each([
  ['rtl', { os: 'ios', notch: 'island' }, 175],
  ['ltr', { os: 'ios', notch: 'notch' }, 165],
  ['ltr', { os: 'android', notch: 'none' }, 145],
] as const)('below the header of %s phones like %j they start %i points down', (way, phone, top) => {
  // Gives the modules a fresh registry, so the changed phone and direction don't reach the other
  // tests. The placeholders are required last, after both are set, so that whatever they read
  // while loading is already that of the case.
  jest.isolateModules(() => {
    Object.assign(require('#/platform/device').device, phone);
    const direction = require('#/platform/direction');
    direction.setDirection(way);
    direction.restart();
    // Called as a plain function and not rendered, which works only while the component uses no
    // hooks and returns an element with a `tree` whose style is a single object.
    expect(
      require('#/features/auctions/widgets/listPlaceholders').AuctionCardSkeleton({}).props.tree.style
        .marginTop,
    ).toBe(top);
  });
});

test('a screen can say how many cards, how high the first block and where the line', () => {
  // Nine blocks make one card, in line with 18 for two and 27 for three in `EXPECTED`. So one card
  // is the default, and 0 is taken at its word.
  render(<VirediroPropertyListSkeleton />);
  expect(blocks()).toHaveLength(9);
  render(<VirediroPropertyListSkeleton noOfCards={0} />);
  expect(blocks()).toHaveLength(0);
  render(<UnitListSkeleton />);
  expect(sizes()[0]).toBe('100% x 70');
  render(<SingleFeildSkeleton parentStyle={{ alignItems: 'flex-start' }} />);
  expect(rootStyle().alignItems).toBe('flex-start');
});

// Only missing plots count as none: the samples pass an empty object as `kmlDataPlots` and get
// their three blocks.
test('without plots there is no map to wait for', () => {
  render(<MdpSquareKMLSkeleton />);
  expect(blocks()).toHaveLength(0);
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('the cross of the bid page leaves it once, and does nothing without a way back', () => {
  const pop = jest.fn();
  const { rerender } = render(<AuctionBidTimerSkeleton navigation={{ pop }} />);
  fireEvent.press(screen.getByRole('button', { name: 'إغلاق' }));
  expect(pop).toHaveBeenCalledTimes(1);
  rerender(<AuctionBidTimerSkeleton />);
  // There is no check after this press, because the point is that it doesn't throw when
  // `navigation` is missing.
  fireEvent.press(screen.getByRole('button'));
});
