/** Hears every error that nobody caught. Whether it goes on to the system is for `then` to say. */
export function onUncaught(then: (error: unknown) => boolean) {
  const hear = (event: globalThis.Event, error: unknown) => {
    if (!then(error)) event.preventDefault();
  };
  globalThis.addEventListener?.('error', event => hear(event, event.error));
  globalThis.addEventListener?.('unhandledrejection', event => hear(event, event.reason));
}
