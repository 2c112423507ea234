import { useState } from 'react';
import type { Id } from '#/domain/listing/listingRecord';
import { postPropertyFormModel as model } from '#/domain/posting/fields';
import { isForSale } from '#/domain/posting/propertyTypes';
import { basicDetailsVallidation } from '#/domain/posting/rules';
import { STEP_NAME_BASIC } from '#/domain/posting/steps';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import type { PlaceEntry } from '../state/masters';
import { useCities, useDistricts } from '../usePlaceLists';
import { type OpenStep, useStep } from '../useStep';
import { useStepForm } from '../useStepForm';
import { ChoiceField } from '../widgets/fields/ChoiceField';
import { PlaceFields } from '../widgets/fields/PlaceFields';
import { StepBlock, StepFrame } from '../widgets/form/StepFrame';
import { InfoWidget } from '../widgets/InfoWidget';
import type { StepProps } from './stepProps';

/** The first step: sale or rent, city and district. Saving it creates the draft. */
export function BasicInfo(props: StepProps) {
  const step = useStep({ name: STEP_NAME_BASIC }, props);
  const cities = useCities();
  const isRead = step.isRead && cities.isRead;
  const retry = () => {
    step.retry();
    if (cities.hasFailed) cities.retry();
  };
  return isRead ? (
    <BasicForm step={step} cities={cities.list} />
  ) : (
    <StepFrame step={{ ...step, isRead, hasFailed: step.hasFailed || cities.hasFailed, retry }} />
  );
}

const asText = (id?: Id) => String(id ?? '');

function BasicForm({ step, cities }: { step: OpenStep<'basic'>; cities: PlaceEntry[] }) {
  const { section } = step;
  const purposes = useApp(state => state.postPropertyReducer.typeMasterData?.property_listing_type);
  const hasPrice = useApp(state => Boolean(state.postPropertyReducer.propertyDetails?.price));
  const start = {
    listingTypeId: asText(step.newPurpose ?? section?.listingTypeId),
    cityId: asText(section?.cityId),
    districtId: asText(section?.districtId),
  };
  const [cityId, setCityId] = useState({ ...start, ...step.typed }.cityId);
  const districts = useDistricts(cityId);

  const form = useStepForm(
    step,
    basicDetailsVallidation(districts.isEmpty ? '' : cityId),
    values => {
      const { listingTypeId } = values;
      const saved = section?.listingTypeId;
      // The saved price is for the old purpose. So the old purpose stays until there is a new price.
      const waits = hasPrice && saved && !same(listingTypeId, saved);
      step.save(waits ? { ...values, listingTypeId: saved } : values, {
        ok() {
          if (!step.placed) step.onPlaced?.({ cityId: values.cityId });
          step.onNewPurpose?.(waits ? listingTypeId : undefined);
          // A draft opens at this step again, with the new purpose. Else it would be posted with the old one.
          if (waits) step.keepTyped(values);
          step.finish();
        },
      });
      trackEventName(events.POST_PROPERTY_TYPE, {
        Purpose: isForSale(listingTypeId, purposes) ? consts.PROPERTY_BUY : consts.PROPERTY_RENT,
        City: cities.find(({ id }) => same(id, values.cityId))?.name,
      });
    },
    { start },
  );

  return (
    <StepFrame step={step} onNext={form.send}>
      {/* Not true for a posted listing: if the user leaves too early, the new purpose is not saved. */}
      {step.isPosted ? null : <InfoWidget title={strings('postProperty.basics.savedAsYouGo')} />}
      <StepBlock isWrong={form.problem('listingTypeId')}>
        <ChoiceField
          label={strings(model.propertyFor.label)}
          options={purposes}
          chosen={form.values.listingTypeId}
          onChoose={({ id }) => form.set('listingTypeId', asText(id))}
          error={form.problem('listingTypeId')}
        />
      </StepBlock>
      <PlaceFields
        form={form}
        cities={cities}
        districts={districts}
        onCity={({ id }) => {
          setCityId(asText(id));
          form.set('cityId', asText(id));
          form.set('districtId', '');
        }}
        onDistrict={({ id }) => form.set('districtId', asText(id))}
      />
    </StepFrame>
  );
}
