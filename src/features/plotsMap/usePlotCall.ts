import { useStore } from 'react-redux';
import type { ListingView } from '#/domain/listing/listing';
import { updateSuccessScreenPropertyItem } from '#/features/leads/state/callBack';
import { selectEventData } from '#/features/listings/openListing';
import { checkNumber, isNewTap, leadOf, markContacted, signInFor } from '#/features/listings/useContact';
import { selectSession } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { remote } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { handleContactClick } from '#/services/phone';
import type { AppStore } from '#/state/store';

/** What the sign-in needs to record a guest's lead and to come back to the map. */
const getCommonParams = ({ id, lead, record }: ListingView) => ({
  ...signInFor('call'),
  ...leadOf(id, lead, routes.MAP_PLOTS, consts.CALL),
  sourceModule: '',
  contactType: '',
  ownerName: (record.leadContactInfo as { ownerName?: string } | undefined)?.ownerName,
  LoginRequestRoute: routes.MAP_PLOTS,
  lead_type: consts.CALL,
  login_type: consts.Leads,
  login_initiation_screen: routes.MAP_PLOTS,
  [params.PREVIOUS_SCREEN]: routes.MAP_PLOTS,
  redirected_from: routes.MAP_PLOTS,
});

/** Calls a plot's owner and marks its plan as contacted. A guest signs in first, except in the old lead flow. */
export function usePlotCall(view: ListingView) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  return () => {
    if (!isNewTap('call', view.id) || !checkNumber(view, 'call')) return;
    const { phone: contactNum, phoneNumberCountryCode } = view.contact;
    const eventData = selectEventData(store.getState());
    const dialsAtOnce =
      Boolean(selectSession(store.getState()).isLoginDone) ||
      remote.getRemoteValueBoolean('LeadGenerationOldFlow');
    // Plans are only for sale, whatever the plot is for.
    const plan = { ...view, info: { ...view.info, propertyFor: consts.PROPERTY_BUY } };
    const then = () => markContacted(store, plan, '_propertyFor');
    const contact = { ...getCommonParams(view), contactNum, ...eventData, phoneNumberCountryCode, then };

    store.dispatch(updateSuccessScreenPropertyItem(view.record));
    handleContactClick(dialsAtOnce, contact, navigation);
    if (dialsAtOnce) then();
    const event = { [params.PREVIOUS_SCREEN]: consts.MDP_PAGE, [params.PLACEMENT]: consts.CTA_VIEWS };
    for (const name of [events.CALL_US_EVENT, events.CALL_REDIRECT, events.CALL_UNIT_CARD])
      trackEventName(name, event, eventData);
  };
}
