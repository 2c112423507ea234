import { useStore } from 'react-redux';
import type { PlotItem } from '#/domain/development/records';
import { listingView } from '#/domain/listing/listing';
import type { Id } from '#/domain/listing/listingRecord';
import { itemOf } from '#/domain/listing/marks';
import { selectProject } from '#/features/developments/selectors';
import { selectEventData } from '#/features/listings/openListing';
import type { CardOrigin } from '#/features/listings/place';
import { useSaved } from '#/features/saved/useSaved';
import { useDoor } from '#/features/session/useDoor';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { CHILD_KINDS, type ChildKind } from './kinds';

export type CardContext = {
  /** The project or plan. */
  parentId: Id;
  place: CardOrigin;
  /** Where the card stands: in a list, in the strip of a sibling's page, or over the map, where it sends no events. */
  on?: 'list' | 'strip' | 'map';
  backScreen?: string;
  /** The length of the card's list. */
  listLength?: number;
};

/** Saving and opening a unit or a plot. Its first save also saves the project or plan. */
export function useUnitActions(kind: ChildKind, item: PlotItem, context: CardContext) {
  const { parentId, place, on = 'list', backScreen, listLength = 0 } = context;
  const store = useStore() as AppStore;
  const go = useDoor();
  const row = CHILD_KINDS[kind];
  const view = listingView(item, { kind, parent: parentId });
  const { id, info } = view;
  const isPlot = kind === 'plot';
  const eventData = () => selectEventData(store.getState());
  const ids = { [params.UNIT_COMPOUND_ID]: id, [params.PROPERTY_ID]: parentId };

  const projectPurpose = useApp(state => selectProject(state, parentId)?.projectInfo?.propertyFor);
  const { saved, set } = useSaved(itemOf(view), {
    texts: kind,
    parent: {
      id: parentId,
      propIdentityTypeId: row.parentType,
      propertyFor: isPlot ? consts.PROPERTY_BUY : (projectPurpose ?? info.propertyFor),
    },
    events:
      on === 'list'
        ? {
            save: events.SAVE_PROP_DETAILS_EVENT,
            unsave: events.UNSAVE_PROP_DETAILS_EVENT,
            params: () => ({ [params.PREVIOUS_SCREEN]: place.previous, ...ids, ...eventData() }),
          }
        : undefined,
  });

  const trackInList = () => {
    const screen = isPlot ? consts.MDP_PAGE : place.screen;
    const event = {
      [params.REDIRECT_FROM]: consts.SIMILAR_PROPERTY_UNIT,
      [params.SEACRCH_RESULT_COUNT]: listLength,
      [params.SCREEN_TYPE]: screen,
      [params.PREVIOUS_SCREEN]: screen,
      ...eventData(),
      ...ids,
    };
    trackEventName(events.VIEW_DETAIL_EVENT, event);
    if (!isPlot) trackEventName(events.UDP_AVAILABLE_UNIT_EVENT, event);
  };
  const trackInStrip = () => {
    const event = {
      [params.REDIRECT_FROM]: consts.AVAILABLE_UNIT,
      [params.SEACRCH_RESULT_COUNT]: listLength,
      [params.SCREEN_TYPE]: consts.UDP_PAGE,
      [params.UNIT_COMPOUND_ID]: parentId,
      [params.PREVIOUS_SCREEN]: place.previous,
      ...eventData(),
    };
    for (const name of [events.CDP_CLICK, events.VIEW_DETAIL_EVENT, row.events.openTile])
      trackEventName(name, event);
  };

  const open = () => {
    if (on === 'list') trackInList();
    if (on === 'strip') trackInStrip();
    const parentScreen = on === 'strip' ? consts.CDP_PAGE : row.parentScreen;
    go(kind, {
      id,
      compoundId: parentId,
      propertyFor: info.propertyFor,
      parentScreen,
      backScreen,
      card: item,
    });
  };
  return { view, saved, toggle: () => set(!saved), open };
}
export type UnitActions = ReturnType<typeof useUnitActions>;
