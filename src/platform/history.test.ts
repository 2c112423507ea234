type Entry = { state: { page: number } | null; address: string };

/**
 * A browser's history: steps are taken one after the other, later, and tell of it. Where one leads is settled when it is
 * asked for, whatever is added meanwhile.
 */
function browser(own: Entry['state'][]) {
  const entries: Entry[] = [null, ...own].map((state, index) => ({
    state,
    address: index ? '/' : 'elsewhere',
  }));
  let at = own.length;
  let goal: number | undefined;
  const steps: Promise<void>[] = [];
  const popped: (() => void)[] = [];
  const set = (entry: Partial<Entry>) => {
    entries[at] = { ...entries[at]!, ...entry };
  };
  const history = {
    get state() {
      return entries[at]!.state;
    },
    replaceState: (state: Entry['state'], _: string, address = entries[at]!.address) =>
      set({ state, address }),
    pushState(state: Entry['state'], _: string, address = entries[at]!.address) {
      entries.splice(++at, Number.POSITIVE_INFINITY, { state, address });
    },
    back: () => history.go(-1),
    go(by: number) {
      const to = (goal ?? at) + by;
      goal = to;
      steps.push(
        Promise.all(steps).then(() => {
          if (goal === to) goal = undefined;
          if (!entries[to]) return;
          at = to;
          for (const then of popped) then();
        }),
      );
    },
  };
  Object.assign(globalThis, {
    history,
    location: {
      get pathname() {
        return entries[at]!.address;
      },
    },
    addEventListener: (_: string, then: () => void) => popped.push(then),
  });
  return {
    back: history.back,
    address: () => entries[at]!.address,
    async settled() {
      for (let known = -1; known < steps.length; await Promise.all(steps)) known = steps.length;
    },
  };
}

/** An app with one page, and its browser. */
function start(own: Entry['state'][] = [null], open = ['home']) {
  const tab = browser(own);
  const { followPages, onBackKey } = jest.requireActual<typeof import('./history')>('./history');
  const follow = followPages({
    count: () => open.length - 1,
    address: () => `/${open.at(-1)}`,
    close: () => void open.pop(),
  });
  const change = (...pages: string[]) => {
    open.splice(0, open.length, ...pages);
    follow();
  };
  return { ...tab, open, change, onBackKey };
}

beforeEach(() => jest.resetModules());

test('Back closes one page after the other, and then leaves the app', async () => {
  const { back, settled, address, open, change } = start();
  change('home', 'list', 'home-1');
  expect(address()).toBe('/home-1');
  for (const left of [['home', 'list'], ['home']]) {
    back();
    await settled();
    expect([open, address()]).toEqual([left, `/${left.at(-1)}`]);
  }
  back();
  await settled();
  expect(address()).toBe('elsewhere');
});

test('a press that something over the page takes leaves the page, also when it comes twice', async () => {
  const { back, settled, address, open, change, onBackKey } = start();
  change('home', 'form');
  const sheet = jest.fn(() => true);
  const closeSheet = onBackKey(sheet);
  back();
  await settled();
  expect([open.length, address(), sheet.mock.calls.length]).toEqual([2, '/form', 1]);
  sheet.mockImplementationOnce(() => {
    closeSheet();
    return true;
  });
  back();
  back();
  await settled();
  expect([open, address()]).toEqual([['home'], '/home']);
});

test('pages that close and open by themselves, at any moment, take no other page along', async () => {
  const { back, settled, address, open, change } = start();
  change('home', 'plan', 'plot', 'payment');
  change('home', 'plan', 'plot');
  change('home', 'plan');
  change('home', 'plan', 'other');
  await settled();
  expect([open.length, address()]).toEqual([3, '/other']);
  change('home', 'plan');
  back();
  await settled();
  expect([open, address()]).toEqual([['home'], '/home']);
});

test.each([[['home']], [['home', 'list']]])(
  'a press that sets out before a page has its entry closes that page alone, over %j',
  async beneath => {
    const { back, settled, address, open, change } = start();
    change(...beneath);
    back();
    change(...beneath, 'home-1');
    await settled();
    expect([open, address()]).toEqual([beneath, `/${beneath.at(-1)}`]);
  },
);

test('after a reload Back leads from the page to the first one, and then out', async () => {
  const { back, settled, address, open } = start(
    [-1, 0, 1, 2, 3].map(page => ({ page })),
    ['home', 'plot'],
  );
  back();
  await settled();
  expect([open, address()]).toEqual([['home'], '/home']);
  back();
  await settled();
  expect(address()).toBe('elsewhere');
});
