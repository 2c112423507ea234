import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { SimpleCustomHeader } from '#/components/headers/SimpleCustomHeader';
import { showBanner } from '#/components/notices/Banner';
import { Page } from '#/components/pages/Page';
import { useIsInFront } from '#/components/pages/useIsInFront';
import { listingView } from '#/domain/listing/listing';
import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { usePropertyBanners } from '#/features/banners/usePropertyBanners';
import { DealsBanner } from '#/features/banners/widgets/banners';
import { useLeaveDetail } from '#/features/listings/leaveDetail';
import { useShownListing } from '#/features/listings/openListing';
import { saveVisitedPropertyToServer } from '#/features/saved/state/actions';
import { device } from '#/platform/device';
import { trackEventName } from '#/services/analytics';
import { useBus } from '#/services/bus';
import { flags, remote } from '#/services/flags';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { afterLeadEvent } from '../events';
import { getSimilarPropertiesReq } from '../state/callBack';
import { FraudAlertAdvisory } from '../widgets/afterLead/FraudAlertAdvisory';
import { SellerInfo } from '../widgets/afterLead/SellerInfo';
import { SimilarSuccessProperties } from '../widgets/afterLead/SimilarSuccessProperties';
import { SimilarSuccessPropertiesSkeleton } from '../widgets/placeholders';

const BANNER_TIME = 2000;
/** Past this offset the header shows a border in place of its title. */
const SCROLLED = 10;

/** A similar listing's type in its lead; a plan at the top of the screen makes the others plans too. */
function entityTypeOf(type: Id | undefined, contacted: ListingRecord) {
  if (same(type, consts.PROPERTY_COMPOUND_TYPE_ID)) return 'Project';
  return same(contacted.propIdentityTypeId, consts.PROPERTY_MUHAKATAT_TYPE_ID)
    ? events.MASTERPLAN
    : consts.PROPERTY;
}

function AfterLead({ item, isRCB }: { item: ListingRecord; isRCB: boolean }) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const view = listingView(item);
  const shown = useShownListing();
  const content = usePropertyBanners();
  const [isScrolled, setScrolled] = useState(false);
  const [similar, setSimilar] = useState<readonly ListingRecord[]>([]);
  const { busy, send } = useAnswer(getSimilarPropertiesReq.type, {
    ok: body => setSimilar(body.data?.properties ?? []),
  });

  const begin = useEffectEvent(() => {
    const bodyData = {
      property_id: item.id,
      view: consts.LIST_VIEW_MOBILE,
      isProject: view.kind === 'project',
      sourcePg: consts.SUCCESS_SCREEN_RCB,
    };
    send({ data: { bodyData } });
    const title = strings('postProperty.requestCallBackSuccessScreen.snackbarMsg');
    if (isRCB) showBanner({ title, kind: 'success', bottomLine: true, autoHide: BANNER_TIME });
    trackEventName(events.SUCCESS_SCREEN_LOADED, afterLeadEvent(isRCB));
  });
  useEffect(() => begin(), []);
  const isInFront = useIsInFront();
  useBus('GENERATE_LEADS_RCB', ({ id, propIdentityTypeId }) => {
    // The page of an earlier call may lie below.
    if (!isInFront) return;
    const leadData = {
      entityId: id,
      entityType: entityTypeOf(propIdentityTypeId, item),
      sourcePg: consts.SUCCESS_SCREEN_RCB,
      ctaType: consts.CALL,
    };
    dispatch(saveVisitedPropertyToServer({ leadData }));
  });

  const photo = same(shown?.view.id, item.id) ? shown?.gallery.images?.data?.[0]?.content : undefined;
  const dealsVariant = flags.IS_DEALS_BANNER_ENABLED && remote.getDealsBannerABTestingValue();
  return (
    <Page testID={testIds.rootViewContainerRCB}>
      <SimpleCustomHeader
        title={isScrolled ? undefined : strings('postProperty.requestCallBackSuccessScreen.contactDetails')}
        isPlain={!isScrolled}
        onClose={() => navigation.goBack()}
      />
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > SCROLLED)}
        contentContainerStyle={styles.content}
      >
        <SellerInfo view={view} photo={photo} isRCB={isRCB} />
        <FraudAlertAdvisory advice={content?.body_content?.fraudAlert} />
        {busy ? (
          <SimilarSuccessPropertiesSkeleton />
        ) : similar.length ? (
          <SimilarSuccessProperties listings={similar} contacted={view} isRCB={isRCB} />
        ) : null}
        {dealsVariant ? <DealsBanner valueAB={dealsVariant} screenType={events.RCB_SUCCESS_SCREEN} /> : null}
      </ScrollView>
    </Page>
  );
}

/** Follows a call or a call-back request: the advertiser's number, safety advice and sellers of similar listings. */
export function RequestCallbackSuccessScreen({ route }: ScreenProps<'requestCallbackSuccessScreen'>) {
  const store = useStore() as AppStore;
  // The store holds the one that was contacted last; this page stays with the one that it opened for.
  const [item] = useState(() => store.getState().requestCallBackReducer.successScreenItem);
  const { id } = item;
  // A reload in the browser has lost it.
  const leave = useLeaveDetail();
  const start = useEffectEvent(() => {
    if (!id) leave();
  });
  useEffect(() => start(), []);
  return id ? <AfterLead item={{ ...item, id }} isRCB={route?.params?.params?.isRCB === true} /> : null;
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 4, paddingBottom: device.insets.bottom + 24 },
});
