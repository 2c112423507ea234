import type { Sample } from '#/components/samples';
import { NearbyPropertyDotView } from './widgets/inserts/NearbyPropertyDotView';
import { SortingWidget } from './widgets/SortingWidget';

/** Parts of the results that no page has at present. */
export const samples: Sample[] = [
  { name: 'NearbyPropertyDotView', element: <NearbyPropertyDotView propertyCountNearby={64} /> },
  { name: 'SortingWidget', element: <SortingWidget />, isWide: true },
];
