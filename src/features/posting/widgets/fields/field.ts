import type { FieldProps } from '#/components/fields/Field';
import type { Member } from '#/domain/posting/fields';
import { strings } from '#/services/texts';

/** The part of `useForm` that a text field needs. */
type Form<Name> = {
  field: (name: Name) => FieldProps & { value: string; onChangeText: (text: string) => void };
};

/** The room between the questions of a long form, which also holds their errors: none moves what is about to be pressed. */
export const FORM_GAP = 36;
/** Lays the line of an error or a hint, which is 28 high, into that room. */
export const inGap = { marginBottom: -28 };

/** A field as long forms show it: labelled above, like their chips, with its error in the gap. */
export const inForm = <Props extends Pick<FieldProps, 'error'>>(field: Props) => ({
  ...field,
  error: field.error ?? '',
  style: inGap,
});

/** The props of a form's `NumberField` or `DigitsField`: `<NumberField {...field(form, member)} end="SAR" />`. */
export const field = <Name extends string>(
  form: Form<Name>,
  { name, label }: Pick<Member, 'label'> & { name: NoInfer<Name> },
) => ({ ...inForm(form.field(name)), label: strings(label) });

export const labelOf = ({ label, labelOptional = label }: Member, isRequired: boolean) =>
  strings(isRequired ? label : labelOptional);
