import type { Sample } from '#/components/samples';
import { NearbyPropertyDotView } from './NearbyPropertyDotView';
import { SortingWidget } from './SortingWidget';

/** Parts of the results that no page has at present. */
export const samples: Sample[] = [
  { name: 'NearbyPropertyDotView', element: <NearbyPropertyDotView propertyCountNearby={64} /> },
  { name: 'SortingWidget', element: <SortingWidget />, isWide: true },
];
