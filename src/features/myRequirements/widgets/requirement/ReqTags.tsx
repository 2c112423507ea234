import { View } from 'react-native';
import { Badge } from '#/components/notices/Badge';
import type { RequirementRecord } from '#/domain/requirement/records';
import { tagsOf } from '#/domain/requirement/view';
import { strings } from '#/services/texts';
import { looks } from '../looks';

const TAGS = {
  featured: { look: 'gold', text: 'lite.postRequirement.featured_req' },
  active: { look: 'green', text: 'lite.postRequirement.activeReq' },
  inactive: { look: 'grey', text: 'rentalContract.inactive' },
  closed: { look: 'dark', text: 'lite.postRequirement.closedReq' },
} as const;

type ReqTagsProps = Pick<RequirementRecord, 'statusSlug' | 'premiumPkgPurchased'> & {
  /** The featured tag stands alone. */
  isReqDetailPage?: boolean;
};

export const ReqTags = ({ isReqDetailPage, ...requirement }: ReqTagsProps) => (
  <View style={looks.row}>
    {tagsOf(requirement)
      .slice(0, isReqDetailPage ? 1 : undefined)
      .map(tag => (
        <Badge key={tag} look={TAGS[tag].look} text={strings(TAGS[tag].text)} />
      ))}
  </View>
);
