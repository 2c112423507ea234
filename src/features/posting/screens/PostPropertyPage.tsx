import { files } from '#/components/assets/files';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { NewHeader } from '#/components/headers/NewHeader';
import { Kept } from '#/components/pages/Kept';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { TapShield } from '#/components/pages/TapShield';
import type { FormParams } from '#/domain/posting/entry';
import type { StepName } from '#/domain/posting/steps';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { STEP_SCREENS } from '../steps/screens';
import { useBasis } from '../useBasis';
import { useListingForm } from '../useListingForm';
import { FormPending } from '../widgets/form/FormPending';
import { StepSelectionWidget } from '../widgets/form/StepSelectionWidget';

/**
 * After a reload in the browser nobody knows which listing the form was for. A new form would save the same
 * listing a second time.
 */
const isLost = ({ propertyId, freshProperty }: FormParams = {}) => !propertyId && !freshProperty;

const titleOf = ({ propertyId, draftProperty }: FormParams = {}) =>
  strings(propertyId && !draftProperty ? 'postProperty.common.editTitle' : 'postProperty.common.title');

/** Replaces the form when there is no listing to fill in. */
function NoForm({ title, hint }: { title: string; hint?: string }) {
  const navigation = useAppNavigation();
  return (
    <OutcomePage
      tone="empty"
      frame="body"
      picture={files.entries}
      title={title}
      lines={[hint]}
      buttons={[
        {
          text: strings('postProperty.common.toListings'),
          onPress: () => navigation.replace(routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE),
        },
      ]}
    />
  );
}

const LostForm = () => (
  <>
    <NewHeader handleBackNav title={strings('postProperty.common.title')} />
    <NoForm
      title={strings('postProperty.common.formLost')}
      hint={strings('postProperty.common.formLostHint')}
    />
  </>
);

/** The listing form. */
export const PostPropertyPage = ({ route }: ScreenProps<'POST_PROPERTY_FORM_PAGE_ROUTE'>) => (
  <Page>
    <SignedInOnly reason="signInTo.post" header={<NewHeader handleBackNav title={titleOf(route?.params)} />}>
      {isLost(route?.params) ? <LostForm /> : <ListingForm {...route?.params} />}
    </SignedInOnly>
  </Page>
);

function ListingForm(params: FormParams) {
  const { isReady, hasFailed, isGone, retry, active, left, edit, closeEdit, stepProps } =
    useListingForm(params);
  const { isEditModeOn, totalSteps, activeStep, isPropVerified } = stepProps;
  const basis = useBasis();
  const open = (Object.keys(STEP_SCREENS) as StepName[]).filter(
    name => name === active || left.includes(name),
  );
  return (
    <>
      <NewHeader
        handleBackNav
        title={isEditModeOn ? strings('accountHome.edit') : titleOf(params)}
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
          {open.map(name => {
            const Step = STEP_SCREENS[name];
            return (
              <Kept key={`${name} ${basis[name]}`} isShown={name === active}>
                <Step {...stepProps} />
              </Kept>
            );
          })}
        </StepSelectionWidget>
      ) : isGone ? (
        <NoForm title={strings('postProperty.vallidation.propertyNotFound')} />
      ) : (
        <FormPending hasFailed={hasFailed} retry={retry} />
      )}
      {/* A step that has nothing to save opens the next one at once, under the user's finger. */}
      <TapShield key={active} />
    </>
  );
}
