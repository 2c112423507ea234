import { Canvas } from '#/components/pictures/Canvas';
import type { DrawingProps } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { Circle, Path, Rect } from '#/platform/svg';
import { files } from './files';
import { disc, glyph, logo, pin, scene, shape, word } from './shapes';

/*
 * The small drawings of the app, each at its usual size: `<InfoIcon />`, `<PremiumCrown width={17} height={17} />`.
 */

// Signs beside words
export const AddIcon = glyph('plus', 16, tone.accent);
export const AuctionOutlineSVG = glyph('auction-outline', 18);
export const Calculator = glyph('calculator', 24, tone.accent);
export const HomeIconSVG = glyph('home', 20);
export const InfoIcon = glyph('information', 16);
export const POST_PROPERTY_NEW = glyph('post-property', 24, tone.accent);
export const PremiumCrown = glyph('crown', 17, tone.gold);
export const Rent = glyph('rent', 24, tone.accent);
export const RiyadhBank = glyph('bank', 32);
export const RatingStar = glyph('star', 20, tone.amber);
export const RatingFilledStar = glyph('star-filled', 20, tone.amber);

// Ticks
export const YellowTick = glyph('check', 10, tone.gold);

// The bottom bar
export const DealsTabIcon = glyph('sale', 22, tone.accent);
export const DealsMoreArrow = (props: DrawingProps) => (
  <Canvas width={props.width ?? 40} height={props.height ?? 56} viewBox="0 0 40 56" style={props.style}>
    <Path
      d="M6 4c22 4 30 22 26 46M22 42l10 9l7 -11"
      stroke={props.color ?? tone.white}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </Canvas>
);

// Money and auctions
export const AuctionRegisteredUser = disc('auction-registered-user', 44, tone.accent, tone.accentTint);
export const AuctionDeposit = disc('auction-deposit', 44, tone.accent, tone.accentTint);
export const AuctionBid = disc('auction-bid', 44, tone.accent, tone.accentTint);
export const QuickBid = disc('quick-bid', 44, tone.accent, tone.accentTint);
export const Special = disc('special', 72, tone.gold, tone.goldTint);

// Questions and outcomes
export const DeactivateIcon = disc('deactivate', 64, tone.red, tone.redTint, 0.45);
export const QuestionMarkSVG = disc('question', 64, tone.accent, tone.accentTint, 0.45);
export const IAMVerifyLogo = disc('identity', 72, tone.accent, tone.accentTint, 0.45);
export const Avatar = disc('profile', 120, tone.accent, tone.accentTint, 0.45);

// Maps
export const MapLocationPin = pin(tone.accent, undefined, 48);
export const MarkerBlueMB = pin(tone.accent, 'home-filled', 48);
export const RedMarkerMb = pin(tone.red, undefined, 48);

/** Somewhere in here: the area of an approximate position. */
export const MarkerRoundMB = ({ width = 120, height = width, style }: DrawingProps) => (
  <Canvas width={width} height={height} viewBox="0 0 120 120" style={style}>
    <Circle
      cx={60}
      cy={60}
      r={58}
      fill={tone.accent}
      fillOpacity={0.16}
      stroke={tone.accent}
      strokeWidth={2}
    />
  </Canvas>
);

/** A part of a city: its square among the nine. */
const zone = (column: number, row: number) => (props: DrawingProps) => (
  <Canvas width={props.width ?? 24} height={props.height ?? 24} viewBox="0 0 24 24" style={props.style}>
    {[0, 1, 2].flatMap(y =>
      [0, 1, 2].map(x => (
        <Rect
          key={`${x}${y}`}
          x={2 + x * 7}
          y={2 + y * 7}
          width={6}
          height={6}
          rx={1.5}
          fill={x === column && y === row ? tone.accent : tone.accentLine}
        />
      )),
    )}
  </Canvas>
);
export const NorthZone = zone(1, 0);
export const EastZone = zone(2, 1);
export const SouthZone = zone(1, 2);
export const WestZone = zone(0, 1);
export const CenterZone = zone(1, 1);

/** What the price marker of a listing tells: seen, saved, contacted. */
const MARKER = '#535353';
export const HeartSvg = shape(12, 11, 'M6 11L1.1 6.1A3.2 3.2 0 0 1 6 1.9a3.2 3.2 0 0 1 4.9 4.2z', MARKER);
export const SeenSvg = shape(
  12,
  11,
  'M6 1.5C3 1.5 1 3.8 0 5.5c1 1.7 3 4 6 4s5-2.3 6-4c-1-1.7-3-4-6-4zM6 8.3a2.8 2.8 0 1 1 0-5.6a2.8 2.8 0 0 1 0 5.6zM6 7a1.5 1.5 0 1 0 0-3a1.5 1.5 0 0 0 0 3z',
  MARKER,
);
export const ContactedSvg = shape(
  10,
  12,
  'M5 6a3 3 0 1 0 0-6a3 3 0 0 0 0 6zM0 12v-.8A4.2 4.2 0 0 1 4.2 7h1.6A4.2 4.2 0 0 1 10 11.2v.8z',
  MARKER,
);

// Words that stay in their language
export const NewGreen = word('New', tone.green, tone.greenTint);
export const NewGreenAr = word('جديد', tone.green, tone.greenTint);
export const NewTagtabDeals = word('New', tone.white, tone.green);
export const NewTagtabDealsAr = word('جديد', tone.white, tone.green);
export const SelvarLogoSvg = logo('en', tone.accent);
export const SelvarLogoSvgAr = logo('ar', tone.accent);
export const SelvarLogoWhiteSvg = logo('en', tone.white);
export const SelvarLogoWhiteArSvg = logo('ar', tone.white);

// Grounds, pointers and lines
export const SoldRentedBig = shape(48, 220, 'M0 0h48v220l-24-16l-24 16z', tone.red, {
  preserveAspectRatio: 'none',
});

/** A ring of the colours of all states. */
export const CircularMultiColor = ({ width = 20, height = width, style }: DrawingProps) => (
  <Canvas width={width} height={height} viewBox="0 0 20 20" style={style}>
    <Path d="M10 10V0a10 10 0 0 1 10 10z" fill={tone.accent} />
    <Path d="M10 10h10a10 10 0 0 1-10 10z" fill={tone.green} />
    <Path d="M10 10v10A10 10 0 0 1 0 10z" fill={tone.amber} />
    <Path d="M10 10H0A10 10 0 0 1 10 0z" fill={tone.red} />
  </Canvas>
);

// Small scenes
export const AuctionThanku = scene(files.thanks, 240, 192);
export const Congrats = disc('trophy', 48, tone.gold, tone.goldTint);
export const CongratsInsights = scene(files.celebrated, 240, 192);
export const PostPropertyBannerIMG = scene(files.postBanner, 146, 100);
export const PPBanner = scene(files.postStrip, 136, 68);
export const VerifiedUser = scene(files.verified, 160, 128);
export const Watch = scene(files.soon, 200, 160);
