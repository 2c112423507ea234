/** Tabs or chips together with how much each of them holds. */
export const getToggleTabsWithCount = <Tab extends object>(
  tabs: readonly Tab[] = [],
  counts: readonly number[] = [],
) => tabs.map((tab, index) => ({ ...tab, count: counts[index] }));
