import { entryOf, FILTERS, isOffered, type Options, rangeOf } from '#/domain/search/filters';
import { strings } from '#/services/texts';
import type { Draft } from '../modes';
import { FILTER_SECTIONS } from '../sections';
import { Card } from './Card';
import { FilterTypeWrapper } from './controls/FilterTypeWrapper';
import { NewRangeSlideWrapper } from './controls/NewRangeSlideWrapper';

type FilterSectionsProps = {
  draft: Draft;
  /** It chooses among the units of a project. */
  isForUnits: boolean;
  setSection: (name: string, data: Options) => void;
};

/** One card for each filter that makes sense in the category. */
export const FilterSections = ({ draft, isForUnits, setSection }: FilterSectionsProps) =>
  FILTER_SECTIONS.filter(
    ({ name, isForSearches }) => isOffered(name, draft.category) && !(isForSearches && isForUnits),
  ).map(({ name, title, unit, isMany }) => {
    const filter = FILTERS[name];
    const entry = entryOf(draft.selection, name);
    const ends = rangeOf(entry);
    return (
      <Card key={name}>
        {'steps' in filter ? (
          <NewRangeSlideWrapper
            title={strings(title)}
            unit={unit && strings(unit)}
            dropdownData={filter.steps(draft.purpose)}
            defaultSelectedRange={[Number(ends?.min), Number(ends?.max)]}
            pressSelectedRange={([min, max]) => setSection(name, [{ min, max }])}
          />
        ) : (
          <FilterTypeWrapper
            name={name}
            mainTitle={strings(title)}
            data={entry?.data ?? []}
            setData={data => setSection(name, data)}
            isMultipleSelection={isMany}
          />
        )}
      </Card>
    );
  });
