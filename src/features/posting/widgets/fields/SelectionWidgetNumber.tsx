import { type Ref, useEffect, useEffectEvent, useImperativeHandle } from 'react';
import { ErrorMessage } from '#/components/fields/ErrorMessage';
import type { FieldProps } from '#/components/fields/Field';
import { DigitsField } from '#/components/fields/numberFields';
import { useForm } from '#/components/fields/useForm';
import { zoziNumberValidationSchema } from '#/domain/people/rules';
import { ZOZI_WIDGET_ID } from '#/domain/posting/description';
import { strings } from '#/services/texts';
import { type SelectionProps, SelectionWidget } from './SelectionWidget';

/** The regulator's authorisation number. */
export const ZoziNumberField = (field: FieldProps) => (
  <DigitsField placeholder={strings('postProperty.form.zoziAuthNo')} digits={15} latin={false} {...field} />
);

export type ProofOption = { type: string; zoziNumber?: string; error?: boolean };

type Props = Pick<SelectionProps, 'isSelected' | 'title' | 'onPress'> & {
  ref?: Ref<{ handleSubmit: () => void; getEnteredValue: () => string }>;
  /** The caller's options; the card keeps the number's entry up to date. */
  widgetState?: readonly ProofOption[];
  setWidgetState: (options: ProofOption[]) => void;
  onChangeInput: () => void;
  propertyBrokerAuth?: { zoziAuthNumber?: string } | null;
  error?: boolean;
};

/** An option card that takes and checks an authorisation number. */
export function SelectionWidgetNumber({
  ref,
  widgetState,
  setWidgetState,
  onChangeInput,
  propertyBrokerAuth,
  error,
  ...card
}: Props) {
  const saved = propertyBrokerAuth?.zoziAuthNumber ?? '';
  const form = useForm(zoziNumberValidationSchema, () => {}, { start: { phoneNumber: saved } });
  const { onChangeText, ...field } = form.field('phoneNumber');
  const { isValid, reset } = form;
  useEffect(() => reset({ phoneNumber: saved }), [saved, reset]);
  useImperativeHandle(ref, () => ({ handleSubmit: form.send, getEnteredValue: () => field.value }));

  const report = useEffectEvent((changes: Partial<ProofOption>) =>
    setWidgetState(
      (widgetState ?? []).map(option =>
        option.type === ZOZI_WIDGET_ID ? { ...option, ...changes } : option,
      ),
    ),
  );
  useEffect(
    () => report(isValid ? { zoziNumber: field.value, error: false } : { error: true }),
    [isValid, field.value],
  );

  return (
    <>
      <SelectionWidget {...card}>
        <ZoziNumberField
          {...field}
          onChangeText={text => {
            onChangeText(text);
            field.onBlur();
            onChangeInput();
          }}
        />
      </SelectionWidget>
      <ErrorMessage message={error ? 'postProperty.vallidation.general' : ''} />
    </>
  );
}
