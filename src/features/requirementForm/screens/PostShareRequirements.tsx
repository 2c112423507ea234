import { useState } from 'react';
import { Press } from '#/components/buttons/Press';
import { NewHeader } from '#/components/headers/NewHeader';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { StrapiWebView } from '#/components/pages/StrapiWebView';
import { Sheet } from '#/components/sheets/Sheet';
import { FORM_GAP } from '#/features/posting/widgets/fields/field';
import { FormPending } from '#/features/posting/widgets/form/FormPending';
import { useScrollToError, WrongBlocks } from '#/features/posting/widgets/form/StepFrame';
import { testIds } from '#/services/names/testIds';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useRequirementForm } from '../useRequirementForm';
import { FormFields } from '../widgets/FormFields';
import { Posting } from '../widgets/Posting';
import { Review } from '../widgets/Review';

const PROMPT_HEIGHT = 350;

/** Where a buyer or a tenant says what they are looking for. */
export function PostShareRequirements({ route }: ScreenProps<'PostShareRequirements'>) {
  // The district pages return here with parameters of their own.
  const [origin] = useState(route?.params ?? {});
  const form = useRequirementForm(origin);
  const { scroll, wrong, attempt } = useScrollToError(form.submit);
  const { fill, leaving, isReviewing } = form;
  const title = strings('lite.postRequirement.sharePropertyReq');
  const guestAction = isReviewing
    ? 'lite.postRequirement.Submit_requirement'
    : 'lite.postRequirement.saveAndContinue';

  return (
    <Page>
      <NewHeader title={title} backTestID={testIds.FORM_BACK} onClosePress={form.onBackPress} />
      {form.isStarted ? (
        <>
          <PageBody key={String(isReviewing)} ref={scroll} style={{ gap: FORM_GAP }}>
            <WrongBlocks value={wrong}>
              {isReviewing ? <Review form={form} /> : <FormFields form={form} />}
            </WrongBlocks>
          </PageBody>
          <PageFoot>
            <Press
              look="filled"
              testID={testIds.FORM_SUBMIT}
              text={strings(form.isSignedIn ? 'postRequirement.submit' : guestAction)}
              onPress={attempt}
            />
          </PageFoot>
        </>
      ) : (
        <FormPending hasFailed={fill.hasFailed} retry={fill.retry} />
      )}
      <Sheet ref={leaving.skipSheet} label={title} height={PROMPT_HEIGHT} hasGrip={false}>
        <StrapiWebView
          raw_html={leaving.prompt?.rawHtml}
          head_rawhtml={leaving.prompt?.head_rawHtml}
          onPress={leaving.closeSkipSheet}
        />
      </Sheet>
      <Posting post={form.post} source={origin.source} />
    </Page>
  );
}
