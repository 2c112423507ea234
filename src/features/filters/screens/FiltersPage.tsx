import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press, type PressProps } from '#/components/buttons/Press';
import { RoundButton } from '#/components/buttons/RoundButton';
import { SwitchButton } from '#/components/choices/SwitchButton';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { Draft, FilterMode } from '../modes';
import { useFilterDraft } from '../useFilterDraft';
import { useLiveCount } from '../useLiveCount';
import { Card } from '../widgets/Card';
import { CommerciaPropToggle } from '../widgets/CommerciaPropToggle';
import { FilterSections } from '../widgets/FilterSections';
import { PurchaseOptionCta } from '../widgets/PurchaseOptionCta';

export type FiltersPageProps = {
  /** Which search it changes. */
  mode: FilterMode;
  /** Opens the page that counts the units of a project meanwhile; it goes on from what is chosen here. */
  onCount?: (draft: Draft) => void;
  /** Closes the sheet that holds the page. */
  onClose: () => void;
};

/** All filters of a search. They are chosen in a working copy, which only the button at the foot writes back. */
export function FiltersPage({ mode, onCount, onClose }: FiltersPageProps) {
  const { draft, canClear, change, setSection, setPurpose, setCategory, clear, apply } = useFilterDraft(mode);
  const applying: PressProps = {
    look: 'filled',
    style: styles.apply,
    onPress() {
      apply();
      onClose();
    },
  };
  return (
    <Page style={styles.page}>
      <HeaderRow
        isInside
        title={strings('filter.filters')}
        end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={onClose} />}
      />
      <PageBody style={styles.sections}>
        <Card ofSwitches>
          <PurchaseOptionCta purpose={draft.purpose} setPurpose={setPurpose} isForUnits={!mode.copy} />
          {mode.copy ? <CommerciaPropToggle category={draft.category} setCategory={setCategory} /> : null}
        </Card>
        <FilterSections draft={draft} isForUnits={!mode.copy} setSection={setSection} />
        <Card ofSwitches>
          {mode.copy ? (
            <SwitchButton
              title={strings('detailCarousal.verifiedProperties')}
              textPosition="left"
              isSwitchToggle={draft.isVerified}
              returnedValue={isVerified => change({ isVerified })}
            />
          ) : (
            <SwitchButton
              title={strings('filter.availableUnitsOnly')}
              textPosition="left"
              isSwitchToggle={draft.isAvailable}
              returnedValue={isAvailable => change({ isAvailable })}
            />
          )}
        </Card>
        {onCount ? (
          <Press look="link" text={strings('compoundUnit.howMany')} onPress={() => onCount(draft)} />
        ) : null}
      </PageBody>
      <PageFoot style={styles.foot}>
        <Press
          look="plain"
          text={strings('filter.clearFilters')}
          disabled={!canClear}
          onPress={clear}
          style={styles.clear}
        />
        {mode.copy ? (
          <CountedPress copy={mode.copy} draft={draft} {...applying} />
        ) : (
          <Press text={strings('filter.apply')} {...applying} />
        )}
      </PageFoot>
    </Page>
  );
}

type CountedPressProps = PressProps & { copy: 'projects' | 'results'; draft: Draft };

/** A button that says how much it will show. */
function CountedPress({ copy, draft, ...press }: CountedPressProps) {
  const count = useLiveCount(copy, draft);
  if (count === undefined) return <Press {...press} text={strings('filter.apply')} />;
  if (count === 0) return <Press {...press} text={strings('app.noDataFound')} />;
  const homes =
    draft.category === consts.COMMERCIAL ? 'filter.showCommercial' : 'propertyDetail.viewPropertiesCount';
  return <Press {...press} text={strings(copy === 'projects' ? 'filter.showProjects' : homes, { count })} />;
}

const styles = StyleSheet.create({
  page: { backgroundColor: tone.page },
  sections: { gap: 12, padding: 12 },
  foot: { flexDirection: 'row' },
  clear: { flex: 1 },
  apply: { flex: 3 },
});
