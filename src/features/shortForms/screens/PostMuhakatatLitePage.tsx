import { MUHAKATAT } from '#/domain/shortForms/values';
import { PlaceFields } from '#/features/posting/widgets/fields/PlaceFields';
import { useShortForm } from '../useShortForm';
import { AmountsBlock, ExtrasBlock, NamesBlock, ProjectTypeBlock } from '../widgets/blocks';
import { ShortForm } from '../widgets/ShortForm';

export function PostMuhakatatLitePage() {
  const form = useShortForm(MUHAKATAT);
  return (
    <ShortForm form={form}>
      <NamesBlock form={form} of="muhakatat" />
      <ProjectTypeBlock form={form} />
      <PlaceFields {...form.place} />
      <AmountsBlock form={form} count="totalPlots" prices="muhakatatMinMaxPrice" />
      <ExtrasBlock form={form} link="youtubeVideoUrl" features="otherFeatures" />
    </ShortForm>
  );
}
