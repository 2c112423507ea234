import { type FilterName, type Selection, selectionOf } from '#/domain/search/filters';
import { ChoicePanel } from '#/features/filters/widgets/quick/ChoicePanel';
import { useFacets } from '#/features/filters/widgets/quick/useFacets';
import { openIn, openOnly, type Widgets } from '#/features/filters/widgets/quick/useWidgetBar';
import { useSearchCopy } from '#/features/search/state/copies';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

type WorldMapFilterProps = {
  widgetStatus: Widgets;
  setWidgetStatus: (widgets: Widgets) => void;
  /** Takes all filters abroad, with what was chosen here. */
  confirmFilterSelection?: (selection: Selection) => void;
};

const NAMES: readonly FilterName[] = [
  consts.PROPERTY_PRICE,
  consts.PROPPERTY_TYPE,
  consts.BEDROOMS,
  consts.BATHROOMS,
  consts.PROPERTY_SIZE,
  consts.PROPERTY_AGE,
  consts.FURNISHINGS,
];

/** What the open widget of the bar abroad lets one choose. Nothing counts before it is confirmed. */
export function WorldMapFilter({
  widgetStatus,
  setWidgetStatus,
  confirmFilterSelection,
}: WorldMapFilterProps) {
  const held = useSearchCopy('abroad');
  const { choice, facets } = useFacets(held.choice, held.purpose);
  const position = openIn(widgetStatus);
  const [widget, facet] = [widgetStatus[position], facets[position]];
  if (!widget || !facet) return null;
  const closeFilter = () => setWidgetStatus(openOnly(widgetStatus));
  return (
    <ChoicePanel
      title={strings(widget.header)}
      onClear={facet.clear}
      onConfirm={() => {
        confirmFilterSelection?.(selectionOf(choice, NAMES));
        closeFilter();
      }}
      onLeave={closeFilter}
    >
      {facet.body}
    </ChoicePanel>
  );
}
