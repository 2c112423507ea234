import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import { View } from 'react-native';
import { useMatchNotice } from '#/features/requirements/useMatchNotice';
import { showSRPMapView } from '#/features/search/state/projects';
import { deeplinkProjectNavigation } from '#/features/session/state/user';
import { useForeground } from '#/platform/life';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { type ParamList, routes } from '#/services/names/routes';
import { useAppDispatch } from '#/state/actions';
import { actionAppConfig, setCurrentTabIndexAction } from '../state/appConfig';
import { BottomBarSheet } from './BottomBarSheet';
import { containedPage, RoutePage } from './RoutePage';
import { returnToOpen } from './returnToOpen';
import { ENTRIES, TabBar } from './TabBar';

const Tabs = createBottomTabNavigator<ParamList>();

/** The app's main screen: five entries along the bottom, the first one open. */
export function BottomBarNavigator() {
  const dispatch = useAppDispatch();
  const [isSheetOpen, setShowBottomSheet] = useState(false);
  useMatchNotice();
  useForeground(() => dispatch(actionAppConfig({ isReloading: false, isResuming: true })));

  const openSheet = () => {
    trackEventName(events.PLUS_ICON_SCREEN_NAVIGATION);
    setShowBottomSheet(true);
  };
  const enter = (index: number) => {
    setShowBottomSheet(false);
    dispatch(deeplinkProjectNavigation(false));
    dispatch(setCurrentTabIndexAction(index));
  };
  return (
    <View style={{ flex: 1 }}>
      <Tabs.Navigator
        backBehavior="initialRoute"
        screenOptions={{ headerShown: false }}
        screenLayout={containedPage}
        UNSTABLE_router={returnToOpen}
        tabBar={({ state, navigation }) => (
          <TabBar
            chosen={isSheetOpen ? -1 : state.index}
            onChoose={index => {
              const entry = ENTRIES[index];
              if (!entry) return;
              if (entry.name === routes.BOTTOM_PLUS_ICON) return openSheet();
              setShowBottomSheet(false);
              // The results open as a list again.
              dispatch(showSRPMapView(false));
              navigation.navigate(entry.name);
            }}
          />
        )}
      >
        {ENTRIES.map((entry, index) => (
          <Tabs.Screen
            key={entry.name}
            name={entry.name}
            component={RoutePage}
            listeners={{ focus: () => enter(index) }}
          />
        ))}
      </Tabs.Navigator>
      {isSheetOpen ? <BottomBarSheet setShowBottomSheet={setShowBottomSheet} /> : null}
    </View>
  );
}
