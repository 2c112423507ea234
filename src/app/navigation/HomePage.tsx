import { useRoute } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { BarFrame } from './BarFrame';
import { RoutePage } from './RoutePage';

/** The home page above the bar of the tabs, none of which is its own. */
export function HomePage() {
  const route = useRoute() as ComponentProps<typeof RoutePage<typeof routes.HOME_PAGE_ROUTE>>['route'];
  const navigation = useAppNavigation();
  return (
    <BarFrame
      chosen={-1}
      onChoose={screen => navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen })}
    >
      <RoutePage route={route} />
    </BarFrame>
  );
}
