import { onceReturned } from '#/platform/historyBack';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useCloseOnBack } from './back';

/** For a tab that the home page has led to: Android's back key and the browser's Back lead there again, once. */
export function useWayHome(fromHome = false) {
  const navigation = useAppNavigation();
  const back = () =>
    onceReturned(() => {
      navigation.setParams({ fromHome: undefined });
      navigation.navigate(routes.HOME_PAGE_ROUTE);
    });
  useCloseOnBack(fromHome ? back : undefined);
}
