/** Calls `then` with every uncaught error; the browser logs the error only when it returns true. */
export function onUncaught(then: (error: unknown) => boolean) {
  const hear = (event: globalThis.Event, error: unknown) => {
    if (!then(error)) event.preventDefault();
  };
  globalThis.addEventListener?.('error', event => hear(event, event.error));
  globalThis.addEventListener?.('unhandledrejection', event => hear(event, event.reason));
}
