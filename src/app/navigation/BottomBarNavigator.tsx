import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { type RouteProp, useNavigationState, useRoute } from '@react-navigation/native';
import { createContext, use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { tone } from '#/components/theme/colors';
import { selectSession } from '#/features/session/selectors';
import { createTabs } from '#/platform/navigators';
import { type ParamList, routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { BarFrame } from './BarFrame';
import { LateLayer } from './LateLayer';
import { Offers } from './Offers';
import { containedPage, RoutePage } from './RoutePage';
import { returnToOpen } from './returnToOpen';
import { ENTRIES } from './TabBar';
import { enterTab, trackTabFocus } from './tabs';

const Tabs = createTabs<ParamList>();

/** All these pages lie on this ground, so it is there while one loads. */
const options: BottomTabNavigationOptions = {
  headerShown: false,
  sceneStyle: { backgroundColor: tone.page },
};

export const isTabs = (page?: { name: string }) => page?.name === routes.BOTTOMBAR_HOME_PAGE_ROUTE;
/**
 * The key of the tabs that are in use: a link lays further ones over what somebody is filling in. If those beneath went on,
 * both would ask for what the link searches for.
 */
export const TabsInUse = createContext<string | undefined>(undefined);

/** The app's main screen: five entries along the bottom, the first one open. */
export function BottomBarNavigator() {
  const store = useStore() as AppStore;
  const isFirstRun = useApp(state => selectSession(state).isOnBoardingScreenRender === true);
  const navigation = useAppNavigation();
  const { key, params } = useRoute<RouteProp<ParamList, 'BOTTOMBAR_HOME_PAGE_ROUTE'>>();
  const isInUse = (use(TabsInUse) ?? key) === key;
  const isOverForm = useNavigationState(({ routes: pages }) => {
    const beneath = pages[pages.findIndex(page => page.key === key) - 1];
    return beneath !== undefined && !isTabs(beneath);
  });
  // Back leads from the tab of a link to the form beneath, not to the search first.
  const [first] = useState(isOverForm ? params?.screen : undefined);

  return (
    <View style={styles.shown}>
      {/* The first run leads to the tabs, so they are there, but nobody sees or reaches them. */}
      <View style={isFirstRun ? styles.hidden : styles.shown}>
        <Tabs.Navigator
          initialRouteName={first}
          backBehavior="initialRoute"
          screenOptions={options}
          screenLayout={containedPage}
          UNSTABLE_router={returnToOpen}
          // The bar stands in the frame, which the home page has too.
          tabBar={() => null}
          layout={({ state, navigation: tabs, children }) => (
            <BarFrame
              chosen={state.index}
              onChoose={(name, index) =>
                index === state.index ? enterTab(store, name, index) : tabs.navigate(name)
              }
              onGoOn={isOverForm ? () => navigation.goBack() : undefined}
              rests={!isInUse}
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
