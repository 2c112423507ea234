type Handler = (error: unknown, isFatal?: boolean) => void;
/** React Native's global error handler. */
const { ErrorUtils: system } = globalThis as unknown as {
  ErrorUtils: { getGlobalHandler: () => Handler; setGlobalHandler: (handler: Handler) => void };
};

/** Calls `then` with every uncaught error; the previous handler gets the error only when it returns true. */
export function onUncaught(then: (error: unknown) => boolean) {
  const before = system.getGlobalHandler();
  system.setGlobalHandler((error, isFatal) => {
    if (then(error)) before(error, isFatal);
  });
}
