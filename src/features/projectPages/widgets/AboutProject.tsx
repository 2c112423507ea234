import { StackActions } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { DetailSection } from '#/components/pages/DetailSection';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Fold } from '#/components/words/Fold';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { markupOf } from '#/features/detail/widgets/facts/descriptions';
import { usePlan, useProject } from '#/features/developments/useParent';
import { type BlockProps, useTrackDetail } from '#/features/listings/openListing';
import { useDoor } from '#/features/session/useDoor';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { Page } from '#/services/stack';
import { strings } from '#/services/texts';

/** Goes back to the project's or plan's page where the person came from there, and otherwise opens it. */
function useOpenParent(isPlan: boolean) {
  const navigation = useAppNavigation();
  const go = useDoor();
  return (id: Id) => {
    const page = isPlan ? routes.MUHAKATAT_DETAIL_PAGE : routes.COMPOUND_DETAIL_PAGE_ROUTE;
    const pages: readonly Page[] = navigation.getState().routes;
    const open = pages.findLastIndex(({ name, trail, params = {} }) => {
      const { param, params: own = param } = params as Partial<Record<'param' | 'params', { id?: Id }>>;
      return name === page && trail === pages.at(-1)?.trail && same(own?.id, id);
    });
    if (open < 0) go(isPlan ? 'plan' : 'project', { id });
    else navigation.dispatch(StackActions.pop(pages.length - 1 - open));
  };
}

/** The start of a project's or plan's description; on the page of a unit or plot, below a link to its parent. */
export function AboutProject({ listing: { view, record, kind } }: BlockProps) {
  const navigation = useAppNavigation();
  const trackDetail = useTrackDetail();
  const isPlan = kind === 'plan' || kind === 'plot';
  const openParent = useOpenParent(isPlan);
  const project = useProject(kind === 'unit' ? view.parent : undefined);
  const plan = usePlan(kind === 'plot' ? view.parent : undefined);
  const about = view.isWhole ? record : (project ?? plan);
  const text = markupOf(about?.projectInfo ?? {});
  if (!about || !text) return null;

  const title = strings(isPlan ? 'muhaktatDetails.aboutMuhakatat' : 'unitDetails.aboutProject');
  const seeMore = () => {
    trackDetail(events.ABOUT_PROJECT_EVENT);
    const { description } = about.projectInfo ?? {};
    navigation.navigate(routes.PROJECT_DESCRIPTION_VIEW, { title, description });
  };
  const openNamed = () => {
    trackDetail(events.PROJECT_NAME);
    openParent(about.id);
  };
  return (
    <DetailSection testID="aboutProject" title={title}>
      {view.isWhole || !about.projectInfo?.title ? null : (
        <Touch role="link" onPress={openNamed} style={styles.link}>
          <Text style={styles.name}>{about.projectInfo.title}</Text>
        </Touch>
      )}
      <Fold text={text} limit={consts.MINIMUM_RENDER_CHARACTER_LENGHT} more="page" onMore={seeMore} />
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start' },
  name: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.accent },
});
