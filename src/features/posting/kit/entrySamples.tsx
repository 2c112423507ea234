import type { Sample } from '#/components/samples';
import { InfoWidget } from '../widgets/InfoWidget';
import { PropertyIntroCard } from './PropertyIntroCard';

export const samples: Sample[] = [
  { name: 'PropertyIntroCard', element: <PropertyIntroCard />, isWide: true },
  { name: 'InfoWidget', element: <InfoWidget staticSecurityMsg />, isWide: true },
];
