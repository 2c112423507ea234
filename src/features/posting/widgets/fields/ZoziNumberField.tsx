import { Field, type FieldProps } from '#/components/fields/Field';
import { strings } from '#/services/texts';

/** The regulator's authorisation number, without blanks around it. */
export const ZoziNumberField = ({ onChangeText, ...field }: FieldProps) => (
  <Field
    placeholder={strings('postProperty.form.zoziAuthNo')}
    inputMode="numeric"
    maxLength={15}
    {...field}
    onChangeText={text => onChangeText?.(text.trim())}
  />
);
