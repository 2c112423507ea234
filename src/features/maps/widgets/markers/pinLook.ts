/*
 * Decides what a listing's price marker says and how it is coloured, without drawing anything.
 * pinKind sorts the listing into one of five kinds, and pinLook turns that kind and the selected
 * and visited state into fill, border, ink and glyph. Plain, verified and project pins share
 * ordinaryLook, while the premium kinds have looks of their own. The label is worked out
 * separately by pinLabel.
 */
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { type Gradient, tone } from '#/components/theme/colors';
import type { Id } from '#/domain/listing/listingRecord';
import { flags } from '#/services/flags';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

/** What a price marker reads of its listing. */
export type PinProperties = {
  id?: Id | null;
  /** Ready to show. */
  price?: string;
  /** The type's name, for a listing without a price. */
  showPropertyType?: string | false;
  showMarker?: boolean;
  /**
   * Read by truthiness, so 1 counts the same as true.
   */
  isVerified?: boolean | number | null;
  propIdentityTypeId?: Id | null;
  subsPkg?: string | null;
  /** The developer's branding. */
  logo?: string;
  pinBgColor?: string;
  pinTextColor?: string;
};

export type PinKind = 'plain' | 'project' | 'verified' | 'premium' | 'premiumProject';

/**
 * The order of the checks sets precedence. A compound is settled first, so it never becomes
 * 'premium' or 'verified'. With the premium flag off, a premium listing falls through to
 * 'verified' or 'plain'.
 */
export function pinKind({ propIdentityTypeId, subsPkg, isVerified }: PinProperties): PinKind {
  if (same(propIdentityTypeId, consts.PROPERTY_COMPOUND_TYPE_ID))
    return subsPkg === consts.PREMIUM_LISTING_COMPOUND ? 'premiumProject' : 'project';
  if (subsPkg === consts.PREMIUM_LISTING && flags.IS_PREMIUM_LISTING) return 'premium';
  return isVerified ? 'verified' : 'plain';
}

export const rentSuffix = () => `/ ${strings('search.rentType')}`;

/**
 * A type name wins even when there is a price, so callers set it only for listings that should
 * show it. Any purpose other than buying adds the rent suffix, and leaving the purpose out means
 * buying.
 */
export function pinLabel({ showPropertyType, price }: PinProperties, purpose: string = consts.PROPERTY_BUY) {
  if (showPropertyType) return showPropertyType;
  if (!price) return 'NA';
  return purpose === consts.PROPERTY_BUY ? price : price + rentSuffix();
}

type PinLook = { fill: string | Gradient; border: string; borderWidth?: number; ink: string; glyph?: string };
export type PinState = { isSelected?: boolean; isVisited?: boolean };

const PREMIUM: Gradient = [tone.goldLine, tone.amber];

/**
 * Visited is tested before selected, so a pin that is both stays grey and selection changes only
 * its border width, from 1.2 to 1.
 */
function ordinaryLook({ isSelected, isVisited }: PinState): PinLook {
  const borderWidth = isSelected ? 1 : 1.2;
  if (isVisited) return { fill: tone.mist, border: tone.quiet, borderWidth, ink: tone.ink };
  if (isSelected) return { fill: tone.white, border: tone.accent, borderWidth, ink: tone.ink };
  return { fill: tone.accent, border: tone.white, borderWidth, ink: tone.white };
}

/** Premium pins keep their look when they have been visited. */
export function pinLook(pin: PinProperties, state: PinState): PinLook {
  const { logo, pinBgColor, pinTextColor } = pin;
  const tick = pin.isVerified ? ICONOGRAPHY.TICK_OUTLINE : undefined;
  switch (pinKind(pin)) {
    case 'premiumProject':
      // The brand colour needs logo, background and text colour together; if one is missing or
      // empty, the gradient is used. No border width is set for the premium kinds, which leaves it
      // to the Callout.
      return {
        fill: logo && pinBgColor && pinTextColor ? pinBgColor : PREMIUM,
        border: state.isSelected ? tone.gold : tone.white,
        ink: pinTextColor || tone.ink,
      };
    case 'premium':
      // Selection swaps the gradient for a dark fill with white text, as `isVisited` plays no part
      // here.
      return state.isSelected
        ? { fill: tone.ink, border: tone.white, ink: tone.white, glyph: tick }
        : { fill: PREMIUM, border: tone.white, ink: tone.ink, glyph: tick };
    case 'project':
      return { ...ordinaryLook(state), glyph: ICONOGRAPHY.BUILDING };
    default:
      // Covers plain and verified pins; a plain one has no tick, because pinKind gives 'plain'
      // only when `isVerified` is falsy.
      return { ...ordinaryLook(state), glyph: tick };
  }
}

/** A developer's logo is about as wide as the label below it. */
export const logoWidth = (label: string) => Math.max(64, label.length * 6);
