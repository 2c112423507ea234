import { LITE_MAX_IMG_SIZE, LITE_MAX_PDF_SIZE, MAX_DOC_SELECTION_LITE } from '#/domain/files/limits';
import { PROJECT, projectForBothData, projectPriceName, wholePrices } from '#/domain/shortForms/values';
import { ImageDocUploadWidget } from '#/features/posting/files/ImageDocUploadWidget';
import { useMasters } from '#/features/posting/useMasters';
import { ChoiceField, FieldGroup } from '#/features/posting/widgets/fields/ChoiceField';
import { PlaceFields } from '#/features/posting/widgets/fields/PlaceFields';
import { StepBlock } from '#/features/posting/widgets/form/StepFrame';
import { same } from '#/services/formats';
import { strings } from '#/services/texts';
import { useShortForm } from '../useShortForm';
import { AmountsBlock, ExtrasBlock, NamesBlock, ProjectTypeBlock, translated } from '../widgets/blocks';
import { ShortForm } from '../widgets/ShortForm';

export function PostProjectLitePage() {
  const form = useShortForm(PROJECT);
  const masters = useMasters(['property_listing_type']);
  const purpose = form.choice('listingTypeId');

  const choosePurpose: typeof purpose.onChoose = option => {
    if (same(option.id, purpose.chosen)) return;
    const prices = projectPriceName(String(option.id));
    form.set(prices, wholePrices(prices));
    purpose.onChoose(option);
  };

  return (
    <ShortForm form={form} masters={masters}>
      <NamesBlock form={form} of="project" />
      <StepBlock isWrong={purpose.error}>
        <ChoiceField
          label={strings('lite.form.projectFor')}
          options={[...masters.lists.property_listing_type, ...translated(projectForBothData)]}
          {...purpose}
          onChoose={choosePurpose}
        />
      </StepBlock>
      <ProjectTypeBlock form={form} />
      <PlaceFields {...form.place} />
      <AmountsBlock form={form} count="projectUnits" prices={projectPriceName(purpose.chosen)} />
      <FieldGroup label={strings('lite.postProject.uploadMedia')}>
        <ImageDocUploadWidget
          ref={form.documents}
          desText={strings('lite.postProject.uploadHint', { size: LITE_MAX_PDF_SIZE })}
          maxImageSelectionCount={MAX_DOC_SELECTION_LITE}
          maxImageSize={LITE_MAX_IMG_SIZE}
          maxPdfSize={LITE_MAX_PDF_SIZE}
        />
      </FieldGroup>
      <ExtrasBlock form={form} link="youtubeVideoUrl" features="otherFeatures" />
    </ShortForm>
  );
}
