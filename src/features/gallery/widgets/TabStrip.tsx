import { StyleSheet, View } from 'react-native';
import { useChosenInView } from '#/components/choices/useChosenInView';
import { TabTitle } from '#/components/headers/Tabs';
import { SideScroll } from '#/components/lists/SideScroll';
import { tone } from '#/components/theme/colors';
import { useWindowWidth } from '#/platform/windowSize';

export const STRIP_HEIGHT = 49;

type TabStripProps<Tab> = {
  tabs: readonly Tab[];
  current?: Tab;
  /** Also called for the current tab. */
  onChoose: (tab: Tab) => void;
};

/** A row of tabs that scrolls to keep the current one in view. */
export function TabStrip<Tab extends { keys: string; title: string }>(props: TabStripProps<Tab>) {
  const { tabs, current, onChoose } = props;
  const minWidth = useWindowWidth();
  const { scroller, onWidth } = useChosenInView(
    tabs.map(tab => tab === current),
    0,
  );
  return (
    <SideScroll ref={scroller} style={styles.strip}>
      <View role="tablist" style={[styles.row, { minWidth }]}>
        {tabs.map((tab, at) => (
          <TabTitle
            key={tab.keys}
            title={tab.title}
            isChosen={tab === current}
            onPress={() => onChoose(tab)}
            onLayout={({ nativeEvent }) => onWidth(at, nativeEvent.layout.width)}
          />
        ))}
      </View>
    </SideScroll>
  );
}

const styles = StyleSheet.create({
  strip: { height: STRIP_HEIGHT, borderBottomWidth: 1, borderColor: tone.line },
  row: { flexDirection: 'row' },
});
