import { createContext, type ReactNode, use } from 'react';
import type { PressProps } from '#/components/buttons/Press';
import type { RouteName } from '#/services/names/routes';

export type EmbeddedPageProps = {
  name: RouteName;
  /** The button below the retry when the page's script can't load. */
  wayBack: PressProps;
};

/** The app supplies the renderer, as only it knows every feature's pages. */
export const PageRenderer = createContext<(props: EmbeddedPageProps) => ReactNode>(() => null);

/** A late page inside another screen, such as the map in the search tab. */
export const EmbeddedPage = (props: EmbeddedPageProps) => use(PageRenderer)(props);
