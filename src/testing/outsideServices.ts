type Call = {
  url: URL;
  answer: (body: unknown, status?: number) => Promise<void>;
  fail: () => Promise<void>;
};

/**
 * For tests: requests to the outside services wait until the test answers them, in any order.
 * Tests that render pass their `act`.
 */
export function holdRequests(act = (step: () => Promise<void>) => step()) {
  const calls: Call[] = [];
  const settle = (end: () => void) =>
    act(async () => {
      end();
      await new Promise(done => setTimeout(done));
    });
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    address =>
      new Promise((resolve, reject) => {
        calls.push({
          url: new URL(String(address)),
          answer: (body, status = 200) =>
            settle(() => resolve(new Response(JSON.stringify(body), { status }))),
          fail: () => settle(() => reject(new Error('offline'))),
        });
      }),
  );
  return calls;
}
