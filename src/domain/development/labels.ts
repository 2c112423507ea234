import type { ListingView } from '#/domain/listing/listing';
import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { PlotItem, ProjectRecord, Tag } from './records';

type Look = 'accent' | 'green' | 'gold' | 'goldStrong' | 'red' | 'grey';
type Label = { text?: string; look: Look; tick?: boolean };

const LOOKS: Record<string, Look | undefined> = {
  project: 'accent',
  muhakatat: 'accent',
  verified: 'accent',
  available: 'green',
  sold: 'red',
};

function labelOf({ type = '', name }: Tag, view: ListingView, userId?: Id): Label {
  if (name === 'Verified') return { text: strings('detailCarousal._verified'), look: 'green', tick: true };
  if (type !== 'reserved') return { text: name, look: LOOKS[type] ?? 'grey' };
  const isOwn =
    view.standing === 'reserved' && userId && same((view.record as PlotItem).reservation?.userId, userId);
  return { text: name, look: isOwn ? 'accent' : 'gold' };
}

/** The labels at the head of a page. A record without labels of its own gets none at all. */
export function labelsOf(view: ListingView, { wasSeen, userId }: { wasSeen?: boolean; userId?: Id } = {}) {
  const tags = view.isWhole ? (view.record as ProjectRecord).projectInfo?.labels : view.info.tags;
  if (!tags?.length) return [];
  const subsPkg = view.record.packageData?.subsPkg ?? '';
  const labels = tags.map(tag => labelOf(tag, view, userId));
  if (wasSeen)
    labels.splice(view.kind === 'plan' ? 1 : 0, 0, { text: strings('detailCarousal.seen'), look: 'grey' });
  if (subsPkg.includes(consts.PREMIUM_TAG))
    labels.unshift({ text: strings('detailCarousal.featuredPlus'), look: 'goldStrong' });
  else if (subsPkg.includes(consts.FEATURED_TAG))
    labels.unshift({ text: strings('detailCarousal.featured'), look: 'gold' });
  return labels;
}
