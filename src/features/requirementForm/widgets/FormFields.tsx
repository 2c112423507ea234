import { StyleSheet } from 'react-native';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { SwitchButton } from '#/components/choices/SwitchButton';
import { textOfKey } from '#/components/fields/ErrorMessage';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { getPriceRangeData } from '#/domain/requirement/form/bands';
import type { SingleField } from '#/domain/requirement/form/choices';
import { BEDROOMS, type Entry, howWillYouPayData, typeList } from '#/domain/requirement/form/values';
import { StepBlock } from '#/features/posting/widgets/form/StepFrame';
import { strings } from '#/services/texts';
import { WantedPlaces } from '../location/WantedPlaces';
import { type BlockProps, ChipsBlock, FinanceBlock, NameBlock, TermsBlock } from './blocks';
import { bandText, bedroomText, budgetTitle } from './texts';

const chipsOf = (list: readonly Entry[]) => list.map(entry => ({ id: entry.id, text: entry.name, entry }));

const SmartFillSwitch = ({ form }: BlockProps) => (
  <SwitchButton
    title={strings('lite.postRequirement.autoFillHeader')}
    textPosition="left"
    isSwitchToggle={Boolean(form.clicked)}
    returnedValue={form.switchSmartFill}
    textStyle={fonts.fontFamilyMedium()}
    containerStyle={styles.smartFill}
  />
);

/** The questions of the form, each a direct child of the scrolling body. */
export function FormFields({ form }: BlockProps) {
  const { values, errors, asked, origin, choose } = form;
  const { lists, smartFill, draftFill } = form.fill;
  const { listingTypeId } = values;
  const single = (field: SingleField) => ({
    chosen: values[field],
    error: errors[field],
    onChoose: ({ id }: Pick<Entry, 'id'>) => choose({ field, id: String(id) }),
  });
  const mall = lists.requirement_commercial_sub_type[0];

  return (
    <>
      {smartFill && !draftFill ? <SmartFillSwitch form={form} /> : null}
      <ChipsBlock
        label={strings('requirementForm.purpose')}
        options={chipsOf(lists.requirement_listing_type)}
        {...single('listingTypeId')}
      />
      <ChipsBlock
        label={strings('requirementForm.category')}
        options={chipsOf(lists.property_main_type).reverse()}
        {...single('propertyCategoryId')}
      />
      {asked.types ? (
        <ChipsBlock
          label={strings('requirementForm.types')}
          options={chipsOf(typeList(values.propertyCategoryId, lists))}
          chosen={values.propertyTypeId.map(({ id }) => id)}
          error={errors.propertyTypeId}
          onChoose={({ entry }) => choose({ field: 'propertyTypeId', type: entry })}
        />
      ) : null}
      {asked.mall && mall ? (
        <ChoiceRow
          mark="check"
          label={mall.name}
          chosen={values.insideMallOnly}
          onPress={() => form.setValues({ insideMallOnly: !values.insideMallOnly })}
        />
      ) : null}
      {asked.bedrooms ? (
        <ChipsBlock
          label={strings('requirementForm.bedrooms')}
          options={BEDROOMS.map(id => ({ id, text: bedroomText(id) }))}
          chosen={values.bedRoom}
          error={errors.bedRoom}
          onChoose={({ id }) => choose({ field: 'bedRoom', count: id })}
        />
      ) : null}
      {asked.payment ? (
        <ChipsBlock
          label={strings('lite.postRequirement.howWillYouBuy')}
          options={howWillYouPayData.map(({ id, name }) => ({ id, text: strings(name) as string }))}
          {...single('buyTypeId')}
        />
      ) : null}
      <FinanceBlock form={form} />
      <ChipsBlock
        label={budgetTitle(listingTypeId)}
        options={getPriceRangeData(listingTypeId).map(band => ({
          id: band.id,
          text: bandText(band, listingTypeId),
        }))}
        {...single('budgetSarMinMaxPrice')}
      />
      <StepBlock isWrong={errors.cityId || errors.districtId}>
        <WantedPlaces
          cityError={textOfKey(errors.cityId)}
          districtError={errors.districtId}
          source={origin.source}
          screenType={origin.screenType}
        />
      </StepBlock>
      <NameBlock form={form} />
      <ChipsBlock
        label={`${strings('lite.postRequirement.iAm')} (${strings('lite.postRequirement.mm_optional')})`}
        options={lists.requirement_iam.map(({ slug = '', name }) => ({ id: slug, text: name }))}
        {...single('iAmTypeId')}
      />
      <TermsBlock form={form} />
    </>
  );
}

const styles = StyleSheet.create({
  smartFill: { padding: 12, paddingHorizontal: 16, borderRadius: 16, backgroundColor: tone.accentTint },
});
