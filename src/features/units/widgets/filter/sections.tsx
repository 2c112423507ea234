import { SwitchButton } from '#/components/choices/SwitchButton';
import type { Steps } from '#/domain/search/filterTables';
import { propertySizeData } from '#/domain/search/filterTables';
import type { RangePresets } from '#/domain/units/presets';
import { Card } from '#/features/filters/widgets/Card';
import { FilterCard } from '#/features/filters/widgets/controls/FilterCard';
import { FilterRangeSlider } from '#/features/filters/widgets/controls/FilterRangeSlider';
import { strings } from '#/services/texts';
import { CHILD_KINDS, type ChildKind } from '../../kinds';

// The sections that the filter forms of units and plots share.

type SectionProps = { presets: RangePresets; change: (presets: Partial<RangePresets>) => void };

export const PriceSection = ({
  presets,
  change,
  steps,
  step,
}: SectionProps & { steps: Steps; step?: number }) => (
  <Card>
    <FilterCard
      unitDetailPage
      filterTitle={strings('newfilter.priceWithSAR')}
      filterChild={
        <FilterRangeSlider
          dropdownData={steps}
          step={step}
          inputtype="inputrangeview"
          defaultSelectedRange={presets.preloadPrice}
          pressSelectedRange={preloadPrice => change({ preloadPrice })}
        />
      }
    />
  </Card>
);

export const SizeSection = ({ presets, change }: SectionProps) => (
  <Card>
    <FilterCard
      unitDetailPage
      filterTitle={`${strings('filter.propertySizeTitle')} (${strings('app.m_sqm')})`}
      filterChild={
        <FilterRangeSlider
          dropdownData={propertySizeData}
          step={500}
          inputtype="inputrangeview"
          isLeftAlign={false}
          sqValue={strings('app.sqm')}
          minInputLevel={strings('filter.minSQMSize')}
          maxInputLevel={strings('filter.maxSQMSize')}
          minDropdownLevel={strings('filter.minSQMDropdowmTitle')}
          maxDropdownLevel={strings('filter.maxSQMDropdowmTitle')}
          defaultSelectedRange={presets.preloadSize}
          pressSelectedRange={preloadSize => change({ preloadSize })}
        />
      }
    />
  </Card>
);

export const AvailabilitySection = ({ kind, presets, change }: SectionProps & { kind: ChildKind }) => (
  <Card ofSwitches>
    <SwitchButton
      title={strings(CHILD_KINDS[kind].texts.availableOnly)}
      textPosition="left"
      isSwitchToggle={presets.showAvailableOnly}
      returnedValue={showAvailableOnly => change({ showAvailableOnly })}
    />
  </Card>
);
