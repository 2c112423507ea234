import { useEffect, useEffectEvent, useState } from 'react';
import type { ObjectSchema } from 'yup';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { NumberField } from '#/components/fields/numberFields';
import {
  choiceChanges,
  type Details,
  type DetailsChoice,
  detailsEvent,
  detailsOf,
  stepsKindOf,
} from '#/domain/posting/details';
import {
  applies,
  isChecked,
  type Member,
  postPropertyFormModel as model,
  PRICE_DIGITS,
  streetNeeds,
} from '#/domain/posting/fields';
import { isCompleted, mainTypeData, typeOf } from '#/domain/posting/propertyTypes';
import { propertyDetailsVallidation } from '#/domain/posting/rules';
import type { BasicSection } from '#/domain/posting/sections';
import { STEPS_ALL } from '#/domain/posting/steps';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { selectIsForSale } from '../../selectors';
import type { MasterEntry } from '../../state/masters';
import { PURPOSE, type SentPurpose } from '../../state/purpose';
import { useMasters } from '../../useMasters';
import { type OpenStep, useStep } from '../../useStep';
import { useStepForm } from '../../useStepForm';
import { ChoiceField } from '../../widgets/fields/ChoiceField';
import { field, labelOf } from '../../widgets/fields/field';
import { StepBlock, StepFrame, StepHeading } from '../../widgets/form/StepFrame';
import type { StepProps } from '../stepProps';
import { waitingFor } from '../waitingFor';
import { BuildYearWidget } from './BuildYearWidget';
import { StreetDeatils } from './StreetDeatils';

const LISTS = ['property_possession_type', 'property_facing_type'] as const;

/** The property's type, status, areas, meters, streets and price. The type decides which fields and steps follow. */
export function DetailsPriceStep(props: StepProps) {
  const masters = useMasters(LISTS);
  const basics = useApp(state => state.postPropertyReducer.propertyBasicDetails);
  const step = waitingFor(useStep({ name: 'details' }, props), masters);
  return step.isRead ? (
    <DetailsForm step={step} masters={masters} basics={basics ?? {}} />
  ) : (
    <StepFrame step={step} />
  );
}

type Props = {
  step: OpenStep<'details'>;
  masters: ReturnType<typeof useMasters<(typeof LISTS)[number]>>;
  basics: BasicSection;
};

/** `pricedFor` says whether the price is for a sale or for a rent. */
type Priced = Details & { pricedFor: string };

function DetailsForm({ step, masters, basics }: Props) {
  const { newPurpose } = step;
  const change = useUnsettled<SentPurpose>(PURPOSE, step.propertyId);
  const purpose = String(newPurpose ?? basics.listingTypeId);
  const isSale = useApp(state => selectIsForSale(state, purpose));
  const start: Priced = { ...detailsOf(step.section), pricedFor: String(basics.listingTypeId) };
  const [chosen, setChosen] = useState<Details>({ ...start, ...step.typed });
  const { mainTypeId, possessionTypeId } = chosen;
  const type = typeOf(chosen.propertyTypeId, masters);
  const { property_possession_type: possessions, property_facing_type: facings } = masters.lists;
  const hasBuildYear = isCompleted(possessionTypeId, possessions);
  const types = mainTypeId === consts.COMMERCIAL_ID ? masters.commercial : masters.residential;

  const form = useStepForm(
    step,
    propertyDetailsVallidation(type, hasBuildYear) as ObjectSchema<Priced>,
    ({ pricedFor: _, ...values }) => {
      const { price } = values;
      const oldPrice = step.section?.price;
      if (newPurpose) change.keep({ listingTypeId: newPurpose, price, oldPrice, sentAt: Date.now() });
      step.save(values, {
        purpose: newPurpose
          ? {
              basics: { ...basics, listingTypeId: newPurpose, id: step.propertyId },
              oldPrice,
            }
          : undefined,
        ok() {
          // If this is still the price of an earlier change, the purpose of that change has yet to be saved.
          if (newPurpose || !same(price, change.held()?.price)) change.settle();
          step.onNewPurpose?.();
          step.finish();
        },
      });
      trackEventName(events.PP_PROP_DETAILS_EVENT, detailsEvent(values, { types, possessions, facings }));
    },
    { start },
  );
  const { values, problem } = form;
  const renewPrice = useEffectEvent(() => {
    if (values.pricedFor === purpose) return;
    form.set('pricedFor', purpose);
    // A sale price is no yearly rent, so clear it. The saved price returns with the old purpose.
    form.set('price', newPurpose ? '' : start.price);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the purpose is the trigger
  useEffect(() => renewPrice(), [purpose]);
  const streets = values.streetInfo ?? [];
  const price = field(form, model.propertyPrice);

  const showSteps = ({ mainTypeId, propertyTypeId }: Details) => {
    const kind = stepsKindOf(mainTypeId, typeOf(propertyTypeId, masters));
    step.setPPStepsType?.(kind, kind !== STEPS_ALL);
  };
  const resume = useEffectEvent(() => {
    if (step.typed) showSteps(chosen);
  });
  useEffect(() => resume(), []);
  const handleSelectionCase = (name: DetailsChoice, id: string) => {
    if (id === chosen[name]) return;
    const changes = choiceChanges(name, id, isCompleted(id, possessions));
    const next = { ...chosen, ...changes };
    setChosen(next);
    for (const [key, value] of Object.entries(changes)) form.set(key as keyof Details, value);
    showSteps(next);
  };

  const shows = (member: Member) => type !== '' && applies(member, type);
  const chips = ({ name, label }: Member & { name: DetailsChoice }, options: readonly MasterEntry[]) => (
    <StepBlock isWrong={problem(name)}>
      <ChoiceField
        label={strings(label)}
        options={options}
        chosen={chosen[name]}
        error={problem(name)}
        onChoose={({ id }) => handleSelectionCase(name, String(id))}
      />
    </StepBlock>
  );
  const yesOrNo = [
    { id: 'true', name: strings('postProperty.form.yes') },
    { id: 'false', name: strings('postProperty.form.no') },
  ];

  return (
    <StepFrame step={step} onNext={form.send}>
      {chips(
        model.propertyType,
        mainTypeData.map(({ id, name }) => ({ id, name: strings(name) })),
      )}
      {mainTypeId ? chips(model.propertySubType, types) : null}
      {shows(model.possessionType) ? chips(model.possessionType, possessions) : null}
      {hasBuildYear ? (
        <StepBlock isWrong={problem('buildYear')}>
          <BuildYearWidget
            label={strings(model.buildYear.label)}
            chosen={values.buildYear}
            error={problem('buildYear')}
            onChoose={({ id }) => form.set('buildYear', id)}
          />
        </StepBlock>
      ) : null}
      {[model.propertyBuitArea, model.propertyCarpetArea].filter(shows).map((member, at, { length }) => (
        <StepBlock key={member.name} isWrong={problem(member.name)}>
          <NumberField
            {...field(form, member)}
            fromOne
            enterKeyHint={at === length - 1 ? 'done' : undefined}
            label={labelOf(member, isChecked(member, type))}
            end={strings('app.sqm')}
          />
        </StepBlock>
      ))}
      {!isSale && shows(model.residencyType) ? (
        <ChoiceRow
          mark="check"
          label={strings(model.residencyType.label)}
          chosen={values.residencyType}
          onPress={() => form.set('residencyType', !values.residencyType)}
        />
      ) : null}
      {[model.propertyElectricity, model.propertyWater].map(({ name, label }) => (
        <StepBlock key={name} isWrong={problem(name)}>
          <ChoiceField
            label={strings(label)}
            options={yesOrNo}
            chosen={String(values[name])}
            error={problem(name)}
            onChoose={({ id }) => form.set(name, id === 'true')}
          />
        </StepBlock>
      ))}
      {shows(model.propertyStreetInfo) ? (
        <StepBlock
          isWrong={
            problem('streetInfo') ||
            streets.some(
              (_, at) => problem(`streetInfo.${at}.streetWidth`) || problem(`streetInfo.${at}.facingTypeId`),
            )
          }
        >
          <StreetDeatils
            key={type}
            {...streetNeeds(type)}
            streetInfo={streets}
            facings={facings}
            problem={problem}
            onChange={list => form.set('streetInfo', list)}
            onLeave={name => form.field(name).onBlur()}
          />
        </StepBlock>
      ) : null}
      <StepBlock isWrong={problem('price')}>
        <StepHeading text={strings('postProperty.form.price')} />
        <NumberField
          {...price}
          isMoney
          fromOne
          digits={PRICE_DIGITS}
          label={strings(isSale ? 'postProperty.form.salePrice' : 'postProperty.form.rentPrice')}
          end={strings('app.currency')}
          error={
            price.error && !price.value && !isSale
              ? strings('postProperty.vallidation.rentPrice')
              : price.error
          }
        />
      </StepBlock>
    </StepFrame>
  );
}
