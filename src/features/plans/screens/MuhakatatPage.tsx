import { useEffect } from 'react';
import { isMaterPlanTab } from '#/features/banners/state/propertyBanners';
import { routes } from '#/services/names/routes';
import { replaceByTab, useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { useAppDispatch } from '#/state/actions';

/** The plan list is a side of the projects tab, so its route forwards there. */
export function MuhakatatPage({ route }: ScreenProps<typeof routes.MUHAKATAT_PAGE_ROUTE>) {
  const fromHome = route?.params?.fromHome;
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  useEffect(() => {
    dispatch(isMaterPlanTab(true));
    replaceByTab(navigation, routes.PROJECT_PAGE_ROUTE, { fromHome });
  }, [dispatch, navigation, fromHome]);
  return null;
}
