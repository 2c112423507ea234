function open() {
  try {
    return new BroadcastChannel('tabs');
  } catch {
    // Older browsers have none, and some that block their storage refuse it.
    return undefined;
  }
}

/** What the app's tabs tell each other. Their storage takes a while: a busy tab still reads what stood there before. */
export function openTabs<News>(hear: (news: News) => void) {
  const channel = open();
  channel?.addEventListener('message', ({ data }) => hear(data));
  return { tell: (news: News) => channel?.postMessage(news), close: () => channel?.close() };
}
