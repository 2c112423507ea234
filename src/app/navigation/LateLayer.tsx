import type { ComponentProps, ComponentType } from 'react';
import { Contained } from '#/components/pages/Contained';
import { useSplashGone } from '#/platform/launch';
import type { lateLayers } from '../lateLayers';
import { FailedPage, LoadingPage } from './RoutePage';
import { useLatePages } from './useLatePages';

type Layers = typeof lateLayers;

type Props<N extends keyof Layers> = {
  name: N;
  told: ComponentProps<Layers[N]>;
  /** It stands in the place of a page: there it tells that it loads, or that it failed. */
  isPage?: boolean;
};

/**
 * A layer of the shell from the late script; one that fails takes nothing else along. What lies over the pages, or opens
 * others, waits for the splash to go.
 */
export function LateLayer<N extends keyof Layers>({ name, told, isPage }: Props<N>) {
  const { late, hasFailed, retry } = useLatePages();
  const isDue = useSplashGone() || isPage;
  if (!late) {
    if (!isPage) return null;
    return hasFailed ? <FailedPage onRetry={retry} /> : <LoadingPage />;
  }
  if (!isDue) return null;
  const Layer = late.lateLayers[name] as ComponentType<object>;
  return (
    <Contained fallback={again => (isPage ? <FailedPage onRetry={again} /> : null)}>
      <Layer {...(told as object)} />
    </Contained>
  );
}
