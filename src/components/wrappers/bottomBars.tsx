import type { ComponentProps } from 'react';
import type { ColorValue, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { getLocationInfoValue, type Place } from '#/domain/places/places';
import { trackEventName } from '#/services/analytics';
import { customLogger } from '#/services/log';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { ICONOGRAPHY } from '../assets/iconography';
import { BottomBar } from '../buttons/BottomBar';
import { COLOR_SECONDARY } from './colors';

/** Stands in for a handler that is not given. */
export const noop = () => customLogger('');

/** A number held between two others, also inside animations. */
export function clamp(value: number, min: number, max: number) {
  'worklet';
  return Math.min(Math.max(min, value), max);
}

type Locations = ComponentProps<typeof BottomBar>['locations'];

type SortAndMapProps = {
  onPressSortBy?: () => void;
  onPressViewMap?: () => void;
  showSort?: boolean;
  showMap?: boolean;
  locations?: Locations;
  color?: ColorValue;
  size?: number;
  containerStyle?: ViewStyle;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  childbtnStyle?: StyleProp<ViewStyle>;
  mapTextStyle?: StyleProp<TextStyle>;
  verticalBarStyle?: StyleProp<ViewStyle>;
};

/** Sorts a list and opens its map. */
export const AbsoluteBottomBtns = ({
  onPressSortBy = noop,
  onPressViewMap = noop,
  showSort = true,
  showMap = true,
  locations,
  color = COLOR_SECONDARY,
  size = 14,
  ...look
}: SortAndMapProps) => (
  <BottomBar
    locations={locations}
    style={look.containerStyle}
    barStyle={look.buttonContainerStyle}
    itemStyle={look.childbtnStyle}
    textStyle={look.mapTextStyle}
    lineStyle={look.verticalBarStyle}
    items={[
      ...(showSort
        ? [{ title: strings('filter.sortBy'), icon: ICONOGRAPHY.SORTING, onPress: onPressSortBy }]
        : []),
      ...(showMap
        ? [{ title: strings('search.mapView'), icon: ICONOGRAPHY.MAP_VIEW, onPress: onPressViewMap }]
        : []),
    ].map(item => ({ ...item, color, size }))}
  />
);

type ListAndMapProps = {
  onPressSortBy?: () => void;
  onPressViewMap?: () => void;
  /** The map shows; the bar leads back to the list. */
  showListView?: boolean;
  toggleListMap?: (shown: { projectList: true }) => void;
  /** The places and the category that the page searches in. */
  places?: readonly Place[];
  category?: string;
  locations?: Locations;
  containerStyle?: StyleProp<ViewStyle>;
  lgBottomStyle?: StyleProp<ViewStyle>;
};

/** Switches search results between the list and the map. Commercial homes have no map. */
export function AbsoluteBottomBtnsBlack({
  onPressSortBy = noop,
  onPressViewMap = noop,
  showListView,
  toggleListMap,
  places,
  category,
  locations,
  containerStyle,
  lgBottomStyle,
}: ListAndMapProps) {
  const showList = () => {
    const where = getLocationInfoValue(places);
    trackEventName(events.MAP_SRP_SWITCH_VIEW_EVENT, where, { switchview_type: 'Map' });
    trackEventName(events.SWITCH_TO_LIST_SRP_EVENT, where);
    toggleListMap?.({ projectList: true });
  };
  const list = { title: strings('search.listViewBtn'), icon: ICONOGRAPHY.LIST, onPress: showList };
  const sort = { title: strings('search.sortByBtn'), icon: ICONOGRAPHY.SORTING, onPress: onPressSortBy };
  const map = { title: strings('search.viewMapBtn'), icon: ICONOGRAPHY.MAP_VIEW, onPress: onPressViewMap };
  return (
    <BottomBar
      look="dark"
      locations={locations}
      style={showListView ? containerStyle : lgBottomStyle}
      items={showListView ? [list] : category === consts.COMMERCIAL ? [sort] : [sort, map]}
    />
  );
}
