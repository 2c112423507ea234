import { runInNewContext } from 'node:vm';
import { render, screen } from '@testing-library/react-native';
import { createElement, type Ref } from 'react';
import { Covered } from '#/platform/covered';
import { PageFrame } from '#/platform/PageFrame';

const mockScripts: string[] = [];
type View = { ref: Ref<object>; injectedJavaScript: string };
jest.mock('react-native-webview', () => ({ ref, injectedJavaScript }: View) => {
  mockScripts[0] = injectedJavaScript;
  const handle = { injectJavaScript: (script: string) => mockScripts.push(script) };
  require('react').useImperativeHandle(ref, () => handle);
  return null;
});

test('a video is silent in the background and beneath another page', async () => {
  const frame = (isCovered: boolean) =>
    createElement(
      Covered,
      { value: isCovered },
      createElement(PageFrame, { source: { uri: 'https://video.example' }, isPlayer: true }),
    );
  const pause = jest.fn();
  let look = () => {};
  const document = {
    hidden: false,
    querySelectorAll: () => [{ pause }],
    addEventListener: (_: string, then: () => void) => {
      look = then;
    },
  };
  await render(frame(false));
  runInNewContext(mockScripts[0]!, { document });
  look();
  expect(pause).not.toHaveBeenCalled();
  document.hidden = true;
  look();
  expect(pause).toHaveBeenCalledTimes(1);
  await screen.rerender(frame(true));
  runInNewContext(mockScripts[1]!, { document });
  expect(pause).toHaveBeenCalledTimes(2);
});
