import { StackActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { files } from '#/components/assets/files';
import { Press } from '#/components/buttons/Press';
import { NewHeader } from '#/components/headers/NewHeader';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { TapShield } from '#/components/pages/TapShield';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { useScreenTrail } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { selectIsForSale } from '../selectors';
import { updatePPState } from '../state/listing';
import { InfoWidget } from '../widgets/InfoWidget';
import { AssigneeForm } from '../widgets/success/AssigneeForm';
import { PostPropertyImpMsg } from '../widgets/success/PostPropertyImpMsg';

const SCREEN = routes.POST_PROPERTY_SUCCESS_PAGE_ROUTE;

/** Confirms a posted listing, and offers to verify its title deed and to change who receives its enquiries. */
export function PostPropertySuccessPage({ route }: ScreenProps<'POST_PROPERTY_SUCCESS_PAGE_ROUTE'>) {
  const { propertyId, isEdited } = route?.params ?? {};
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const listing = useApp(state => state.postPropertyReducer.currentPPObject);
  const isForSale = useApp(state => selectIsForSale(state, listing?.listingTypeId));

  const [hasNewContact, setHasNewContact] = useState(false);

  // The listing is no longer a draft, so the app must not offer to continue it.
  useEffect(() => {
    dispatch(updatePPState({ stepsFetechingData: null }));
  }, [dispatch]);
  const facts = {
    Section: events.SECTION,
    Purpose: isForSale ? consts.PROPERTY_BUY : consts.PROPERTY_RENT,
  };
  useScreenTrail(SCREEN, previous =>
    trackEventName(events.PP_SUCCESS_EVENT, { Previous_screen: previous, Screen_name: SCREEN }, facts),
  );

  const onVerify = () => {
    navigation.navigate(routes.POST_PROPERTY_FORCE_VERIFICATION_PAGE_ROUTE, {
      forcePropertyData: { ...listing, id: propertyId },
      screenName: SCREEN,
      isEditModeOn: true,
    });
    trackEventName(events.PP_VERIFY_NOW_CLICKED, facts);
  };
  const gotoMyProperties = () => {
    const params = { refreshMyPPListing: Date.now() };
    navigation.dispatch(StackActions.popTo(routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE, params, { merge: true }));
    trackEventName(events.PP_MY_LISTINGS_CLICKED, facts, { Destination: events.MYPPLIST });
  };

  return (
    <Page>
      <NewHeader handleBackNav />
      <PageBody isLast={hasNewContact}>
        <OutcomePage
          tone="success"
          picture={files.celebrated}
          frame="block"
          title={strings(isEdited ? 'postProperty.success.edited' : 'postProperty.success.title')}
          lines={[strings(isEdited ? 'postProperty.success.follow' : 'postProperty.success.review')]}
          style={{ marginVertical: -24 }}
        />
        {propertyId && !listing?.isPropVerified ? (
          <>
            <InfoWidget isVerifyMsg onVerify={onVerify} onMyProperties={gotoMyProperties} />
            <PostPropertyImpMsg />
          </>
        ) : null}
        {propertyId ? (
          <AssigneeForm key={propertyId} propertyId={propertyId} onChange={setHasNewContact} />
        ) : null}
      </PageBody>
      {/* Its button would hide the one that saves the contact, and lead away from it. */}
      {hasNewContact ? null : (
        <PageFoot>
          <Press
            look="filled"
            text={strings('postProperty.success.verifyMessage5')}
            onPress={gotoMyProperties}
          />
          {/* It comes back under the finger that has saved the contact. */}
          <TapShield />
        </PageFoot>
      )}
    </Page>
  );
}
