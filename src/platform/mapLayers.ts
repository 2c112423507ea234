import type { ExpressionSpecification, FillLayerSpecification, LineLayerSpecification } from 'maplibre-gl';

/** What each feature gets by the value of one of its properties; a feature with another value isn't drawn. */
type ByValue<T> = { property: string; values: Record<string, T> };
/** One colour, the name of the feature property that holds each feature's own, or one for each value. */
type Color = string | { property: string } | ByValue<string>;

/** How some features of a shape are drawn. Each layer costs time in every frame: prefer `values` to several with `where`. */
export type ShapeLayer = {
  /** Unique on its map; generated when absent. */
  id?: string;
  color: Color;
  opacity?: number | ByValue<number>;
  /** Only the features whose properties have these values. */
  where?: Record<string, string | number | boolean>;
  /** Inclusive. */
  minZoom?: number;
  /** Exclusive. */
  maxZoom?: number;
} & (
  | {
      type: 'fill';
      /** The colour of a hairline around each feature. Around many, it costs far less than a line layer. */
      border?: string;
    }
  | { type: 'line'; width: number; dashes?: number[] }
);

const byValue = <T extends string | number>({ property, values }: ByValue<T>, other: T) =>
  ['match', ['get', property], ...Object.entries(values).flat(), other] as unknown as ExpressionSpecification;

function colorOf(color: Color): string | ExpressionSpecification {
  if (typeof color === 'string') return color;
  return 'values' in color ? byValue(color, 'transparent') : ['to-color', ['get', color.property]];
}

/** The layers of a source in MapLibre's style format, which browsers and phones both read. */
export const styleLayers = (source: string, layers: readonly ShapeLayer[]) =>
  layers.map((layer, index): FillLayerSpecification | LineLayerSpecification => {
    const { id = `${source}-${index}`, where = {}, minZoom = 0, maxZoom = 24 } = layer;
    const color = colorOf(layer.color);
    const opacity = typeof layer.opacity === 'object' ? byValue(layer.opacity, 0) : (layer.opacity ?? 1);
    const tests = Object.entries(where).map(
      ([name, value]): ExpressionSpecification => ['==', ['get', name], value],
    );
    const filter: ExpressionSpecification | undefined = tests.length > 1 ? ['all', ...tests] : tests[0];
    const common = { id, source, minzoom: minZoom, maxzoom: maxZoom, ...(filter && { filter }) };
    if (layer.type === 'fill')
      return {
        ...common,
        type: 'fill',
        paint: {
          'fill-color': color,
          'fill-opacity': opacity,
          ...(layer.border && { 'fill-outline-color': layer.border }),
        },
      };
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
