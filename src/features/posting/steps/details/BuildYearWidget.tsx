import { PickField, type PickFieldProps, type PickOption } from '#/components/choices/PickField';
import { prepareBuildYearList } from '#/domain/posting/details';
import { strings } from '#/services/texts';
import { inForm } from '../../widgets/fields/field';

const YEARS = prepareBuildYearList().map(year => ({ id: year, name: year }));

export const BuildYearWidget = (props: Omit<PickFieldProps<PickOption>, 'options'>) => (
  <PickField placeholder={strings('postProperty.form.chooseYear')} {...inForm(props)} options={YEARS} />
);
