import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useStore } from 'react-redux';
import { tone } from '#/components/theme/colors';
import { useMatchNotice } from '#/features/requirements/useMatchNotice';
import { actionAppConfig } from '#/features/session/state/appConfig';
import { walletWorks } from '#/features/wallet/state/content';
import { useLaunched } from '#/platform/launch';
import { useForeground } from '#/platform/life';
import { createStack } from '#/platform/navigators';
import { type ParamList, type RouteName, routes } from '#/services/names/routes';
import type { AppStore } from '#/state/store';
import { useAsk } from '#/state/useAsk';
import { KIT, type KitParamList } from '../kit/route';
import { BottomBarNavigator, isTabs, TabsInUse } from './BottomBarNavigator';
import { HomePage } from './HomePage';
import { mainRouter } from './mainRouter';
import { NESTED, POSTING, SIGN_IN } from './nested';
import { containedPage, RoutePage } from './RoutePage';
import { returnAnew, returnToOpen } from './returnToOpen';

const Stack = createStack<ParamList & KitParamList>();

const options: NativeStackNavigationOptions = {
  headerShown: false,
  contentStyle: { backgroundColor: tone.white },
};

type SmallStackProps = { names: readonly RouteName[]; router?: typeof returnToOpen };

/** A small stack; its first page is the first of its names. */
const SmallStack = ({ names, router = returnToOpen }: SmallStackProps) => (
  <Stack.Navigator
    initialRouteName={names[0]}
    screenOptions={options}
    screenLayout={containedPage}
    UNSTABLE_router={router}
  >
    {names.map(name => (
      <Stack.Screen key={name} name={name} component={RoutePage} />
    ))}
  </Stack.Navigator>
);

const LoginSignUpNavigator = () => <SmallStack names={SIGN_IN} router={returnAnew} />;
const PostPropertyNavigator = () => <SmallStack names={POSTING} />;

const NAVIGATORS: { [R in RouteName]?: React.ComponentType } = {
  [routes.BOTTOMBAR_HOME_PAGE_ROUTE]: BottomBarNavigator,
  [routes.HOME_PAGE_ROUTE]: HomePage,
  [routes.SIGNIN_SIGNUP_ROUTE]: LoginSignUpNavigator,
  [routes.POST_PROPERTY_PAGE_ROUTE]: PostPropertyNavigator,
};

const PAGES = Object.values(routes).filter(name => !NESTED.has(name));

/** The main stack: the tabs, and every page that lies above them. */
export function HomeNavigator() {
  return (
    <>
      <Standing />
      <Stack.Navigator
        initialRouteName={routes.BOTTOMBAR_HOME_PAGE_ROUTE}
        screenOptions={options}
        layout={({ state, children }) => (
          <TabsInUse value={state.routes.findLast(isTabs)?.key}>{children}</TabsInUse>
        )}
        screenLayout={containedPage}
        UNSTABLE_router={mainRouter}
      >
        {PAGES.map(name => (
          <Stack.Screen key={name} name={name} component={NAVIGATORS[name] ?? RoutePage} />
        ))}
        {__DEV__ ? <Stack.Screen name={KIT} getComponent={() => require('../kit/KitPage').KitPage} /> : null}
      </Stack.Navigator>
    </>
  );
}

/** What the app asks for and tells whichever page shows. */
function Standing() {
  const { dispatch } = useStore() as AppStore;
  useMatchNotice();
  useAsk(useLaunched() && walletWorks());
  useForeground(() => dispatch(actionAppConfig({ isReloading: false, isResuming: true })));
  return null;
}
