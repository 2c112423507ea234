import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NewHeader } from '#/components/headers/NewHeader';
import { Tabs } from '#/components/headers/Tabs';
import { Page } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { flags } from '#/services/flags';
import { strings } from '#/services/texts';
import { getToggleTabsWithCount } from '../counts';

const TABS = [
  { id: 'listings', title: 'savedItems.properties' },
  { id: 'plans', title: 'savedItems.masterPlans' },
] as const;

type TwoTabsProps = {
  title: string;
  draw: Record<(typeof TABS)[number]['id'], () => ReactNode>;
  /** How much each tab holds. */
  counts?: readonly number[];
  startsOnPlans?: boolean;
};

/** A page with listings in its first tab and master plans in its second. */
export function TwoTabs({ title, draw, counts, startsOnPlans = false }: TwoTabsProps) {
  const start = TABS[startsOnPlans ? 1 : 0].id;
  return (
    <Page>
      <NewHeader title={title} handleBackNav />
      {flags.IS_AUCTION_ENABLE ? (
        <Tabs
          // A link may ask for the other tab while the page is open.
          key={start}
          start={start}
          tabs={getToggleTabsWithCount(TABS, counts).map(({ id, title, count }) => ({
            id,
            title: count ? `${strings(title)} (${count})` : strings(title),
            draw: () => <View style={styles.ground}>{draw[id]()}</View>,
          }))}
        />
      ) : (
        draw.listings()
      )}
    </Page>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: tone.page } });
