import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { showBanner } from '#/components/notices/Banner';
import { Page } from '#/components/pages/Page';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { updateCurrentPPObjectForDraft } from '../state/listing';
import { PropertyVerification } from '../steps/verification/PropertyVerification';

/** Verifies the title deed of a listing that was just posted, and returns to the page that asked for it. */
export function PostpropertyForceVerification({
  route,
}: ScreenProps<'POST_PROPERTY_FORCE_VERIFICATION_PAGE_ROUTE'>) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { forcePropertyData, isEditModeOn } = route?.params ?? {};
  return (
    <Page>
      <HeaderRow
        title={strings('postProperty.form.propVarification')}
        end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={navigation.goBack} />}
      />
      <PropertyVerification
        propertyId={forcePropertyData?.id ?? ''}
        isEditModeOn={isEditModeOn}
        onPropVerifiedChange={isPropVerified => dispatch(updateCurrentPPObjectForDraft({ isPropVerified }))}
        onVerified={() => {
          showBanner({ title: strings('TitleDeed.VerificationSuccessful'), kind: 'success', autoHide: true });
          navigation.goBack();
        }}
      />
    </Page>
  );
}
