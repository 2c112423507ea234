import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { NewHeader } from '#/components/headers/NewHeader';
import { Page } from '#/components/pages/Page';
import type { FormParams } from '#/domain/posting/entry';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { STEP_SCREENS } from '../steps/screens';
import { useListingForm } from '../useListingForm';
import { FormPending } from '../widgets/form/FormPending';
import { StepSelectionWidget } from '../widgets/form/StepSelectionWidget';

/** The listing form. */
export const PostPropertyPage = ({ route }: ScreenProps<'POST_PROPERTY_FORM_PAGE_ROUTE'>) => (
  <Page>
    <SignedInOnly
      reason="signInTo.post"
      header={<NewHeader handleBackNav title={strings('postProperty.common.title')} />}
    >
      <ListingForm {...route?.params} />
    </SignedInOnly>
  </Page>
);

function ListingForm(params: FormParams) {
  const { isReady, hasFailed, retry, active, edit, closeEdit, stepProps } = useListingForm(params);
  const { isEditModeOn, totalSteps, activeStep, isPropVerified } = stepProps;
  const Step = STEP_SCREENS[active];
  const isPosted = Boolean(params.propertyId) && !params.draftProperty;
  const title = isPosted ? 'postProperty.common.editTitle' : 'postProperty.common.title';
  return (
    <>
      <NewHeader
        handleBackNav
        title={strings(isEditModeOn ? 'accountHome.edit' : title)}
        end={isEditModeOn ? <RoundButton source={ICONOGRAPHY.CLOSE} onPress={closeEdit} /> : undefined}
      />
      {isReady ? (
        <StepSelectionWidget
          steps={totalSteps}
          activeStep={activeStep}
          isEditModeOn={isEditModeOn}
          isPropVerified={isPropVerified}
          onStepPress={edit}
        >
          <Step {...stepProps} />
        </StepSelectionWidget>
      ) : (
        <FormPending hasFailed={hasFailed} retry={retry} />
      )}
    </>
  );
}
