type Handler = (error: unknown, isFatal?: boolean) => void;
/** React Native's own place for errors that nobody caught. */
const { ErrorUtils: system } = globalThis as unknown as {
  ErrorUtils: { getGlobalHandler: () => Handler; setGlobalHandler: (handler: Handler) => void };
};

/** Hears every error that nobody caught. Whether it goes on to the system is for `then` to say. */
export function onUncaught(then: (error: unknown) => boolean) {
  const before = system.getGlobalHandler();
  system.setGlobalHandler((error, isFatal) => {
    if (then(error)) before(error, isFatal);
  });
}
