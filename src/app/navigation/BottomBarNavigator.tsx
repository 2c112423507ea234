import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { useMatchNotice } from '#/features/requirements/useMatchNotice';
import { selectSession } from '#/features/session/selectors';
import { actionAppConfig } from '#/features/session/state/appConfig';
import { walletWorks } from '#/features/wallet/state/content';
import { useForeground } from '#/platform/life';
import { type ParamList, routes, type TabRoute } from '#/services/names/routes';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { useAsk } from '#/state/useAsk';
import { BottomBarSheet } from './BottomBarSheet';
import { LateLayer } from './LateLayer';
import { Offers } from './Offers';
import { containedPage, RoutePage } from './RoutePage';
import { returnToOpen } from './returnToOpen';
import { ENTRIES, TabBar } from './TabBar';
import { enterTab, trackTabFocus, trackTabPress } from './tabs';

const Tabs = createBottomTabNavigator<ParamList>();

/** The app's main screen: five entries along the bottom, the first one open. */
export function BottomBarNavigator() {
  const store = useStore() as AppStore;
  const [isSheetOpen, setShowBottomSheet] = useState(false);
  const isFirstRun = useApp(state => selectSession(state).isOnBoardingScreenRender === true);
  useMatchNotice();
  useAsk(walletWorks());
  useForeground(() => store.dispatch(actionAppConfig({ isReloading: false, isResuming: true })));

  const enter = (name: TabRoute, index: number) => {
    setShowBottomSheet(false);
    enterTab(store, name, index);
  };
  return (
    <View style={styles.shown}>
      {/* The first run leads to the tabs, so they are there, but nobody sees or reaches them. */}
      <View style={isFirstRun ? styles.hidden : styles.shown}>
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
                trackTabPress(store, entry.name);
                if (entry.name === routes.BOTTOM_PLUS_ICON) setShowBottomSheet(true);
                else if (index === state.index) enter(entry.name, index);
                else navigation.navigate(entry.name);
              }}
            />
          )}
        >
          {ENTRIES.map((entry, index) => (
            <Tabs.Screen
              key={entry.name}
              name={entry.name}
              component={RoutePage}
              listeners={{
                focus() {
                  enter(entry.name, index);
                  trackTabFocus(entry.name);
                },
              }}
            />
          ))}
        </Tabs.Navigator>
      </View>
      {isFirstRun ? <LateLayer name="Welcome" told={{}} isPage /> : <Offers />}
      {isSheetOpen ? <BottomBarSheet setShowBottomSheet={setShowBottomSheet} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });
