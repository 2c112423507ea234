import { convertFormDataAsync } from 'expo/src/winter/fetch/convertFormData';
import { prepareDocData, takeFiles } from '#/services/files';
import { partsOf } from '../sandbox/server/multipart';

const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');

jest.mock('expo-image-picker', () => ({
  UIImagePickerPreferredAssetRepresentationMode: {},
  launchImageLibraryAsync: async () => ({
    assets: [{ uri: 'file:///cache/0F3A.png', fileName: null, fileSize: 4, mimeType: 'image/png' }],
  }),
}));
jest.mock('expo-file-system', () => ({
  File: class {
    name = '0F3A.png';
    type = 'image/png';
    bytes = async () => new Uint8Array([13, 10, 0, 255]);
  },
}));

test("Expo's fetch encodes a picked file under the name and type that the app gave it", async () => {
  const PhoneFormData = installFormDataPatch(
    jest.requireActual('react-native/Libraries/Network/FormData').default,
  );
  Object.assign(globalThis, { FormData: PhoneFormData });
  const picked = await takeFiles('photos');
  const form = prepareDocData([
    ...picked,
    ...picked.map(file => ({ ...file, name: 'صك.jpg', type: 'image/jpeg' })),
  ]);

  const { body, boundary } = await convertFormDataAsync(form);
  const content = Buffer.from([13, 10, 0, 255]);
  expect(partsOf(Buffer.from(body), `multipart/form-data; boundary=${boundary}`)).toEqual([
    { field: 'files', name: '0F3A.png', type: 'image/png', content },
    { field: 'files', name: 'صك.jpg', type: 'image/jpeg', content },
  ]);
});
