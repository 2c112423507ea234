/** A phone runs the app once. */
export const openTabs = <News>(_: (news: News) => void) => ({ tell: (_: News) => {}, close: () => {} });
