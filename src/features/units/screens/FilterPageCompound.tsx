import { StyleSheet } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { NewHeader } from '#/components/headers/NewHeader';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { Card } from '#/features/filters/widgets/Card';
import { FilterTypeWrapper } from '#/features/filters/widgets/controls/FilterTypeWrapper';
import { PurchaseOptionCta } from '#/features/filters/widgets/PurchaseOptionCta';
import { consts } from '#/services/names/consts';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useUnitFilterForm } from '../useUnitFilterForm';
import { CountButton } from '../widgets/filter/CountButton';
import { AvailabilitySection, PriceSection, SizeSection } from '../widgets/filter/sections';

const CHOICES = {
  tempProTypeData: [consts.PROPPERTY_TYPE, 'filter.propertyType'],
  tempBedroomsData: [consts.BEDROOMS, 'filter.bedrooms'],
  tempBathroomsData: [consts.BATHROOMS, 'filter.bathrooms'],
  tempFurnishingsData: [consts.FURNISHINGS, 'filter.furnishings'],
} as const;

/** Narrows a project's units and counts them as it goes. Only the button at its foot applies the choice. */
export function FilterPageCompound({ route }: ScreenProps<'UNIT_FILTER_PAGE_ROUTE'>) {
  const navigation = useAppNavigation();
  const { compoundId, chosen } = route?.params ?? {};
  const { form, change, reset, apply } = useUnitFilterForm(compoundId, chosen);
  if (!form) return null;
  const { presets, pending, steps, step } = form;

  const choices = (field: keyof typeof CHOICES) => {
    const [name, title] = CHOICES[field];
    const isMany = field !== 'tempFurnishingsData';
    return (
      <Card>
        <FilterTypeWrapper
          name={name}
          mainTitle={strings(title)}
          data={presets[field]}
          setData={data => {
            if (isMany || data.some(({ selected }) => selected)) change({ [field]: data });
          }}
          isMultipleSelection={isMany}
        />
      </Card>
    );
  };
  return (
    <Page style={styles.page}>
      <NewHeader
        title={strings('filter.filters')}
        handleBackNav
        end={<Press text={strings('newfilter.reset')} onPress={() => reset()} />}
      />
      <PageBody style={styles.sections}>
        <Card ofSwitches>
          {/* A second tap on the purpose lets go of it elsewhere. Here one of the two always holds. */}
          <PurchaseOptionCta
            purpose={pending.propertyFor}
            setPurpose={purpose => purpose && reset(purpose)}
            isForUnits
          />
        </Card>
        {choices('tempProTypeData')}
        {pending.type === consts.COMMERCIAL ? null : choices('tempBedroomsData')}
        {choices('tempBathroomsData')}
        <PriceSection presets={presets} change={change} steps={steps} step={step} />
        {choices('tempFurnishingsData')}
        <SizeSection presets={presets} change={change} />
        <AvailabilitySection presets={presets} change={change} kind="unit" />
      </PageBody>
      <PageFoot>
        <CountButton
          kind="unit"
          pending={pending}
          onPress={() => {
            apply();
            navigation.goBack();
          }}
        />
      </PageFoot>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: tone.page },
  sections: { gap: 12, padding: 12 },
});
