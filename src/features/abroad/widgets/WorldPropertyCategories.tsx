import { isWhole, type Selection } from '#/domain/search/filters';
import { propertyPriceData } from '#/domain/search/filterTables';
import { bedroomWordAbroad, chosenBedrooms, typesText } from '#/features/filters/widgets/quick/labels';
import {
  BEDROOM_POSITION,
  BUDGET_POSITION,
  PROPERTY_TYPE_POSITION,
  useWidgetBar,
} from '#/features/filters/widgets/quick/useWidgetBar';
import { WidgetBar } from '#/features/filters/widgets/quick/WidgetBar';
import { useSearchCopy } from '#/features/search/state/copies';
import { strings } from '#/services/texts';
import { WorldMapFilter } from './WorldMapFilter';

type WorldPropertyCategoriesProps = { confirmFilterSelection: (selection: Selection) => void };

/** The filters of homes abroad: type, bedrooms and budget. */
export function WorldPropertyCategories({ confirmFilterSelection }: WorldPropertyCategoriesProps) {
  const { choice } = useSearchCopy('abroad');
  const { widgetStatus, setWidgetStatus, onWidgetPress } = useWidgetBar();
  const isAnyChosen = (options = choice.propertyType) => options.some(({ selected }) => selected);
  return (
    <WidgetBar
      widgetStatus={widgetStatus}
      onPress={onWidgetPress}
      widgets={[
        {
          position: PROPERTY_TYPE_POSITION,
          text: typesText(choice.propertyType),
          isApplied: isAnyChosen(choice.propertyType),
        },
        {
          position: BEDROOM_POSITION,
          text: chosenBedrooms(choice.bedrooms, bedroomWordAbroad),
          isApplied: isAnyChosen(choice.bedrooms),
        },
        {
          position: BUDGET_POSITION,
          text: strings('newfilter.budget'),
          isApplied: !isWhole(choice.propertyPrice, propertyPriceData),
        },
      ]}
      panel={
        <WorldMapFilter
          widgetStatus={widgetStatus}
          setWidgetStatus={setWidgetStatus}
          confirmFilterSelection={confirmFilterSelection}
        />
      }
    />
  );
}
