import { mayLead, readIntent } from './phoneTypes';

test.each([
  ['https://bank.example/#Intent;', undefined],
  [
    'intent://nafath?id=1#Intent;scheme=nafath;package=sa.id;S.browser_fallback_url=https%3A%2F%2Fid.example%2F%3Fa%3D1;end',
    { address: 'nafath://nafath?id=1', orElse: 'https://id.example/?a=1' },
  ],
  ['intent://pay#Intent;scheme=bank;S.browser_fallback_url=%;end', { address: 'bank://pay', orElse: '%' }],
])('the intent of %s', (link, expected) => expect(readIntent(link)).toEqual(expected));

const intentFor = (scheme: string, rest: string, page = '') =>
  `intent://${rest}#Intent;scheme=${scheme};S.browser_fallback_url=${encodeURIComponent(page)};end`;
test.each([
  ['tel:920000000', true, true],
  ['selvar://home', true, false],
  [intentFor('selvar', 'home'), true, false],
  [intentFor('whatsapp', 'send', 'https://chat.example'), true, true],
  ['selvar://x?auth_token=1', false, false],
  [intentFor('https', 'selvar.example/x?auth_token=1'), false, false],
  [intentFor('intent', 'home#Intent;scheme=selvar;end'), false, false],
  [intentFor('whatsapp', 'send', 'https://selvar.example/x?auth_token=1'), false, false],
])('a page may lead to %s: on our own site %s, elsewhere %s', (link, own, elsewhere) => {
  expect([mayLead(link, true), mayLead(link, false)]).toEqual([own, elsewhere]);
});
