import { daysSince, getDateTimeFormat } from '#/services/dates';
import { priceConverter, priceRange, withCount } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { REQ_ACTIVE, REQ_CLOSED, REQ_INACTIVE, type RequirementRecord } from './records';

/** A list of numbers takes the plural, whatever its last one is. */
const MANY = 3;

const partsOf = (text = '') =>
  text
    .split(',')
    .map(part => part.trim())
    .filter(Boolean);

/** A list in one line; beyond the limit it ends in three dots. */
export const separated = (parts: readonly string[], limit = parts.length) =>
  parts.slice(0, limit).join(strings('MyRequirementDetails.comma')) + (parts.length > limit ? '...' : '');

/** "Studio, 1, 9+ bedrooms"; empty without bedrooms. */
export function bedroomsText(bedrooms?: string, limit?: number) {
  const counts = partsOf(bedrooms);
  if (!counts.length) return '';
  const names = counts.map(count =>
    count === '0' ? strings('filter.studio') : count === '10' ? '9+' : count,
  );
  // A studio is named, not counted.
  const [only = '', ...others] = names.filter((_, at) => counts[at] !== '0');
  if (!others.length)
    return separated(
      names.map(name => (name === only ? withCount(name, 'lite.postRequirement.bedrooms') : name)),
    );
  return `${separated(names, limit)} ${strings('lite.postRequirement.bedrooms', { count: MANY })}`;
}

export function getSharedTiming(createdAt?: string, now = Date.now()) {
  const count = daysSince(createdAt ?? '', now);
  if (Number.isNaN(count)) return '';
  return count < 1
    ? strings('lite.postRequirement.sharedTextToday')
    : strings('lite.postRequirement.sharedText', { count });
}

export type RequirementTag = 'featured' | 'active' | 'inactive' | 'closed';

export function tagsOf({ statusSlug, premiumPkgPurchased }: RequirementRecord): RequirementTag[] {
  if (statusSlug === REQ_INACTIVE) return ['inactive'];
  if (statusSlug !== REQ_ACTIVE && statusSlug !== REQ_CLOSED) return [];
  const status = statusSlug === REQ_ACTIVE ? 'active' : 'closed';
  return premiumPkgPurchased ? ['featured', status] : [status];
}

/** What cards and pages show of a requirement. */
export function requirementView(record: RequirementRecord, { isPaymentBlocked = false } = {}) {
  const { premiumPkgPurchased, eligibleToUpgrade, statusSlug = REQ_ACTIVE } = record;
  const [least, most] = [record.min, record.max].filter(amount => priceConverter(amount) != null);
  const isOffered = eligibleToUpgrade && !isPaymentBlocked && statusSlug === REQ_ACTIVE;
  return {
    types: separated(partsOf(record.propertyType)),
    /** Without the currency. */
    budget: most == null ? String(priceConverter(least) ?? '') : priceRange(least, most),
    date: getDateTimeFormat(record.createdOn?.replaceAll('"', '')),
    plan: premiumPkgPurchased ? 'bought' : isOffered ? 'offer' : 'none',
    /** For analytics events. */
    eligiblity: premiumPkgPurchased
      ? consts.ALREADY_UPGRADED
      : eligibleToUpgrade
        ? consts.ELIGIBLE
        : consts.NOT_ELIGIBLE,
  } as const;
}

/** The first WhatsApp message to a matched broker. The card may stand before the requirement's city is known. */
export const brokerMessage = (name: string, city = strings('search.allSaudi')) =>
  `${`${strings('MyRequirementDetails.hi')} ${name}`.trim()}${strings('MyRequirementDetails.whatsAppMsg1')} ${city}${strings('MyRequirementDetails.whatsAppMsg2')}`;
