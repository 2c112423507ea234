import type { Sample } from '#/components/samples';
import { strings } from '#/services/texts';
import { AvailablePropertyTypes, MultiDetails } from './widgets/blocks/facts';

const TYPES = [
  ['villa', 'filter.villa', 12],
  ['apartment', 'filter.apartment', 48],
  ['duplex', 'filter.duplex', 6],
  ['floors', 'filter.floor', 9],
] as const;

const Types = () => (
  <AvailablePropertyTypes
    propertyTypes={TYPES.map(([icon, name, count]) => ({ icon, name: strings(name), count }))}
  />
);
const Details = () => (
  <MultiDetails
    attributes={[
      { key: 'bedrooms', name: strings('filter.bedrooms'), iconClass: 'bedroom', value: [1, 2, 3, 4] },
      { key: 'bathrooms', name: strings('filter.bathrooms'), iconClass: 'bathroom', value: '2-4' },
    ]}
  />
);

export const samples: Sample[] = [
  { name: 'AvailablePropertyTypes', element: <Types /> },
  { name: 'MultiDetails', element: <Details /> },
];
