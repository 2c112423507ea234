import { readIntent } from './phoneTypes';

test.each([
  ['https://bank.example/#Intent;', undefined],
  [
    'intent://nafath?id=1#Intent;scheme=nafath;package=sa.id;S.browser_fallback_url=https%3A%2F%2Fid.example%2F%3Fa%3D1;end',
    { address: 'nafath://nafath?id=1', orElse: 'https://id.example/?a=1' },
  ],
  ['intent://pay#Intent;scheme=bank;S.browser_fallback_url=%;end', { address: 'bank://pay', orElse: '%' }],
])('the intent of %s', (link, expected) => expect(readIntent(link)).toEqual(expected));
