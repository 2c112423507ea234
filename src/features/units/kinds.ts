import type { ListingView } from '#/domain/listing/listing';
import { clearedPlotFilter, clearedUnitFilter } from '#/domain/units/childFilter';
import { currencyArabicFormatter, fill } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import type { AppState } from '#/state/actions';
import {
  FULL_PLOTS,
  fetchFilteredListPlots,
  fetchFilteredPlotsLessListCompound,
  fetchFilterPagePlotsList,
  SHORT_PLOTS,
  selectPlots,
} from './state/plots';
import {
  FULL_UNITS,
  fetchFilteredUnitLessListCompound,
  fetchFilteredUnitListCompound,
  fetchFilterPageUnitListCompound,
  SHORT_UNITS,
  selectUnits,
} from './state/units';

export type ChildKind = 'unit' | 'plot';

/** All that differs between the units of a project and the plots of a plan. */
export const CHILD_KINDS = {
  unit: {
    parentType: consts.PROPERTY_COMPOUND_TYPE_ID,
    parentScreen: consts.CDP_PAGE,
    /** The screen code of the full list. */
    listScreen: consts.UNIT_LIST_PAGE,
    select: selectUnits,
    full: { names: FULL_UNITS, fetch: fetchFilteredUnitListCompound },
    short: { names: SHORT_UNITS, fetch: fetchFilteredUnitLessListCompound },
    count: { fetch: fetchFilterPageUnitListCompound, delay: 1000 },
    cleared: clearedUnitFilter,
    selectFilter: (state: AppState) => selectUnits(state).filterDataUnit,
    selectToggle: (state: AppState) => selectUnits(state).toggleUnitApi,
    selectCount: (state: AppState) => selectUnits(state).unitPageFilterCount,
    texts: {
      heading: 'compoundUnit.units',
      more: 'compoundUnit.moreUnits',
      number: 'propertyInfo.unitNo',
      available: 'unitDetails.availableUnits',
      within: 'unitDetails.inThisProject',
      empty: ['compoundUnit.noUnits', 'compoundUnit.adjustFilterMore'],
      show: 'compoundUnit.viewUnits',
      none: 'compoundUnit.noUnits',
      availableOnly: 'unitDetails.showAvailableUnits',
    },
    events: {
      purposeRow: events.U_AVAILABLE_CLICKED_EVENT,
      seeAll: events.SEE_ALL_AVAILABLE_UNIT_EVENT,
      openTile: events.UDP_AVAILABLE_UNIT_EVENT,
    },
  },
  plot: {
    parentType: consts.PROPERTY_MUHAKATAT_TYPE_ID,
    parentScreen: consts.MDP_PAGE,
    listScreen: consts.MDP_PAGE_ALL_PLOT,
    select: selectPlots,
    full: { names: FULL_PLOTS, fetch: fetchFilteredListPlots },
    short: { names: SHORT_PLOTS, fetch: fetchFilteredPlotsLessListCompound },
    count: { fetch: fetchFilterPagePlotsList, delay: 250 },
    cleared: clearedPlotFilter,
    selectFilter: (state: AppState) => selectPlots(state).filterDataPlots,
    selectToggle: (state: AppState) => selectPlots(state).togglePlotsApi,
    selectCount: (state: AppState) => selectPlots(state).plotsPageFilterCount,
    texts: {
      heading: 'muhaktatDetails.plots',
      more: 'muhaktatDetails.morePlots',
      number: 'muhaktatDetails.plotNo',
      available: 'muhaktatDetails.availablePlots',
      within: 'muhaktatDetails.inThisMuhakatat',
      empty: ['nrp_lrp.nrpMsg1', 'nrp_lrp.nrpMsg2'],
      show: 'muhaktatDetails.viewPlots',
      none: 'muhaktatDetails.noPlots',
      availableOnly: 'muhaktatDetails.showAvailablePlots',
    },
    events: {
      purposeRow: events.P_AVAILABLE_CLICKED,
      seeAll: events.SEE_ALL_AVAILABLE_PLOT,
      openTile: events.MDP_P_AVAILABLE_PLOT,
    },
  },
} as const;

/** The kind of children that the page of a project, unit, plan or plot deals with. */
export const childKindOf = (kind: ListingView['kind']): ChildKind =>
  kind === 'plan' || kind === 'plot' ? 'plot' : 'unit';

/** "Units (37)"; without a count, only the word. */
export function headingOf(kind: ChildKind, count?: number) {
  const text = strings(CHILD_KINDS[kind].texts.heading);
  return count
    ? fill(text, { COUNT: currencyArabicFormatter(count) })
    : text.replace(/[\s:(]*COUNT\)?/, '').trim();
}
