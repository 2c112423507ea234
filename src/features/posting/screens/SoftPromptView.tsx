import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import type { Id } from '#/domain/listing/listingRecord';
import { isSubUser as hasManager } from '#/domain/people/people';
import { stepForm } from '#/domain/posting/entry';
import { markBusinessPromptSeen } from '#/features/results/state/results';
import { selectAppConfig, useUser } from '#/features/session/selectors';
import { openAddress } from '#/platform/phone';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { destinationOf, routes } from '#/services/names/routes';
import { goTo, useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { useScreenTrail } from '#/services/screenTrail';
import { useApp, useAppDispatch } from '#/state/actions';
import { BusinessAppOffer } from '../widgets/businessApp/BusinessAppOffer';
import { usePromptEvent } from '../widgets/businessApp/usePromptEvent';
import { LightHeader } from '../widgets/entry/LightHeader';

/** What the offer stands in place of: a draft, my listings, the sub-users, or else a new listing. */
type Opener = { propertyId?: Id; draftProperty?: boolean; myPropertyList?: boolean; isSubUser?: boolean };

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.SOFT_PROMPT_VIEW]: (Opener & { screen?: string; params?: Opener }) | undefined;
  }
}

function pageTypeOf({ myPropertyList, isSubUser }: Opener) {
  if (myPropertyList) return consts.MY_PROPERTIES_PAGE;
  if (isSubUser) return consts.ADD_MANAGE_SUB_USER_PAGE;
  return myPropertyList === false && isSubUser === false ? consts.POST_PROPERTY : undefined;
}

/** Offers brokers and developers the business app before they manage listings here. */
export function SoftPromptView({ route }: ScreenProps<'SoftPromptView'>) {
  const opener = route?.params?.params ?? route?.params ?? {};
  const { myPropertyList, isSubUser, propertyId, draftProperty, ...passedOn } = opener;
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const user = useUser();
  const storePage = useApp(state => selectAppConfig(state).appConfig?.commonSelvarBusinessUrl);
  const track = usePromptEvent();
  const page_type = pageTypeOf(opener);
  useScreenTrail(routes.SOFT_PROMPT_VIEW, previous =>
    trackEventName(events.WB_PROMPT_SHOWN, {
      Previous_screen: previous,
      Screen_name: routes.SOFT_PROMPT_VIEW,
      page_type,
    }),
  );

  const continueHere = () => {
    if (myPropertyList) {
      // My listings would otherwise open under the same offer again.
      dispatch(markBusinessPromptSeen());
      goTo(navigation.replace, destinationOf(routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE, passedOn));
    } else if (isSubUser) navigation.replace(routes.SUB_USER_ACTIVITY_PAGE_ROUTE);
    else if (propertyId && draftProperty) {
      trackEventName(events.PP_PENDING_LISTING_EVENT, opener);
      goTo(navigation.replace, stepForm(propertyId));
    } else goTo(navigation.replace, stepForm());
    track(events.WB_PROMPT_CONTINUEHERE, { page_type: page_type ?? consts.POST_PROPERTY });
  };
  const download = () => {
    if (storePage) openAddress(storePage);
    track(events.PROMPT_DOWNLOADAPP, { page_type });
  };
  const leave = () => {
    if (page_type)
      track(events.WB_PROMOT_GOBACK, { page_type, user_type: hasManager(user) ? 'subuser' : 'user' });
  };

  return (
    <View style={styles.page}>
      <LightHeader onLeave={leave} />
      <BusinessAppOffer onDownloadAppPress={download} onContinuePress={continueHere} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: tone.night } });
