import type { BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import {
  createNavigatorFactory,
  StackRouter,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import type {
  createNativeStackNavigator,
  NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

// The phones' navigators can also draw headers and move pages. Nothing here uses that, and the first page would wait for it.

type Props = Parameters<typeof useNavigationBuilder>[1];
type StackOptions = NativeStackNavigationOptions | undefined;
type TabOptions = BottomTabNavigationOptions | undefined;

/** A covered page stays drawn beneath the others, or it would lose its place. */
function Stack(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  return render(
    <View style={styles.pages}>
      {state.routes.map(({ key }) => (
        <View key={key} style={[styles.page, (descriptors[key]?.options as StackOptions)?.contentStyle]}>
          {descriptors[key]?.render()}
        </View>
      ))}
    </View>,
  );
}

/** A tab is drawn from its first visit on. */
function Tabs(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(TabRouter, props);
  const open = state.routes[state.index]?.key;
  const [visited, setVisited] = useState([open]);
  if (!visited.includes(open)) setVisited([...visited, open]);
  return render(
    <View style={styles.pages}>
      {state.routes
        .filter(({ key }) => visited.includes(key))
        .map(({ key }) => (
          <View
            key={key}
            style={[
              styles.page,
              (descriptors[key]?.options as TabOptions)?.sceneStyle,
              key !== open && styles.hidden,
            ]}
          >
            {descriptors[key]?.render()}
          </View>
        ))}
    </View>,
  );
}

export const createStack = createNavigatorFactory(Stack) as typeof createNativeStackNavigator;
export const createTabs = createNavigatorFactory(Tabs) as typeof createBottomTabNavigator;

const styles = StyleSheet.create({
  pages: { flex: 1 },
  page: StyleSheet.absoluteFill,
  hidden: { display: 'none' },
});
