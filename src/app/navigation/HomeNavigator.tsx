import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';
import { type ParamList, type RouteName, routes } from '#/services/names/routes';
import { KIT, type KitParamList } from '../kit/route';
import { BottomBarNavigator } from './BottomBarNavigator';
import { HomePage } from './HomePage';
import { NESTED, POSTING, SIGN_IN } from './nested';
import { ownPages } from './ownPages';
import { containedPage, RoutePage } from './RoutePage';
import { returnAnew, returnToOpen } from './returnToOpen';

const Stack = createNativeStackNavigator<ParamList & KitParamList>();

/** A covered page keeps its place in the browser only below a see-through one. */
const options: NativeStackNavigationOptions = {
  headerShown: false,
  contentStyle: { backgroundColor: tone.white },
  presentation: device.os === 'web' ? 'transparentModal' : 'card',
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
    <Stack.Navigator
      initialRouteName={routes.BOTTOMBAR_HOME_PAGE_ROUTE}
      screenOptions={options}
      screenLayout={containedPage}
      UNSTABLE_router={ownPages}
    >
      {PAGES.map(name => (
        <Stack.Screen key={name} name={name} component={NAVIGATORS[name] ?? RoutePage} />
      ))}
      {__DEV__ ? <Stack.Screen name={KIT} getComponent={() => require('../kit/KitPage').KitPage} /> : null}
    </Stack.Navigator>
  );
}
