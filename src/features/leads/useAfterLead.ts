import { useStore } from 'react-redux';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { type OpenListing, selectEventData } from '#/features/listings/openListing';
import { isNewTap, leadOf, markContacted } from '#/features/listings/useContact';
import { saveVisitedPropertyToServer } from '#/features/saved/state/actions';
import { useSignIn } from '#/features/session/signIn';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { updateSuccessScreenPropertyItem } from './state/callBack';
import { showRefusal } from './state/viewing';

/** The texts that a call-back request passes to the sign-in. All are in the app's current language. */
function requestCallbackParams(ownerName?: string): Pick<ListingRecord, 'leadContactInfo'> {
  const [title, body] = [strings('callBackLeadInfo.mssgTitle'), strings('callBackLeadInfo.mssgBody')];
  return {
    leadContactInfo: {
      arMessageTitle: title,
      enMessageTitle: title,
      arMessageBody: body,
      enMessageBody: body,
      ownerName,
    },
  };
}

/** The ways from a listing's page to the after-lead screen. */
export function useAfterLead({ view, record, place }: OpenListing) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const whenSignedIn = useSignIn();
  const page = place.source ?? place.screen;
  const open = (isRCB: boolean) => {
    store.dispatch(updateSuccessScreenPropertyItem(record));
    navigation.navigate(routes.REQUEST_CALLBACK_SUCCESS_SCREEN, { params: { isRCB, screen_type: page } });
  };
  // Other leads may fail unnoticed. If this one fails, nobody will call, so the user has to know.
  const lead = useAnswer(saveVisitedPropertyToServer.type, {
    failed: () => showRefusal(strings('callBackLeadInfo.notSent')),
  });
  const sendLead = () => {
    lead.send({ data: { leadData: leadOf(view.id, view.lead, page, consts.CALL) } });
    markContacted(store, view);
    open(true);
  };
  return {
    afterCall: () => open(false),
    requestCallBack() {
      if (!isNewTap('callBack', view.id)) return;
      const eventData = selectEventData(store.getState());
      trackEventName(events.REQUEST_CALL_BACK, { [params.PREVIOUS_SCREEN]: place.previous, ...eventData });
      whenSignedIn(sendLead, requestCallbackParams(view.contact.name));
    },
  };
}
