import { StackActions } from '@react-navigation/native';
import { NewHeader } from '#/components/headers/NewHeader';
import { useBackKey } from '#/components/pages/back';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { StrapiWebView } from '#/components/pages/StrapiWebView';
import { isPage } from '#/platform/phoneTypes';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { coversOthers } from '#/services/stack';
import { strings } from '#/services/texts';
import { useMicrositeHearts } from '../useMicrositeHearts';

/**
 * A broker's own web page, whose listings open and save in the app. A link opens it, so Back leads home, unless
 * something waits beneath.
 */
export function MMMicrosite({ route }: ScreenProps<typeof routes.MM_MICROSITE_ROUTE>) {
  const { microSiteUrl = '' } = route?.params ?? {};
  const navigation = useAppNavigation();
  const pressHeart = useMicrositeHearts();
  const close = () => {
    // The way home would close what the link's page covers.
    if (coversOthers(navigation.getState().routes)) navigation.goBack();
    else navigation.dispatch(StackActions.popTo(routes.HOME_PAGE_ROUTE, undefined, { merge: true }));
  };
  useBackKey(close);
  return (
    <Page>
      <NewHeader onClosePress={close} />
      {isPage(microSiteUrl) ? (
        <StrapiWebView
          isWebpage
          webPageUrl={microSiteUrl}
          onFavPress={pressHeart}
          onCardClick={id => navigation.navigate(routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id } })}
        />
      ) : (
        <OutcomePage
          frame="body"
          tone="problem"
          title={strings('app.somethingWentWrong')}
          buttons={[{ text: strings('lite.postRequirement.exploreProperties'), onPress: close }]}
        />
      )}
    </Page>
  );
}
