/** A timer that is so much too late waited for the phone, which had held the app still in the background. */
const HELD = 1000;

/** Runs `then` after a time in which the app could run. The returned function takes that back. */
export function afterAwake(time: number, then: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const begin = () => {
    const due = Date.now() + time;
    timer = setTimeout(() => (Date.now() - due > HELD ? begin() : then()), time);
  };
  begin();
  return () => clearTimeout(timer);
}
