import type { FieldProps } from '#/components/fields/Field';
import { DigitsField } from '#/components/fields/numberFields';
import { strings } from '#/services/texts';

/** The regulator's authorisation number. */
export const ZoziNumberField = (field: FieldProps) => (
  <DigitsField placeholder={strings('postProperty.form.zoziAuthNo')} digits={15} latin={false} {...field} />
);
