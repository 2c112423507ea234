import { ScrollView, StyleSheet } from 'react-native';
import { Contained } from '#/components/pages/Contained';
import { Page } from '#/components/pages/Page';
import { consts } from '#/services/names/consts';
import type { routes } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useHomeData } from '../useHomeData';
import { CuratedCollection } from '../widgets/collections/CuratedCollection';
import { ProfileNudge } from '../widgets/nudge/ProfileNudge';
import { HomeListingCarousels } from '../widgets/rails/HomeListingCarousels';
import { HomeScreenCardSection } from '../widgets/services/HomeScreenCardSection';

/** The home page: the person's searches, the app's services, and what the market offers. */
export function HomeScreenRevamp({
  route: { params = {} } = {},
}: ScreenProps<typeof routes.HOME_PAGE_ROUTE>) {
  const hasOwnPlace = params.parentScreen === consts.PP_LOCATIONPAGE_SCREEN;
  useHomeData(hasOwnPlace);
  return (
    <Page>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.sections}>
        <Contained>
          <HomeScreenCardSection />
        </Contained>
        <Contained>
          <HomeListingCarousels hasOwnPlace={hasOwnPlace} />
        </Contained>
        <Contained>
          <CuratedCollection headerText={strings('homeRevamp.collections')} />
        </Contained>
      </ScrollView>
      <ProfileNudge />
    </Page>
  );
}

const styles = StyleSheet.create({ sections: { gap: 32, paddingVertical: 24 } });
