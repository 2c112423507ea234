import { View } from 'react-native';
import type { ObjectSchema } from 'yup';
import type { FieldProps } from '#/components/fields/Field';
import { NumberField } from '#/components/fields/numberFields';
import {
  COUNTS,
  type Features,
  featuresBody,
  featuresEvent,
  featuresOf,
  ROOMS,
  SIDES,
} from '#/domain/posting/features';
import {
  applies,
  type Id,
  isChecked,
  isFloorRequired,
  type Member,
  postPropertyFormModel as model,
  SIDE_DIGITS,
} from '#/domain/posting/fields';
import { typeOf } from '#/domain/posting/propertyTypes';
import { propertyfeaturesVallidation } from '#/domain/posting/rules';
import type { NumberLimits } from '#/domain/typing/typed';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import type { MasterEntry } from '../../state/masters';
import { useMasters } from '../../useMasters';
import { type OpenStep, useStep } from '../../useStep';
import { useStepForm } from '../../useStepForm';
import { ChoiceField, FieldGroup } from '../../widgets/fields/ChoiceField';
import { FORM_GAP, field, labelOf } from '../../widgets/fields/field';
import { StepBlock, StepFrame } from '../../widgets/form/StepFrame';
import type { StepProps } from '../stepProps';
import { waitingFor } from '../waitingFor';

/** The rooms, floors and counts that the listing's sub type asks for. */
export function FeaturesStep(props: StepProps) {
  const masters = useMasters(['property_furnishing_type']);
  const details = useApp(state => state.postPropertyReducer.propertyDetails);
  const step = waitingFor(useStep({ name: 'features' }, props), masters);
  if (!step.isRead) return <StepFrame step={step} />;
  return (
    <FeaturesForm
      step={step}
      type={typeOf(details?.propertyTypeId, masters)}
      furnishings={masters.lists.property_furnishing_type}
    />
  );
}

type Props = { step: OpenStep<'features'>; type: Id; furnishings: MasterEntry[] };
type Feature = Member & { name: keyof Features };

function FeaturesForm({ step, type, furnishings }: Props) {
  const form = useStepForm(
    step,
    propertyfeaturesVallidation(type) as ObjectSchema<Features>,
    values => {
      step.save(featuresBody(values));
      trackEventName(events.PP_PROP_FEATURES_EVENT, featuresEvent(values, furnishings));
    },
    { start: featuresOf(step.section, type) },
  );
  const { values, problem } = form;

  const chips = (member: Feature, options: MasterEntry[]) =>
    applies(member, type) ? (
      <StepBlock key={member.name} isWrong={problem(member.name)}>
        <ChoiceField
          label={labelOf(member, isChecked(member, type))}
          options={options}
          chosen={values[member.name]}
          error={problem(member.name)}
          // A second tap takes the answer back.
          onChoose={({ id }) => form.set(member.name, same(id, values[member.name]) ? '' : String(id))}
        />
      </StepBlock>
    ) : null;
  const number = (member: Feature, own?: FieldProps & NumberLimits) =>
    applies(member, type) ? (
      <StepBlock key={member.name} isWrong={problem(member.name)}>
        <NumberField fromOne {...field(form, member)} {...own} />
      </StepBlock>
    ) : null;

  const { propertyTotalFloor: floors, propertyFloor: floor, propertyBordersAndLength: borders } = model;
  return (
    <StepFrame step={step} onNext={form.send}>
      {ROOMS.map(({ member, options }) => chips(member, options()))}
      {chips(model.propertyFurnishing, furnishings)}
      {number(floors, { label: labelOf(floors, isChecked(floors, type)) })}
      {number(floor, {
        label: labelOf(floor, isFloorRequired(type)),
        info: strings('postProperty.field.groundFloor'),
        fromOne: false,
      })}
      {COUNTS.map(member => number(member))}
      {applies(borders, type) ? (
        <StepBlock isWrong={SIDES.some(({ name }) => problem(name))}>
          <FieldGroup label={strings(borders.label)}>
            <View style={{ gap: FORM_GAP }}>
              {SIDES.map(member => (
                <NumberField
                  key={member.name}
                  {...field(form, member)}
                  fromOne
                  digits={SIDE_DIGITS}
                  end={strings('postProperty.form.meters')}
                />
              ))}
            </View>
          </FieldGroup>
        </StepBlock>
      ) : null}
    </StepFrame>
  );
}
