import type { ComponentProps, ComponentType, ReactNode } from 'react';
import { Contained } from '#/components/pages/Contained';
import type { lateLayers } from '../lateLayers';
import { useLatePages } from './useLatePages';

type Layers = typeof lateLayers;

type Props<N extends keyof Layers> = {
  name: N;
  told: ComponentProps<Layers[N]>;
  /** Shows until the script has come. */
  cover?: ReactNode;
};

/** A layer of the shell from the late script; one that fails takes nothing else along. */
export function LateLayer<N extends keyof Layers>({ name, told, cover = null }: Props<N>) {
  const { layers } = useLatePages();
  if (!layers) return cover;
  const Layer = layers[name] as ComponentType<object>;
  return (
    <Contained fallback={() => null}>
      <Layer {...(told as object)} />
    </Contained>
  );
}
