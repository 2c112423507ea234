import type { StyleProp, ViewStyle } from 'react-native';
import type { ChosenDistrict } from '#/domain/requirement/places';
import { ChosenPlaces } from '#/features/places/widgets/PillGroup';
import { cut } from '#/services/formats';

type Props = {
  districts: readonly ChosenDistrict[];
  onRemove: (district: ChosenDistrict) => void;
  style?: StyleProp<ViewStyle>;
};

/** The chosen districts in the order of choice, each with a remove button. */
export const DistrictChips = ({ districts, onRemove, style }: Props) => (
  <ChosenPlaces
    places={districts
      .map(district => ({ districtId: district.id, title: cut(district.name ?? '', 19, 18), district }))
      .reverse()}
    onRemove={({ district }) => onRemove(district)}
    style={style}
  />
);
