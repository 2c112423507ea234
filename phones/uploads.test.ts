import { uploadBody } from '#/platform/phone';
import { takeFiles } from '#/services/files';

const written: Uint8Array[] = [];
jest.mock('expo-image-picker', () => ({
  UIImagePickerPreferredAssetRepresentationMode: {},
  launchImageLibraryAsync: async () => ({
    assets: [{ uri: 'file:///cache/0F3A.jpg', fileName: null, fileSize: 4, mimeType: 'image/jpeg' }],
  }),
}));
jest.mock('expo-file-system', () => ({
  File: class {
    name = '0F3A.jpg';
    open = () => ({
      readBytes: () => new Uint8Array([0xff, 0xd8, 0xff, 0xda]),
      writeBytes: (bytes: Uint8Array) => written.push(bytes),
      close() {},
    });
  },
}));

test('a picked file is read from the disk, and sent under the name and type that the app gave it', async () => {
  const [picked] = await takeFiles('photos');
  const partOf = (own: object) => uploadBody({ ...picked!, ...own }) as unknown as { formData: unknown[] };
  const part = (name: string, type: string) => ({
    formData: [
      {
        uri: 'file:///cache/0F3A.jpg',
        fieldName: 'files',
        headers: {
          'content-disposition': `form-data; name="files"; filename="${name}"`,
          'content-type': type,
        },
      },
    ],
  });
  expect(partOf({})).toEqual(part('0F3A.jpg', 'image/jpeg'));
  expect(partOf({ name: 'صك "1".pdf', type: 'application/pdf' })).toEqual(
    part('صك %221%22.pdf', 'application/pdf'),
  );
  expect(written).toEqual([]);
});
