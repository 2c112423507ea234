import { boundsOf } from '#/domain/places/geo';
import type { Offer, Ring } from '../../world/records';
import type { Found } from '../listings/listings';
import { readPoint, type Wish } from '../listings/wishes';

/** The part of a phone's screen that a framed place fills, in points. */
const FRAME = { width: 340, height: 480 };
const SCREEN_WIDTH = 390;
/** From this scale on, a few streets fill the screen and every listing gets its pin. */
const STREET_SCALE = 50_000;

/** Points per degree on the asking phone: it shows its box, or else the outlines of the searched places. */
function scaleOf(found: readonly Found[], { geo_bounding_box: box, districtId }: Wish) {
  const [left, right] = [readPoint(box?.top_left), readPoint(box?.bottom_right)];
  if (left && right) return SCREEN_WIDTH / (right[0] - left[0]);
  const hasDistricts = [districtId ?? []].flat().length > 0;
  const rings = new Set<Ring>(
    found.flatMap(({ offer: { district } }) => (hasDistricts ? [district.outline] : district.city.outline)),
  );
  const [west, south, east, north] = boundsOf([...rings]) ?? [0, 0, 1, 1];
  return Math.min(FRAME.width / (east - west), FRAME.height / (north - south));
}

/** The room that a pin needs, in points: a range of prices and a rent are wider, a developer's logo is higher. */
function roomOf(offer: Offer, isArabic: boolean) {
  const isProject = offer.type !== 'listing';
  const hasLogo = isProject && offer.package === 'premium';
  const isRent = offer.type !== 'plan' && offer.purpose === 'rent';
  const price = isProject && !hasLogo ? 140 : 90;
  return { width: price * (isArabic ? 1.25 : 1) + (isRent ? 35 : 0), height: hasLogo ? 60 : 36 };
}

/** The best listings whose pins don't cover each other; zooming in brings the rest. */
export function withRoomForPins(found: readonly Found[], wish: Wish, isArabic: boolean) {
  const scale = scaleOf(found, wish);
  if (scale >= STREET_SCALE) return found;
  const taken: { left: number; right: number; bottom: number; top: number }[] = [];
  return found.filter(({ offer }) => {
    const { width, height } = roomOf(offer, isArabic);
    const [x, y] = [offer.point[0] * scale, offer.point[1] * scale];
    const pin = { left: x - width / 2, right: x + width / 2, bottom: y, top: y + height };
    const isCovered = taken.some(
      other =>
        pin.left < other.right && other.left < pin.right && pin.bottom < other.top && other.bottom < pin.top,
    );
    if (!isCovered) taken.push(pin);
    return !isCovered;
  });
}
