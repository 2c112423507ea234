import type { Sample } from '#/components/samples';
import { FilterFooter } from '../widgets/filters/FilterFooter';
import { MasterPlanComingSoon } from '../widgets/MasterPlanComingSoon';

export const samples: Sample[] = Object.entries({
  MasterPlanComingSoon: <MasterPlanComingSoon />,
  'MasterPlanComingSoon: before the launch': <MasterPlanComingSoon isComingSoon />,
  'FilterFooter: with the chosen filters': <FilterFooter propertiesCount={12} />,
  'FilterFooter: over a map': <FilterFooter from="mapfilter" propertiesCount={12} />,
}).map(([name, element]) => ({ name, element, isWide: true }));
