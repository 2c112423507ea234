import { useState } from 'react';
import { PickList } from '#/components/choices/PickList';
import { type ChosenDistrict, MAX_DISTRICT_LIST, sameDistrict } from '#/domain/requirement/places';
import type { useDistricts } from '#/features/posting/usePlaceLists';
import { strings } from '#/services/texts';
import { ListSearch } from './ListSearch';

type Props = {
  districts: ReturnType<typeof useDistricts>;
  chosen: readonly ChosenDistrict[];
  onToggle: (district: ChosenDistrict) => void;
  autoFocus?: boolean;
};

/** A city's districts as a searchable list of checkboxes. */
export function DistrictList({ districts, chosen, onToggle, autoFocus }: Props) {
  const [text, setText] = useState('');
  const rows = districts.list.map(district => {
    const isChecked = chosen.some(each => sameDistrict(each, district.id, district.name));
    const isDimmed = !isChecked && chosen.length >= MAX_DISTRICT_LIST;
    return { id: district.id, text: district.name ?? '', isChecked, isDimmed, district };
  });
  return (
    <ListSearch
      placeholder={strings('postProperty.basics.searchDistrict')}
      text={text}
      onText={setText}
      autoFocus={autoFocus}
      source={districts}
    >
      <PickList
        sections={[{ rows }]}
        find={text}
        none={strings('app.noDataFound')}
        onPick={({ district }) => onToggle(district)}
      />
    </ListSearch>
  );
}
