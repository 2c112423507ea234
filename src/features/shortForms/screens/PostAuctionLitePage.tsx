import { NumberField } from '#/components/fields/numberFields';
import { PRICE_DIGITS, postPropertyFormModel } from '#/domain/posting/fields';
import { mainTypeData } from '#/domain/posting/propertyTypes';
import { AUCTION } from '#/domain/shortForms/values';
import { useMasters } from '#/features/posting/useMasters';
import { ChoiceField } from '#/features/posting/widgets/fields/ChoiceField';
import { field } from '#/features/posting/widgets/fields/field';
import { PlaceFields } from '#/features/posting/widgets/fields/PlaceFields';
import { StepBlock } from '#/features/posting/widgets/form/StepFrame';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { useShortForm } from '../useShortForm';
import { ExtrasBlock, translated } from '../widgets/blocks';
import { ShortForm } from '../widgets/ShortForm';

const { propertyType, propertySubType } = postPropertyFormModel;
const PRICE = { name: 'ExpectedSalePrice', label: 'postAuctionLite.expectedSalePrice' } as const;

export function PostAuctionLitePage() {
  const form = useShortForm(AUCTION);
  const masters = useMasters([]);
  const mainType = form.choice(propertyType.name);
  const subType = form.choice(propertySubType.name);
  return (
    <ShortForm form={form} masters={masters}>
      <StepBlock isWrong={mainType.error}>
        <ChoiceField
          label={strings(propertyType.label)}
          options={translated(mainTypeData)}
          {...mainType}
          onChoose={option => {
            if (same(option.id, mainType.chosen)) return;
            form.choose(propertySubType.name);
            mainType.onChoose(option);
          }}
        />
      </StepBlock>
      {mainType.chosen ? (
        <StepBlock isWrong={subType.error}>
          <ChoiceField
            label={strings(propertySubType.label)}
            options={same(mainType.chosen, consts.COMMERCIAL_ID) ? masters.commercial : masters.residential}
            {...subType}
          />
        </StepBlock>
      ) : null}
      <PlaceFields {...form.place} />
      <StepBlock isWrong={form.problem(PRICE.name)}>
        <NumberField
          {...field(form, PRICE)}
          isMoney
          fromOne
          digits={PRICE_DIGITS}
          end={strings('postAuctionLite.sar')}
        />
      </StepBlock>
      <ExtrasBlock form={form} link="videoURL" features="OtherFeaturesOptional" />
    </ShortForm>
  );
}
