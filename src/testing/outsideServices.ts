import { act } from '@testing-library/react-native';

type Call = {
  url: URL;
  answer: (body: unknown, status?: number) => Promise<void>;
  fail: () => Promise<void>;
};

/** For tests: requests to the outside services wait until the test answers them, in any order. */
export function holdRequests() {
  const calls: Call[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    address =>
      new Promise((resolve, reject) => {
        calls.push({
          url: new URL(String(address)),
          answer: (body, status = 200) =>
            act(async () => resolve(new Response(JSON.stringify(body), { status }))),
          fail: () => act(async () => reject(new Error('offline'))),
        });
      }),
  );
  return calls;
}
