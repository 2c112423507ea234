import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { markerShadow } from '#/components/map/Callout';
import { MapView } from '#/components/map/MapView';
import { Contained } from '#/components/pages/Contained';
import { faded, tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { initialMapCenterCoords, MIN_ZOOM_LEVEL, mapBounds } from '#/domain/places/mapRules';
import { PartnerChip } from '#/features/banners/widgets/PartnerChip';
import { BottomToastMessageView } from '#/features/maps/widgets/BottomToastMessageView';
import { ScaleBarView } from '#/features/maps/widgets/ScaleBar';
import type { Bounds } from '#/platform/mapTypes';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { pinKey } from '../state/pins';
import { useMapSearch } from '../useMapSearch';
import { CountMarkers, Outlines, PriceMarkers } from './layers';
import { PinCard } from './PinCard';

const LIMITS: Bounds = [...mapBounds.sw, ...mapBounds.ne];
const COUNTRY = { center: initialMapCenterCoords, zoom: MIN_ZOOM_LEVEL };

type Props = { isProjectOnlySRP: boolean; onShowList: () => void };

/** The map of a search: outlines, counts and price pins, with the card of a tapped pin. */
export function MapBoxSRP({ isProjectOnlySRP, onShowList }: Props) {
  const { search, scene, outlines, cityId, districtIds, purpose } = useMapSearch(isProjectOnlySRP);
  const { region, card } = scene;
  const [start] = useState(() => search.overview() ?? COUNTRY);
  const zoom = Math.trunc(region?.zoom ?? start.zoom);
  const toList = { text: strings('search.listViewBtn'), icon: ICONOGRAPHY.LIST, onPress: onShowList };
  const partner = purpose === consts.PROPERTY_RENT ? flags.IS_ZOZO_BANNER && 'rent' : 'mortgage';
  return (
    <MapView
      ref={search.setCamera}
      camera={start}
      maxBounds={LIMITS}
      onReady={search.onReady}
      onMoved={search.onRegionDidChange}
      onPress={search.onCloseCard}
      wayBack={toList}
      shapes={
        <Outlines search={search} outlines={outlines} cityId={cityId} districtIds={districtIds} zoom={zoom} />
      }
      markers={
        <>
          {region ? (
            <CountMarkers
              search={search}
              region={region}
              cityId={cityId}
              hasChosenDistricts={districtIds.length > 0}
            />
          ) : null}
          <PriceMarkers
            search={search}
            zoom={zoom}
            purpose={purpose}
            selectedMarker={card?.pin.properties.id}
          />
        </>
      }
    >
      <View style={styles.top}>
        {partner ? <PartnerChip key={partner} partner={partner} parentScreen={consts.SRP_MAP_PAGE} /> : null}
      </View>
      <ScaleBarView showCard={Boolean(card)} currentZoomRegionData={region} bottom={136} />
      <View style={styles.bottom}>
        {card ? (
          <Contained of={card.pin}>
            <PinCard
              key={pinKey(card.pin)}
              pin={card.pin}
              purpose={purpose}
              cardEventData={card.eventData}
              onClose={search.onCloseCard}
            />
          </Contained>
        ) : (
          <>
            <PinsStatus zoom={zoom} />
            <Press {...toList} look="dark" textStyle={styles.listText} style={styles.list} />
          </>
        )}
      </View>
    </MapView>
  );
}

/** A spinner while pins load, then how many of the matches they show; nothing without a response. */
function PinsStatus({ zoom }: { zoom: number }) {
  const { isBusy, hasPins, ...counts } = useApp(
    ({ mapboxReducer: map }) => ({
      isBusy: map.isFetchingPropertyPins,
      hasPins: Boolean(map.geoJSONPropertiesData),
      propertyCount: map.propertyCount,
      totalCount: map.totalCount,
    }),
    shallowEqual,
  );
  if (isBusy)
    return (
      <ActivityIndicator aria-label={strings('app.loading')} color={tone.accent} style={styles.spinner} />
    );
  return hasPins ? <BottomToastMessageView zoomLevel={zoom} {...counts} style={styles.message} /> : null;
}

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 8, start: 8, end: 8, pointerEvents: 'box-none' },
  bottom: {
    position: 'absolute',
    bottom: 16,
    start: 8,
    end: 8,
    alignItems: 'center',
    gap: 8,
    pointerEvents: 'box-none',
  },
  spinner: { ...markerShadow, width: 36, height: 36, borderRadius: 18, backgroundColor: tone.white },
  message: { ...markerShadow, alignSelf: 'center', backgroundColor: faded(tone.white, 0.94) },
  list: { minHeight: 46, borderRadius: 24, boxShadow: `0 6px 16px ${faded(tone.ink, 0.28)}` },
  listText: fontSize.fontSizeRegular(),
});
