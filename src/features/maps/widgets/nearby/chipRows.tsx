import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { type Category, placeKinds } from '../../placeKinds';
import { selectDeselectPoiBtnAction, selectPoiGroups } from '../../state/pointsOfInterest';
import { useMapEvents } from '../../useMapEvents';
import { PlaceChips } from './PlaceChips';

type MultiSelectionBoxProps = {
  buttonList: readonly Category[];
  onToggle: (id: number) => void;
  /** The bar of the full-screen map; otherwise the row stands under its heading. */
  neighbourhoodScreen?: boolean;
};

/** The chips of a listing's surroundings. Every tap is tracked. */
export function MultiSelectionBox({ buttonList, onToggle, neighbourhoodScreen }: MultiSelectionBoxProps) {
  const { eventData } = useMapEvents();
  const toggle = ({ id, kind }: Category) => {
    const own = { [params.AMENITY_NAME]: strings(placeKinds[kind].title) };
    trackEventName(events.AMENITY_OPTIONS_EVENT, own, eventData());
    onToggle(id);
  };
  return (
    <PlaceChips
      categories={buttonList}
      onToggle={toggle}
      hasHeading={!neighbourhoodScreen}
      isBar={neighbourhoodScreen}
    />
  );
}

type NearByProps = {
  showNearbyText?: boolean;
  isBar?: boolean;
  onPressPoiBtnCB?: (tapped: Category) => void;
};

/** The chips of the points of interest in the store. Only switching one on is tracked. */
export function MultiSelectionBoxNearBy({ showNearbyText, isBar, onPressPoiBtnCB }: NearByProps) {
  const dispatch = useAppDispatch();
  const groups = useApp(selectPoiGroups);
  const { track, mainType } = useMapEvents();
  const toggle = (group: Category) => {
    dispatch(selectDeselectPoiBtnAction(group));
    if (!group.isSelected) track(events.AMENITY_OPTIONS, mainType(), { amenity_name: group.kind });
    onPressPoiBtnCB?.(group);
  };
  return <PlaceChips categories={groups} onToggle={toggle} hasHeading={showNearbyText} isBar={isBar} />;
}
