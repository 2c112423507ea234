import { Sending } from '#/components/pages/Sending';
import { NewActiveReqPopUp } from '#/features/requirements/widgets/NewActiveReqPopUp';
import type { useRequirementPost } from '../useRequirementPost';

type Props = { post: ReturnType<typeof useRequirementPost>; source?: string };

/** What a page shows over itself while it posts: the question about the active requirement, and the loader. */
export const Posting = ({ post, source }: Props) => (
  <>
    <NewActiveReqPopUp ref={post.consentSheet} source={source} onSubmit={post.consent} throughFormLogin />
    <Sending isOn={post.busy} />
  </>
);
