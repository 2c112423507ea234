import { NewHeader } from '#/components/headers/NewHeader';
import { Page, PageBody } from '#/components/pages/Page';
import { RichText } from '#/components/words/RichText';
import { markupOf } from '#/features/detail/widgets/facts/descriptions';
import type { ScreenProps } from '#/services/screens';

/** The whole description of a project or plan. */
export const AboutProjectDescription = ({ route }: ScreenProps<'PROJECT_DESCRIPTION_VIEW'>) => (
  <Page testID="projectDescription">
    <NewHeader handleBackNav title={route?.params?.title ?? ''} />
    <PageBody isLast>
      <RichText markup={markupOf({ description: route?.params?.description })} />
    </PageBody>
  </Page>
);
