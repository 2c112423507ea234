/*
 * Builds drawing components, mostly by calling small factories once at load: `glyph` for a single
 * sign, `disc` for a sign on a round ground, `mark` for boxes and rings, `word` for lettering,
 * `shape` and `dashes` for grounds and lines, and `scene` for pictures from `files`. The factories
 * fix the default size and colours, and what comes back is used as a component. A few drawings
 * that no factory covers are written out with `Canvas` and `Path`. Those use absolute coordinates
 * within their `viewBox`, so a path and its box have to change together.
 */
import { files } from '#/components/assets/files';
import { dashes, disc, glyph, mark, scene, shape, word } from '#/components/assets/shapes';
import { Canvas } from '#/components/pictures/Canvas';
import type { DrawingProps } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { Path, Svg } from '#/platform/svg';

// Drawings that no page uses today; `/kit` shows them.

// Arrows and crosses
export const ArrowDownSVG = glyph('chevron-down', 12);
/**
 * The arguments are the sign, its size and a colour. ArrowDownSVG above gives no colour and is
 * left to the default of `glyph`.
 */
export const DownArrow = glyph('chevron-down', 14, tone.ink);
export const UpArrow = glyph('chevron-up', 14, tone.ink);
export const RightArrow = glyph('chevron-right', 14, tone.accent);
/**
 * White, so it needs a coloured ground; on a white page it would not be seen.
 */
export const ForwardArrowSVG = glyph('chevron-right', 14, tone.white);
export const FullArrowRight = glyph('arrow-right', 18, tone.accent);
export const LinkMove = glyph('external-link', 14, tone.accent);
export const CloseBlack = glyph('close', 14, tone.ink);
export const CrossSVG = glyph('close', 9, tone.accent);
export const Remove = glyph('close', 11, tone.ink);
export const CloseFillGray = glyph('close-filled', 18, tone.faint);
/**
 * `disc` takes the sign, the size and two colours, here white on ink. The colours have the same
 * type, so exchanging them passes type checking and yields an inverted drawing.
 */
export const CloseFillSVG = disc('close', 50, tone.white, tone.ink, 0.3);

// Signs beside words
export const Add = glyph('plus', 16, tone.accent);
export const AddCircle = glyph('circle-plus', 18, tone.accent);
export const AuctionNew = glyph('auction-outline', 24, tone.accent);
export const Call = glyph('call', 18, tone.accent);
export const EditGraySVG = glyph('edit', 14);
export const EWallet = glyph('ewallet', 24, tone.accent);
export const FilterSVG = glyph('filter-new', 16, tone.accent);
export const InfoIconDottedSVG = glyph('information', 16);
export const InfoYellowIconSvg = glyph('information-filled', 16, tone.gold);
/**
 * Equal to InfoYellowIconSvg in sign, size and colour; RejectInfo differs from both by its size of
 * 18.
 */
export const YellowIIcon = glyph('information-filled', 16, tone.gold);
export const RejectInfo = glyph('information-filled', 18, tone.gold);
export const ProfileAgent = glyph('agent', 20);
export const Refund = glyph('receipt-refund', 17, tone.accent);
export const Secure = glyph('shield-check', 17, tone.accent);
export const SettingsGear = glyph('cog-outline', 25, tone.ink);
export const StarBadge = glyph('featured-agent-badge', 18, tone.gold);
export const Translate = glyph('language', 24, tone.accent);
export const TooltipMarker = glyph('map-marker-filled', 16, tone.accent);
export const Trophy = glyph('trophy', 20, tone.gold);
/**
 * The same arguments as Trophy, so despite the name it is not lighter.
 */
export const LightTrophy = glyph('trophy', 20, tone.gold);

// Ticks
export const BlueTick = glyph('verified-tick', 21, tone.accent);
export const CheckSVG = disc('check', 72, tone.white, tone.green);
export const CircleTickSVG = glyph('tick-filled', 20, tone.green);
export const GreenTick = glyph('tick-filled', 16, tone.green);
export const RightTick = glyph('check', 16, tone.accent);

// What marks a choice
export const CheckBox = mark('box');
export const CheckboxInactive = mark('box');
export const CheckboxOutline = mark('box');
export const CheckboxActive = mark('box', 'tick');
export const CheckboxActiveLite = mark('box', 'tick');
export const CheckBoxFill = mark('box', 'tick');
export const CheckBoxTick = mark('box', 'tick');
export const CheckSelect = mark('box', 'tick');
/**
 * A ring with a tick, while the radio marks below hold a dot; both have the plain ring as their
 * unchosen partner.
 */
export const CheckedCircle = mark('ring', 'tick');
export const UncheckedCircle = mark('ring');
export const RadioActive = mark('ring', 'dot');
export const RadioActiveBold = mark('ring', 'dot');
export const RadioChecked = mark('ring', 'dot');
export const RadioCircleFilled = mark('ring', 'dot');
export const RadioInActive = mark('ring');
export const RadioUnChecked = mark('ring');
export const RadioCircle = mark('ring');

/** A tick in the upper corner at the end of a chosen row; the corner is curved as the row's is. */
const corner = (path: string, x: number) => (props: DrawingProps) => (
  <Canvas width={props.width ?? 26} height={props.height ?? 26} viewBox="0 0 26 26" style={props.style}>
    <Path d={path} fill={tone.accent} />
    <Path
      d={`M${x} 9l2.5 2.5l5 -5`}
      stroke={tone.white}
      strokeWidth={1.75}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </Canvas>
);
/**
 * The path runs 14 along the top and curves by 12 to reach the right edge at 26, goes down 14 to
 * the lower corner and returns in an arc of radius 26. The round corner is thus at the upper
 * right, where the tick starts at x 13 and ends at 20.5.
 */
export const SelectionEN = corner('M0 0h14a12 12 0 0 1 12 12v14A26 26 0 0 1 0 0z', 13);
/**
 * The ground is mirrored, with its round corner at the upper left, but the tick is only moved: it
 * starts at x 5 and ends at 12.5, still rising to the right, because a flipped tick would look
 * wrong.
 */
export const SelectionAR = corner('M26 0H12A12 12 0 0 0 0 12v14A26 26 0 0 0 26 0z', 5);

// The bottom bar
export const SearchPurpleIcon = glyph('search', 22, tone.accent);
export const SearchGreyIcon = glyph('search', 22);
export const AuctionPurpleIcon = glyph('auction-outline', 22, tone.accent);
export const AuctionGreyIcon = glyph('auction-outline', 22);
export const ProjectPurpleIcon = glyph('projects', 22, tone.accent);
export const ProjectBottomIcon = glyph('projects', 22);
export const MorePurpleIcon = glyph('menu', 20, tone.accent);
export const MoreGreyIcon = glyph('menu', 20);
export const PurplePlus = disc('plus', 48, tone.white, tone.accent, 0.4);

// Money and auctions
export const Blocked = disc('lock-outline', 40, tone.red, tone.redTint, 0.45);
export const Reversed = disc('reverse', 40, tone.accent, tone.accentTint, 0.45);
export const Debited = disc('auction-debit', 40, tone.gold, tone.goldTint, 0.4);
export const Credited = disc('credit', 40, tone.green, tone.greenTint, 0.4);
export const WithdrawItemIcon = disc('withdraw', 40, tone.gold, tone.goldTint, 0.5);
export const CircleLock = disc('lock-outline', 32, tone.red, tone.redTint);
export const CircleReverse = disc('reverse', 32, tone.accent, tone.accentTint);
export const CircleCard = disc('cash', 32, tone.green, tone.greenTint);
export const UpComingClock = glyph('clock', 16, tone.white);
export const LiveSVG = glyph('broadcast', 16, tone.white);
export const AuctionClosedSVG = glyph('auction-outline', 16, tone.white);
export const LockedSVG = glyph('lock-outline', 16, tone.white);
export const ReversedSVG = glyph('reverse', 15, tone.white);
/**
 * Both colours are the same green, so the result is a plain dot of 9.
 */
export const Live = disc('', 9, tone.green, tone.green);
export const BidderDot = glyph('profile-filled', 15);
export const Exclamation = disc('alert', 25, tone.white, tone.gold, 0.55);
export const IncrementSVG = disc('plus', 40, tone.accent, tone.accentTint, 0.4);
/**
 * Keeps the sign, size and proportion of IncrementSVG and changes the colours alone, so the button
 * stays in place when a limit is reached. The minus pair below works the same way.
 */
export const IncrementDisabledSVG = disc('plus', 40, tone.faint, tone.mist, 0.4);
export const DescrimentSVG = disc('minus', 40, tone.accent, tone.accentTint, 0.4);
export const DescrimentDisabledSVG = disc('minus', 40, tone.faint, tone.mist, 0.4);

/** Behind the glyph of a bidding notice. */
export const CalloutGreen = disc('', 40, tone.greenDeep, tone.greenDeep);
export const CalloutRed = disc('', 40, tone.redDeep, tone.redDeep);
export const CalloutOrange = disc('', 40, tone.gold, tone.gold);
export const CalloutWhite = disc('', 40, tone.white, tone.white);

// Questions and outcomes
export const ErrorCross = disc('close', 72, tone.white, tone.red, 0.4);
export const ProfileNudgeIcon = disc('user-profile', 28, tone.accent, tone.white, 0.6);
/**
 * The same component under a second name, not a mirrored one; a change to ProfileNudgeIcon shows
 * in both.
 */
export const ProfileNudgeIconAr = ProfileNudgeIcon;
export const Hourglass = glyph('hourglass', 20, tone.accent);
export const PlayBtnSVG = disc('play', 40, tone.accent, tone.white, 0.4);
export const PlayBtnRoundSVG = disc('play', 56, tone.accent, tone.white, 0.4);

// Hearts over photos
export const HeartWhite = disc('heart', 34, tone.ink, tone.white, 0.52);
export const HeartPurple = disc('heart-filled', 34, tone.red, tone.white, 0.52);

// Maps
export const RelocateMap = disc('locate', 36, tone.accent, tone.white, 0.55);
/**
 * The dot of 10 fits within the paler disc of 24 below, which leaves (24 - 10) / 2 = 7 around it
 * when the two are centred.
 */
export const BlueDotFill = disc('', 10, tone.accent, tone.accent);
export const BlueCircleFill = disc('', 24, tone.accentLine, tone.accentLine);

/** A shield with a tick, 16 by 16, at its place in a badge. */
const shield = (x: number, y: number, ground: string, ink: string, size = 16) => (
  <Svg x={x} y={y} width={size} height={size} viewBox="0 0 16 16">
    <Path d="M8 0l6.5 2.3v5C14.5 11.5 11.8 14.7 8 16C4.2 14.7 1.5 11.5 1.5 7.3v-5z" fill={ground} />
    <Path
      d="M5 8l2.2 2.2L11.2 6"
      stroke={ink}
      strokeWidth={1.6}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </Svg>
);
/**
 * Serves as the ground of the corner and as the ink of the tick, so the tick looks cut out of the
 * white shield. Both uses have to keep the same value for that.
 */
const VERIFIED = '#10A26F';
/**
 * The path fills the triangle above the diagonal from (60, 0) to (0, 60) and rounds only the outer
 * corner, by 8. The shield spans 10 to 26 across and 12 to 28 down; its far corner adds up to 54,
 * below the 60 of the diagonal, so it stays inside the green.
 */
export const VerifiedCornerLeft = ({ width = 60, height = 60, ...rest }: DrawingProps) => (
  <Canvas width={width} height={height} viewBox="0 0 60 60" {...rest}>
    <Path d="M0 60V8a8 8 0 0 1 8-8h52z" fill={VERIFIED} />
    {shield(10, 12, tone.white, VERIFIED)}
  </Canvas>
);
/**
 * The mirror image of the left corner. The shield's x follows from the width: 60 - 10 - 16 = 34.
 * It is placed anew and not flipped, so its tick keeps its direction.
 */
export const VerifiedCornerRight = ({ width = 60, height = 60, ...rest }: DrawingProps) => (
  <Canvas width={width} height={height} viewBox="0 0 60 60" {...rest}>
    <Path d="M60 60V8a8 8 0 0 0-8-8H0z" fill={VERIFIED} />
    {shield(34, 12, tone.white, VERIFIED)}
  </Canvas>
);
/**
 * A white ground that flares at its upper left and lower right ends, so that it runs smoothly into
 * the edges beside it. The shield is drawn at 14 while its own box stays 16, which scales the
 * shield and its tick by 0.875.
 */
export const VerifiedCornerPurple = ({ width = 36, height = 36, ...rest }: DrawingProps) => (
  <Canvas width={width} height={height} viewBox="0 0 36 36" {...rest}>
    <Path d="M0 0h36v36c0-6-3-9-9-9h-8a10 10 0 0 1-10-10V9c0-6-3-9-9-9z" fill={tone.white} />
    {shield(17, 5, '#6F10A2', tone.white, 14)}
  </Canvas>
);

// Words that stay in their language
export const VerifiedTextAr = word('موثّق', tone.white);
export const VerifiedTextArBlue = word('موثّق', tone.accent);
/**
 * Drawn in white in spite of its name, so it needs a dark or coloured ground.
 */
export const FeaturedTextArBlue = word('مميّز', tone.white);
/**
 * The further arguments add a ground colour and a size to the lettering; the three words above
 * give neither.
 */
export const FeaturePlusV2 = word('Featured Plus', tone.ink, tone.goldLine, 12);
export const FeaturePlusV2Ar = word('مميّز بلس', tone.ink, tone.goldLine, 12);
export const AuctionClosedEn = word('Auction closed', tone.white, tone.ink, 18);
export const AuctionClosedAr = word('انتهى المزاد', tone.white, tone.ink, 18);

// Grounds, pointers and lines
const SLANTED = 'M4 0h70l-7 17a5 5 0 0 1-4.6 3H4a4 4 0 0 1-4-4V4a4 4 0 0 1 4-4z';
export const SlantedRectangle = shape(74, 20, SLANTED, tone.white);
export const SlantedRectanglePurple = shape(74, 20, SLANTED, tone.plum);
export const FeaturePlusTag = shape(
  96,
  24,
  'M4 0h92l-8 20.5a5 5 0 0 1-4.7 3.5H4a4 4 0 0 1-4-4V4a4 4 0 0 1 4-4z',
  tone.goldLine,
);
/**
 * A diagonal band across the upper left corner, from 40 to 64 along both edges; the corner itself
 * stays empty and shows what is beneath.
 */
export const SoldRented = shape(64, 64, 'M0 64V40L40 0h24z', tone.red);
/**
 * Points upwards: the base lies at the bottom of the box, and the arc of radius 1.4 between x 6
 * and 8 blunts the tip.
 */
export const Triangle = shape(14, 8, 'M0 8L6 1a1.4 1.4 0 0 1 2 0l6 7z', tone.ink);
/**
 * Takes the full width at a fixed height of 88. Switching off the aspect ratio lets the curve
 * stretch sideways; with it, the drawing would keep 390 to 88 and leave gaps on a wider screen.
 */
export const BottomPart = shape(390, 88, 'M0 88V40C90 12 140 0 195 0s105 12 195 40v48z', tone.page, {
  width: '100%',
  height: 88,
  preserveAspectRatio: 'none',
});
/**
 * A pattern of 4 and 4 repeats every 8, so a length of 120 holds 15 whole repeats and does not end
 * in a cut one.
 */
export const Dashed = dashes(120, [4, 4]);
export const DashLine = dashes(320, [6, 5]);
export const DottedLine = dashes(320, [1, 4]);
/**
 * The only call that sets the third argument of `dashes`; the three lines above leave it out.
 */
export const Connect = dashes(40, [3, 4], true);

/** The dial of what one can afford: easy, within reach, hard. */
export const MeterSVG2 = ({ width = 280, height, style }: DrawingProps) => (
  <Canvas width={width} height={height ?? width / 2} viewBox="0 0 280 140" style={style}>
    {[
      ['M14 140A126 126 0 0 1 74.5 32.2', tone.greenSoft],
      ['M80 29A126 126 0 0 1 200 29', tone.amber],
      ['M205.5 32.2A126 126 0 0 1 266 140', tone.redSoft],
    ].map(([path, colour]) => (
      <Path key={path} d={path} stroke={colour} strokeWidth={22} fill="none" />
    ))}
  </Canvas>
);
/**
 * Ink in both colours, so it is a plain dark disc to put something else on.
 */
export const CIRCULAR_BASE = disc('', 50, tone.ink, tone.ink);

// Small scenes
export const AddPropertySVG = scene(files.post, 240, 192);
export const ConnectBrokersImg = scene(files.brokers, 240, 192);
export const Error_404 = scene(files.missing, 240, 192);
export const IneligibleDesign = scene(files.unsuited, 200, 160);
export const MiniPlaceholder = scene(files.noPhoto, 60, 48);
export const PurpleHourglass = scene(files.waiting, 200, 160);
export const ThankyouDesign = scene(files.thanks, 165, 132);
export const TimesUp = scene(files.late, 160, 128);
export const ZaruvaContactUs = scene(files.support, 240, 192);
