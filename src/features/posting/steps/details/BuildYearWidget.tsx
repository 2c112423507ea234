import { PickField, type PickFieldProps, type PickOption } from '#/components/choices/PickField';
import { prepareBuildYearList } from '#/domain/posting/details';

const YEARS = prepareBuildYearList().map(year => ({ id: year, name: year }));

export const BuildYearWidget = (props: Omit<PickFieldProps<PickOption>, 'options'>) => (
  <PickField {...props} options={YEARS} />
);
