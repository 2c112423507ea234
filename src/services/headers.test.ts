import { device } from '#/platform/device';
import { generateHeaders } from './headers';

test('a phone of any name can send its headers', () => {
  jest.replaceProperty(device, 'model', 'P98 4G八核版');
  jest.replaceProperty(device, 'brand', 'Téléphone');
  const headers = generateHeaders('token');
  expect(headers).toMatchObject({ model: 'P98 4G', brand: 'Tlphone' });
  expect(Object.values(headers).join('')).toMatch(/^[\x20-\x7e]*$/);
});
