import { listingView } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { share } from '#/platform/phone';
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { shareListing, shareMessage, sharePicture } from './share';

jest.mock('#/platform/phone', () => ({ ...jest.requireActual('#/platform/phone'), share: jest.fn() }));

const info = { title: 'Palm Oasis', city: 'Riyadh', slug: 'palm', propertyFor: 'sale' };
const propertyFiles = { images: ['first.jpg', 'second.jpg'] };
const project = {
  id: 2,
  propIdentityTypeId: consts.PROPERTY_COMPOUND_TYPE_ID,
  projectInfo: info,
  propertyFiles,
};

beforeAll(() => setI18nConfig('en'));

test.each<[ListingRecord, RegExp, string | undefined]>([
  [{ id: 1, propertyInfo: info, propertyFiles }, /^http\S+\/property\/sale\/palm$/, 'first.jpg'],
  [{ id: 1, propertyInfo: info }, /^http\S+\/property\/sale\/palm$/, undefined],
  [project, /^Have a look at Palm Oasis, Riyadh \n http\S+\/project\/sale\/palm$/, 'second.jpg'],
])('message and picture %#', (record, message, picture) => {
  const view = listingView(record);
  expect(shareMessage(view)).toMatch(message);
  expect(sharePicture(view)?.match(/\w+\.jpg/)?.[0]).toBe(picture);
});

test('a picture that fails leaves the text, and a double tap shares once', async () => {
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'));
  await Promise.all([
    shareListing('link', 'https://files/a.jpg'),
    shareListing('link', 'https://files/a.jpg'),
  ]);
  expect(jest.mocked(share).mock.calls).toEqual([[{ message: 'link', picture: undefined }]]);
});
