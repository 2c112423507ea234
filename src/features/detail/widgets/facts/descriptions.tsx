import { use } from 'react';
import { DetailSection } from '#/components/pages/DetailSection';
import { Fold } from '#/components/words/Fold';
import { lengthOf } from '#/components/words/RichText';
import type { DetailInfo } from '#/domain/listing/detailRecord';
import type { BlockProps } from '#/features/listings/openListing';
import { decodeHTMLEntities } from '#/services/markup';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { PageAnchors } from '../../scroll';

/** Servers escape the advertiser's markup; decoded, it is still drawn only through `RichText`'s short list of tags. */
export const markupOf = ({ description = '' }: DetailInfo) => decodeHTMLEntities(description.trim());

type DescriptionProps = BlockProps & {
  /** Replaces the heading, as the pages of group auctions and of the auction centre do. */
  title?: string;
};

const headingOf = ({ listing, title }: DescriptionProps) =>
  title ?? strings(listing.view.isWhole ? 'compound.projectDetail' : 'propertyInfo.propertyDescription');

/** The description, which unfolds in place. With `hasSheet` a very long one opens in a sheet instead. */
export function DescriptionWidget({ hasSheet, ...props }: DescriptionProps & { hasSheet?: boolean }) {
  const anchors = use(PageAnchors);
  const { info, isWhole } = props.listing.view;
  const text = markupOf(info);
  const length = lengthOf(text);
  if (!length) return null;
  return (
    <DetailSection title={headingOf(props)}>
      <Fold
        text={text}
        title={headingOf(props)}
        limit={isWhole ? consts.MINIMUM_RENDER_CHARACTER_LENGHT : consts.MINIMUM_RENDER_CHARACTER_LENGHT_120}
        more={hasSheet && length > consts.MINIMUM_RENDER_CHARACTER_LENGHT_500 ? 'sheet' : 'here'}
        onFold={anchors?.scrollBy}
      />
    </DetailSection>
  );
}

/** The start of the description, for pages that show the whole of it on a page of its own. */
export function PropertyDescriptionWidget({
  onSeeMore,
  ...props
}: DescriptionProps & { onSeeMore: (description: string) => void }) {
  const info: DetailInfo = props.listing.view.info;
  return (
    <DetailSection title={headingOf(props)}>
      <Fold
        text={markupOf(info)}
        limit={consts.MINIMUM_RENDER_CHARACTER_LENGHT}
        more="page"
        onMore={() => onSeeMore(info.description ?? '')}
      />
    </DetailSection>
  );
}
