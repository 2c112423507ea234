import { runInNewContext } from 'node:vm';
import { messageScript } from './frames';

const TEXT = 'a"\');\n</script>';

test.each([
  ['https://bank.example', 'ios', [['window', TEXT]]],
  ['https://bank.example', 'android', [['document', TEXT]]],
  ['https://bank.example.evil.test', 'ios', []],
  ['http://bank.example', 'android', []],
])('a message for the bank, while %s shows on %s', (origin, os, expected) => {
  const heard: unknown[] = [];
  const target = (name: string) => ({ dispatchEvent: ({ data }: MessageEvent) => heard.push([name, data]) });
  const page = { location: { origin }, window: target('window'), document: target('document'), MessageEvent };
  runInNewContext(messageScript(TEXT, 'https://bank.example', os), page);
  expect(heard).toEqual(expected);
});
