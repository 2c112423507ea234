import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useBackKey } from './back';

/** For a tab that the home page has led to: Android's back key and the browser's Back lead there again, once. */
export function useWayHome(fromHome = false) {
  const navigation = useAppNavigation();
  const back = () => {
    navigation.setParams({ fromHome: undefined });
    navigation.navigate(routes.HOME_PAGE_ROUTE, { isBack: true });
  };
  useBackKey(fromHome ? back : undefined);
}
