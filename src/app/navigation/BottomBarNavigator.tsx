import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { useMatchNotice } from '#/features/requirements/useMatchNotice';
import { selectSession } from '#/features/session/selectors';
import { actionAppConfig } from '#/features/session/state/appConfig';
import { walletWorks } from '#/features/wallet/state/content';
import { useLaunched } from '#/platform/launch';
import { useForeground } from '#/platform/life';
import type { ParamList } from '#/services/names/routes';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { useAsk } from '#/state/useAsk';
import { BarFrame } from './BarFrame';
import { LateLayer } from './LateLayer';
import { Offers } from './Offers';
import { containedPage, RoutePage } from './RoutePage';
import { returnToOpen } from './returnToOpen';
import { ENTRIES } from './TabBar';
import { enterTab, trackTabFocus } from './tabs';

const Tabs = createBottomTabNavigator<ParamList>();

/** The app's main screen: five entries along the bottom, the first one open. */
export function BottomBarNavigator() {
  const store = useStore() as AppStore;
  const isFirstRun = useApp(state => selectSession(state).isOnBoardingScreenRender === true);
  useMatchNotice();
  useAsk(useLaunched() && walletWorks());
  useForeground(() => store.dispatch(actionAppConfig({ isReloading: false, isResuming: true })));

  return (
    <View style={styles.shown}>
      {/* The first run leads to the tabs, so they are there, but nobody sees or reaches them. */}
      <View style={isFirstRun ? styles.hidden : styles.shown}>
        <Tabs.Navigator
          backBehavior="initialRoute"
          screenOptions={{ headerShown: false }}
          screenLayout={containedPage}
          UNSTABLE_router={returnToOpen}
          // The bar stands in the frame, which the home page has too.
          tabBar={() => null}
          layout={({ state, navigation, children }) => (
            <BarFrame
              chosen={state.index}
              onChoose={(name, index) =>
                index === state.index ? enterTab(store, name, index) : navigation.navigate(name)
              }
            >
              {children}
            </BarFrame>
          )}
        >
          {ENTRIES.map(({ name }, index) => (
            <Tabs.Screen
              key={name}
              name={name}
              component={RoutePage}
              listeners={{
                focus() {
                  enterTab(store, name, index);
                  trackTabFocus(name);
                },
              }}
            />
          ))}
        </Tabs.Navigator>
      </View>
      {isFirstRun ? <LateLayer name="Welcome" told={{}} isPage /> : <Offers />}
    </View>
  );
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });
