import type { FeatureCollection } from 'geojson';
import { tone } from '#/components/theme/colors';
import type { Id } from '#/domain/listing/listingRecord';
import { MAX_ZOOM_LEVEL, MIN_ZOOM_LEVEL, type ZoomSettings } from '#/domain/places/mapRules';
import { MapShape } from '#/platform/MapCanvas';
import type { ShapeLayer } from '#/platform/mapLayers';

/** What an outline says about its place. A layer draws the features of one `type`; none draws "citySelected". */
export type OutlineProperties = {
  type?: 'city' | 'citySelected' | 'zone' | 'district' | 'districtSelected';
  city_id?: Id;
  zone_id?: Id;
  district_id?: Id;
  name_en?: string;
  name_ar?: string;
};

/** Invisible, but it takes the taps inside an outline. */
const inside = (id: string, where: ShapeLayer['where']): ShapeLayer => ({
  id,
  type: 'fill',
  where,
  color: tone.clear,
});
const border = (id: string, type: string, width: number, color: string = tone.accentSoft): ShapeLayer => ({
  id,
  type: 'line',
  where: { type },
  color,
  width,
});

const ZONE_FILLS = ['districtFill12', 'districtFill2', 'districtFill3', 'districtFill4', 'districtFill5'];

/** The layers of each source. */
const LAYERS = {
  cities: [inside('citiesFill', { type: 'city' }), border('citiesFillLine', 'city', 2)],
  zoneKML: [inside('zoneFill', { type: 'zone' }), border('zoneFillLine', 'zone', 2)],
  zoneDistrictK2: [
    ...ZONE_FILLS.map((id, index) => inside(id, { type: 'district', zone_id: index + 1 })),
    border('zoneDistrictFillLine', 'district', 1),
  ],
  nonZonedistrictKml: [
    inside('districtFill11', { type: 'district' }),
    border('districtFillLine1', 'district', 1),
  ],
  districtSelectedSS: [
    inside('districtFillSelected', { type: 'districtSelected' }),
    border('districtFillLineSelected', 'districtSelected', 2, tone.accent),
  ],
};

type Props = {
  citiesKML?: FeatureCollection | null;
  zoomLevelConfig?: ZoomSettings;
  onPress?: (outline: OutlineProperties) => void;
};

const NO_OUTLINES: FeatureCollection = { type: 'FeatureCollection', features: [] };

/** Stays mounted without outlines, so that the layers keep their order whichever collection arrives first. */
function OutlineLayer({
  source,
  citiesKML,
  minZoom,
  maxZoom,
  onPress,
}: Props & { source: keyof typeof LAYERS; minZoom?: number; maxZoom?: number }) {
  return (
    <MapShape
      id={source}
      data={citiesKML?.features ? citiesKML : NO_OUTLINES}
      layers={LAYERS[source].map(layer => ({ ...layer, minZoom, maxZoom }))}
      onPress={onPress}
    />
  );
}

export const CountryCityKML = (props: Omit<Props, 'zoomLevelConfig'>) => (
  <OutlineLayer {...props} source="cities" maxZoom={MAX_ZOOM_LEVEL} />
);

export const ZoneKml = (props: Props) => (
  <OutlineLayer {...props} source="zoneKML" minZoom={props.zoomLevelConfig?.zoneKmlZoom || MIN_ZOOM_LEVEL} />
);

/** The districts of a city with zones; one outside zones 1 to 5 is drawn but takes no taps inside. */
export const ZoneDistrictKml = (props: Props) => (
  <OutlineLayer {...props} source="zoneDistrictK2" minZoom={props.zoomLevelConfig?.dotMinZoom} />
);

export const NonZoneDistrictKml = (props: Props) => (
  <OutlineLayer {...props} source="nonZonedistrictKml" minZoom={props.zoomLevelConfig?.dotMinZoom} />
);

export const SelectedDistrictKml = (props: Props) => (
  <OutlineLayer {...props} source="districtSelectedSS" minZoom={props.zoomLevelConfig?.dotMinZoom} />
);
