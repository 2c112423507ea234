// Parameters may hold functions: what is open is never stored, and every page works without them.
if (__DEV__) {
  const { warn } = console;
  console.warn = (...words) => {
    if (!String(words[0]).startsWith('Non-serializable values were found')) warn(...words);
  };
}

export {};
