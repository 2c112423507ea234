import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Field } from '#/components/fields/Field';
import { NumberField } from '#/components/fields/numberFields';
import { MAX_COUNT_LENGTH, shortFormTyping, type Typing } from '#/domain/shortForms/rules';
import { PRICE_SCALES, type PriceName, projectTypeBothData } from '#/domain/shortForms/values';
import { FilterRangeSlider } from '#/features/filters/widgets/controls/FilterRangeSlider';
import { Videowidget } from '#/features/posting/steps/media/Videowidget';
import { ChoiceField, FieldGroup } from '#/features/posting/widgets/fields/ChoiceField';
import { field, inForm } from '#/features/posting/widgets/fields/field';
import { StepBlock } from '#/features/posting/widgets/form/StepFrame';
import { isRTL } from '#/platform/direction';
import { strings, type TextKey } from '#/services/texts';
import type { ShortFormState } from '../useShortForm';

type Props = { form: ShortFormState };

/** Options whose names are text keys, with those texts. */
export const translated = <Id,>(options: readonly { id: Id; name: TextKey }[]) =>
  options.map(({ id, name }) => ({ id, name: strings(name as 'lite.form.both') }));

/** The Arabic and the English name of a project or master plan. */
export function NamesBlock({ form, of }: Props & { of: 'project' | 'muhakatat' }) {
  const [isFocused, setIsFocused] = useState(false);
  const nameField = (language: 'Ar' | 'En', rule: Typing) => {
    const own = inForm(form.field(`${of}Name${language}`));
    const label = strings(`lite.form.${of}Name${language}`);
    return {
      ...own,
      label,
      onChangeText: (typed: string) => own.onChangeText(rule(own.value, typed)),
    };
  };
  const arabic = nameField('Ar', shortFormTyping.name);
  const english = nameField('En', of === 'project' ? shortFormTyping.name : shortFormTyping.clearingName);
  return (
    <StepBlock isWrong={arabic.error || english.error}>
      <Field
        {...arabic}
        onFocus={() => setIsFocused(true)}
        onBlur={() => {
          setIsFocused(false);
          arabic.onBlur();
        }}
        inputStyle={!isRTL() && (isFocused || arabic.value !== '') && styles.arabic}
      />
      <Field {...english} enterKeyHint="done" />
    </StepBlock>
  );
}

export const ProjectTypeBlock = ({ form }: Props) => (
  <StepBlock isWrong={form.problem('mainTypeId')}>
    <ChoiceField
      label={strings('lite.form.projectType')}
      options={translated(projectTypeBothData)}
      {...form.choice('mainTypeId')}
    />
  </StepBlock>
);

type AmountsProps = Props & { count: 'projectUnits' | 'totalPlots'; prices: PriceName };

/** The number of units or plots, and the range of their prices. */
export const AmountsBlock = ({ form, count, prices }: AmountsProps) => (
  <StepBlock isWrong={form.problem(count)}>
    <NumberField
      {...field(form, { name: count, label: `lite.form.${count}` })}
      fromOne
      digits={MAX_COUNT_LENGTH}
      enterKeyHint="done"
    />
    <FieldGroup label={strings('lite.form.projectMinPrice')}>
      <FilterRangeSlider
        key={prices}
        inputtype="inputrangeview"
        paddingHorizontal={false}
        useOptionsRange={false}
        dropdownData={PRICE_SCALES[prices].steps}
        step={PRICE_SCALES[prices].step}
        minInputLevel={strings('filter.minCaps')}
        maxInputLevel={strings('filter.maxCaps')}
        defaultSelectedRange={form.values[prices]}
        pressSelectedRange={pair => form.set(prices, pair)}
      />
    </FieldGroup>
  </StepBlock>
);

type ExtrasProps = Props & {
  link: 'videoURL' | 'youtubeVideoUrl';
  features: 'otherFeatures' | 'OtherFeaturesOptional';
};

/** The video link and the free text. */
export const ExtrasBlock = ({ form, link, features }: ExtrasProps) => (
  <StepBlock isWrong={form.problem(link)}>
    <Videowidget {...form.field(link)} />
    <Field
      {...inForm(form.field(features))}
      label={strings('lite.postProject.otherFeaturesOptional')}
      multiline
      numberOfLines={3}
    />
  </StepBlock>
);

const styles = StyleSheet.create({ arabic: { textAlign: 'right' } });
