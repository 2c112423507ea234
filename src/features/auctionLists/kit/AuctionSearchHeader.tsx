/*
 * Lays a bar over search results that moves and fades with the shared scroll offset, and draws the
 * project header in it when the results are projects alone. On mounting, and on each new way in,
 * it registers callbacks with the places filter, which report whether the zones or cities are
 * open. That state is used here only for tracking. The back key hands the current search to the
 * leave function.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useBackKey } from '#/components/pages/back';
import { getLocationInfoValue } from '#/domain/places/places';
import { trackScreenEvent, updateSetIsLocFilterVisible } from '#/features/places/state/searchModal';
import { useLeaveSearch } from '#/features/places/useLeaveSearch';
import { CIRCULAR_HEADER, FLAT_HEADER, ProjectHeader } from '#/features/places/widgets/cities/ProjectHeader';
import { selectFound } from '#/features/results/selectors';
import { selectSearch } from '#/features/search/selectors';
import { useSearchCopy } from '#/features/search/state/copies';
import { fetchRegions } from '#/features/search/state/pickers';
import { device } from '#/platform/device';
import { consts } from '#/services/names/consts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';

type AuctionSearchHeaderProps = {
  screenName?: string;
  /** The results are projects alone. */
  isProjectOnlySRP?: boolean;
  /** How far the results have been scrolled, as a distance below 0. */
  animateExpandCollapseHeader: SharedValue<number>;
  onLayout?: (event: LayoutChangeEvent) => void;
  isLocFilterVisibleDefault?: boolean;
  /** The places open with the cities, also where a city with zones is chosen. */
  openLocationPoup?: boolean;
  refreshParam?: { params?: { isDeepLinking?: boolean } };
  /**
   * Taken from the function that receives it, so the two types can't drift apart.
   */
  setOpenSearchByIdModal?: Parameters<typeof updateSetIsLocFilterVisible>[0]['setOpenSearchByIdModal'];
  isOnMap?: boolean;
  previousScreen?: string;
  matchmakerReqId?: string;
  params?: { toSRPFromDeeplink?: unknown; fromDeals?: unknown };
};

/** Lies over search results, fades while they are scrolled, and leads back to where the search began. */
export function AuctionSearchHeader(props: AuctionSearchHeaderProps) {
  const { screenName, isProjectOnlySRP, animateExpandCollapseHeader: offset, onLayout } = props;
  const { isLocFilterVisibleDefault = true, openLocationPoup, refreshParam, setOpenSearchByIdModal } = props;
  const { purpose, places, choice } = useSearchCopy('projects');
  // Decides below whether the places open with zones or cities.
  const hasZone = useApp(state => selectSearch(state).locationInfo?.hasZone);
  const propertyCount = useApp(selectFound);
  useAsk(fetchRegions({ filters: { propertyFor: purpose } }));

  // Undefined means that no list of places is open.
  const [seen, setSeen] = useState<'zones' | 'cities'>();
  // As an effect event it reads the latest props and search without making the effect run again
  // when they change.
  const openPlaces = useEffectEvent(() =>
    updateSetIsLocFilterVisible({
      isVisibleByDefault: isLocFilterVisibleDefault,
      params: refreshParam?.params,
      setOpenSearchByIdModal,
      // Zones need both a city that has them and no openLocationPoup; any other case gives cities.
      // hasZone is the value from when the callbacks were registered, not from when `open` is
      // called.
      open: () => setSeen(hasZone && !openLocationPoup ? 'zones' : 'cities'),
      setIsVisible: () => setSeen(undefined),
    }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: another way in opens them again
  useEffect(() => openPlaces(), [isLocFilterVisibleDefault, refreshParam]);
  // Also runs on mounting, with nothing seen yet, and again when the purpose changes while a list
  // is open.
  useEffect(() => trackScreenEvent(seen, purpose), [seen, purpose]);

  const leave = useLeaveSearch();
  // The props are spread first, so the named values after them win. The property types become one
  // string: selected entries with the icons `a` and `b` give 'a, b', while unselected ones, or
  // those without an icon, yield an empty array that flatMap drops.
  useBackKey(() =>
    leave({
      ...props,
      propertyCount,
      propertyStatus: purpose,
      propertyType: choice.propertyType
        .flatMap(({ selected, propertyIcon }) => (selected && propertyIcon) || [])
        .join(', '),
      screenParam: props.params,
      param: getLocationInfoValue(places),
    }),
  );

  // The bar travels with the offset and is fully visible down to -16, half faded at -20 and gone
  // at -24. Clamping keeps the opacity between 0 and 1 beyond that range, also when the list is
  // pulled above its top.
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateY: offset.get() }],
    opacity: interpolate(offset.get(), [-24, -16], [0, 1], 'clamp'),
  }));
  return (
    <Animated.View onLayout={onLayout} style={[styles.bar, moved]}>
      {isProjectOnlySRP ? (
        <ProjectHeader
          isProjectOnlySRP
          screenName={screenName}
          headerType={screenName === consts.SRP_MAP_PAGE ? FLAT_HEADER : CIRCULAR_HEADER}
        />
      ) : null}
    </Animated.View>
  );
}

/**
 * Positioned absolutely, the bar takes no room in its parent, so the results scroll beneath it.
 * `start` and `end` follow the reading direction.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: device.insets.top, start: 0, end: 0, zIndex: 1, height: 48 },
});
