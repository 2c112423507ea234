import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { PickField } from '#/components/choices/PickField';
import { postPropertyFormModel as model } from '#/domain/posting/fields';
import { selectRegions } from '#/features/search/selectors';
import { same } from '#/services/formats';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import type { PlaceEntry } from '../../state/masters';
import type { useDistricts } from '../../usePlaceLists';
import { StepBlock } from '../form/StepFrame';
import { inForm } from './field';

type Props = {
  form: {
    values: { cityId?: string; districtId?: string };
    problem: (name: 'cityId' | 'districtId') => string;
  };
  cities: PlaceEntry[];
  districts: ReturnType<typeof useDistricts>;
  onCity: (city: PlaceEntry) => void;
  onDistrict: (district: PlaceEntry) => void;
};

/** The city and the district of a form. */
export function PlaceFields({ form, cities, districts, onCity, onDistrict }: Props) {
  const { cityId, districtId } = form.values;
  const regions = useApp(selectRegions);
  const popular = cities.filter(city => regions.some(({ id }) => same(id, city.id)));
  const heading = (id: 'popularCities' | 'allCities') => ({
    id,
    name: strings(`postProperty.basics.${id}`),
    isTitle: true,
  });
  const cityOptions =
    popular.length && popular.length < cities.length
      ? [heading('popularCities'), ...popular, heading('allCities'), ...cities]
      : cities;

  return (
    <StepBlock isWrong={form.problem('cityId') || form.problem('districtId')}>
      <PickField
        {...inForm({ error: form.problem('cityId') })}
        label={strings(model.propertyCities.label)}
        placeholder={strings('lite.postRequirement.selectCity')}
        search={strings('postProperty.basics.searchCity')}
        options={cityOptions}
        chosen={cityId}
        onChoose={onCity}
      />
      {districts.isEmpty ? null : (
        <PickField
          {...inForm({
            error: districts.hasFailed ? strings('app.somethingWentWrong') : form.problem('districtId'),
          })}
          label={strings(model.propertyDistrict.label)}
          placeholder={strings(
            cityId && !districts.isRead && !districts.hasFailed
              ? 'app.loading'
              : 'postProperty.basics.chooseDistrict',
          )}
          search={strings('postProperty.basics.searchDistrict')}
          options={districts.list}
          chosen={districtId}
          disabled={!districts.isRead}
          onChoose={onDistrict}
        />
      )}
      {districts.hasFailed ? <Press look="soft" {...again(districts.retry)} /> : null}
    </StepBlock>
  );
}
