import { SimpleCustomHeader } from '#/components/headers/SimpleCustomHeader';
import { Page, PageBody } from '#/components/pages/Page';
import { RichText } from '#/components/words/RichText';
import { markupOf } from '#/features/detail/widgets/facts/descriptions';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';

/** The whole description of a project or plan. */
export function AboutProjectDescription({ route }: ScreenProps<'PROJECT_DESCRIPTION_VIEW'>) {
  const navigation = useAppNavigation();
  return (
    <Page testID="projectDescription">
      <SimpleCustomHeader title={route?.params?.title} onClose={navigation.goBack} />
      <PageBody isLast>
        <RichText markup={markupOf({ description: route?.params?.description })} />
      </PageBody>
    </Page>
  );
}
