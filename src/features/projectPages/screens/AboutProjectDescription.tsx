import { useEffect, useEffectEvent } from 'react';
import { SimpleCustomHeader } from '#/components/headers/SimpleCustomHeader';
import { Page, PageBody } from '#/components/pages/Page';
import { RichText } from '#/components/words/RichText';
import { markupOf } from '#/features/detail/widgets/facts/descriptions';
import { useLeaveDetail } from '#/features/listings/leaveDetail';
import type { ScreenProps } from '#/services/screens';

/** The whole description of a project or plan. */
export function AboutProjectDescription({ route }: ScreenProps<'PROJECT_DESCRIPTION_VIEW'>) {
  const { title, description } = route?.params ?? {};
  const leave = useLeaveDetail();
  // A reload in the browser has lost it.
  const start = useEffectEvent(() => {
    if (!description) leave();
  });
  useEffect(() => start(), []);
  return (
    <Page testID="projectDescription">
      <SimpleCustomHeader title={title} onClose={leave} />
      <PageBody isLast>
        <RichText markup={markupOf({ description })} />
      </PageBody>
    </Page>
  );
}
