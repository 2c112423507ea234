/** The first run: language, wish and where to begin, laid over the tabs. */
export function Welcome() {
  return null;
}
