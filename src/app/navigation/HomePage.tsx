import { useRoute } from '@react-navigation/native';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { useStore } from 'react-redux';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { AppStore } from '#/state/store';
import { BottomBarSheet } from './BottomBarSheet';
import { RoutePage } from './RoutePage';
import { ENTRIES, TabBar } from './TabBar';
import { trackTabPress } from './tabs';

/** The home page above the bar of the tabs, none of which is its own. */
export function HomePage() {
  const route = useRoute() as ComponentProps<typeof RoutePage<typeof routes.HOME_PAGE_ROUTE>>['route'];
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const [isSheetOpen, setShowBottomSheet] = useState(false);
  const choose = (index: number) => {
    const screen = ENTRIES[index]?.name;
    if (!screen) return;
    trackTabPress(store, screen);
    if (screen === routes.BOTTOM_PLUS_ICON) setShowBottomSheet(true);
    else navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen });
  };
  return (
    <View style={{ flex: 1 }}>
      <RoutePage route={route} />
      <TabBar chosen={-1} onChoose={choose} />
      {isSheetOpen ? <BottomBarSheet setShowBottomSheet={setShowBottomSheet} /> : null}
    </View>
  );
}
