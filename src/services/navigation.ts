import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { ParamList, ParamsOf, RouteName } from './names/routes';

/** The navigation of the page, with each screen's own parameters checked. */
export type Navigation = Omit<NavigationProp<ParamList>, 'navigate'> & {
  /** Returns to the screen when it is open, else opens it. */
  navigate: <R extends RouteName>(route: R, params?: ParamsOf<R>) => void;
  /** Opens a second copy: for another record on the same screen. */
  push: <R extends RouteName>(route: R, params?: ParamsOf<R>) => void;
  replace: <R extends RouteName>(route: R, params?: ParamsOf<R>) => void;
};

export const useAppNavigation = useNavigation as unknown as () => Navigation;
