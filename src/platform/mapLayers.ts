import type { ExpressionSpecification, FillLayerSpecification, LineLayerSpecification } from 'maplibre-gl';

/** One colour, or the name of the feature property that holds each feature's own. */
type Color = string | { property: string };

/** How some features of a shape are drawn. */
export type ShapeLayer = {
  /** Unique on its map; generated when absent. */
  id?: string;
  color: Color;
  opacity?: number;
  /** Only the features whose properties have these values. */
  where?: Record<string, string | number | boolean>;
  /** Inclusive. */
  minZoom?: number;
  /** Exclusive. */
  maxZoom?: number;
} & ({ type: 'fill' } | { type: 'line'; width: number; dashes?: number[] });

/** The layers of a source in MapLibre's style format, which browsers and phones both read. */
export const styleLayers = (source: string, layers: readonly ShapeLayer[]) =>
  layers.map((layer, index): FillLayerSpecification | LineLayerSpecification => {
    const { id = `${source}-${index}`, opacity = 1, where = {}, minZoom = 0, maxZoom = 24 } = layer;
    const color: string | ExpressionSpecification =
      typeof layer.color === 'string' ? layer.color : ['to-color', ['get', layer.color.property]];
    const tests = Object.entries(where).map(
      ([name, value]): ExpressionSpecification => ['==', ['get', name], value],
    );
    const filter: ExpressionSpecification | undefined = tests.length > 1 ? ['all', ...tests] : tests[0];
    const common = { id, source, minzoom: minZoom, maxzoom: maxZoom, ...(filter && { filter }) };
    if (layer.type === 'fill')
      return { ...common, type: 'fill', paint: { 'fill-color': color, 'fill-opacity': opacity } };
    return {
      ...common,
      type: 'line',
      layout: { 'line-cap': 'round', 'line-join': 'round' },
      paint: {
        'line-color': color,
        'line-opacity': opacity,
        'line-width': layer.width,
        ...(layer.dashes && { 'line-dasharray': layer.dashes }),
      },
    };
  });
