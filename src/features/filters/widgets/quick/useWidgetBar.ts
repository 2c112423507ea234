import { useEffect, useRef, useState } from 'react';
import type { TextKey } from '#/services/texts';

export const PROPERTY_STATUS_POSITION = 0;
export const PROPERTY_TYPE_POSITION = 1;
export const BEDROOM_POSITION = 2;
export const BUDGET_POSITION = 3;

/** A filter in a bar; `selected` while its panel is open, over which `header` stands. */
export type Widget = { header: TextKey; selected: boolean };
export type Widgets = readonly Widget[];

const WIDGETS: Widgets = [
  { header: 'filter.propertyStatus', selected: false },
  { header: 'filter.propertyType', selected: false },
  { header: 'filter.bedrooms', selected: false },
  { header: 'newfilter.budget_sar', selected: false },
];

/** The widgets with this one open, or none. */
export const openOnly = (widgets: Widgets, position?: number) =>
  widgets.map((widget, at) => ({ ...widget, selected: at === position }));
export const openIn = (widgets: Widgets) => widgets.findIndex(({ selected }) => selected);

/** One panel goes before the next one comes. */
const SWAP = 150;

/** The widgets of a filter bar, of which at most one is open. */
export function useWidgetBar() {
  const [widgetStatus, setWidgetStatus] = useState(WIDGETS);
  const next = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(next.current), []);

  const show = (position?: number) => setWidgetStatus(openOnly(WIDGETS, position));
  const closeFilter = () => {
    clearTimeout(next.current);
    show();
  };
  const onWidgetPress = (position: number) => {
    clearTimeout(next.current);
    const open = openIn(widgetStatus);
    if (open < 0) return show(position);
    show();
    if (open !== position) next.current = setTimeout(() => show(position), SWAP);
  };
  return { widgetStatus, setWidgetStatus, onWidgetPress, closeFilter };
}
