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
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

// The phones' navigators can also draw headers and move pages. Nothing here uses that, and the first page would wait for it.

type Builder = typeof useNavigationBuilder;
type NavigatorProps = Parameters<Builder>[1];
type PageProps = {
  of?: ReturnType<Builder>['descriptors'][string];
  isCovered: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A covered page stays laid out beneath the open one, or it would lose its place. Nothing leads the focus to its box. */
function Page({ of: page, isCovered, style }: PageProps) {
  const { contentStyle, sceneStyle }: NativeStackNavigationOptions & BottomTabNavigationOptions =
    page?.options ?? {};
  return (
    <View aria-hidden={isCovered} style={[styles.page, contentStyle ?? sceneStyle, style]}>
      {page?.render()}
    </View>
  );
}

function Stack(props: NavigatorProps) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  return render(
    <View style={styles.pages}>
      {state.routes.map(({ key }, index) => (
        <Page key={key} of={descriptors[key]} isCovered={index !== state.index} />
      ))}
    </View>,
  );
}

/** A tab is drawn from its first visit on. */
function Tabs(props: NavigatorProps) {
  const { state, descriptors, render } = useNavigationBuilder(TabRouter, props);
  const open = state.routes[state.index]?.key;
  const [visited, setVisited] = useState([open]);
  if (!visited.includes(open)) setVisited([...visited, open]);
  const tabs = state.routes.filter(({ key }) => visited.includes(key));
  return render(
    <View style={styles.pages}>
      {tabs.map(({ key }) => {
        const isCovered = key !== open;
        return (
          <Page key={key} of={descriptors[key]} isCovered={isCovered} style={isCovered && styles.beneath} />
        );
      })}
    </View>,
  );
}

export const createStack = createNavigatorFactory(Stack) as typeof createNativeStackNavigator;
export const createTabs = createNavigatorFactory(Tabs) as typeof createBottomTabNavigator;

const styles = StyleSheet.create({
  pages: { flex: 1 },
  page: StyleSheet.absoluteFill,
  beneath: { zIndex: -1 },
});
