import { useEffect } from 'react';
import { isMaterPlanTab } from '#/features/banners/state/propertyBanners';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useAppDispatch } from '#/state/actions';

/** The plan list is a side of the projects tab, so its route forwards there. */
export function MuhakatatPage() {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  useEffect(() => {
    dispatch(isMaterPlanTab(true));
    // Either way this page leaves the stack.
    const hasTabs = navigation
      .getState()
      .routes.some(({ name }) => name === routes.BOTTOMBAR_HOME_PAGE_ROUTE);
    const open = hasTabs ? navigation.navigate : navigation.replace;
    open(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.PROJECT_PAGE_ROUTE });
  }, [dispatch, navigation]);
  return null;
}
