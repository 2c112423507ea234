import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { shallowEqual, useStore } from 'react-redux';
import type { Id } from '#/domain/listing/listingRecord';
import type { ChildFilter } from '#/domain/units/childFilter';
import { type UnitPresets, unitPresets } from '#/domain/units/presets';
import { selectEventData } from '#/features/listings/openListing';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import {
  resetFilterPageCompound,
  selectUnits,
  updateFilterDataCompoundAction,
  updateFilterDataUnit,
  updatePresetFilterDataCompound,
  updateTempFilterDataUnit,
} from './state/units';
import { useChildFilter } from './useChildList';
import { useOnLeave } from './useOnLeave';

/**
 * The unit filter page's pending filter. It starts as a copy of the applied one, with what is chosen already; `form` is
 * undefined until then.
 */
export function useUnitFilterForm(compoundId?: Id, chosen?: ChildFilter) {
  const store = useStore() as AppStore;
  const { dispatch } = store;
  const applied = { ...useChildFilter('unit', compoundId), ...chosen };
  const form = useApp(state => {
    const units = selectUnits(state);
    return {
      presets: units.selectedFilterDataCompound,
      pending: units.tempfilterDataUnit,
      steps: units.propertyPriceDataBuyRent,
      step: units.priceStep,
    };
  }, shallowEqual);

  const [isReady, setIsReady] = useState(false);
  const start = useEffectEvent(() => {
    dispatch(resetFilterPageCompound(applied.propertyFor ?? ''));
    dispatch(updateTempFilterDataUnit(applied));
    dispatch(updatePresetFilterDataCompound(unitPresets(applied)));
    setIsReady(true);
  });
  useLayoutEffect(() => start(), []);
  useOnLeave(() => [resetFilterPageCompound('')]);

  const change = (presets: Partial<UnitPresets>) => dispatch(updateFilterDataCompoundAction(presets));
  return {
    form: isReady ? form : undefined,
    change,
    reset(purpose = '') {
      dispatch(resetFilterPageCompound(purpose));
      // The reset leaves the applied choices pending, although the controls no longer show them.
      dispatch(updateTempFilterDataUnit({ compoundId, parkingCount: '' }));
      change(selectUnits(store.getState()).selectedFilterDataCompound);
    },
    apply() {
      const { pending } = form;
      const state = store.getState();
      dispatch(updateFilterDataUnit({ ...pending, page: 0 }, true));
      const event = {
        [params.SEACRCH_RESULT_COUNT]: selectUnits(state).unitPageFilterCount,
        [params.PROPERTY_TYPE]: pending.propertyTypeData?.join(),
        [params.PRICE]: pending.priceRange?.join(),
        [params.BEDROOM]: pending.bedroomsCount?.join(),
        [params.BATHROOM]: pending.bathroomsCount?.join(),
        [params.PROPERTY_SIZE]: pending.propertySizeRange?.join(),
        [params.FURNISHMENT]: pending.furnishingTypeId,
      };
      trackEventName(events.FILTER_APPLIED_EVENT, event, selectEventData(state), {
        [params.SECREEN_NAME]: consts.UNIT_LIST_PAGE,
      });
    },
  };
}
