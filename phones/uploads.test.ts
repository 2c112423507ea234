import { DeviceEventEmitter } from 'react-native';
import { createApi } from '#/services/api';
import { sendFile, takeFiles } from '#/services/files';

type Part = { uri: string; headers: Record<string, string> | [string, string][] };
type Request = { id: number; data: { formData: Part[] }; timeout: number };

const mockSent: Request[] = [];
jest.mock('react-native/Libraries/Network/NativeNetworkingAndroid', () => ({
  sendRequest: (...[, , id, , data, , , timeout]: [0, 0, number, 0, Request['data'], 0, 0, number]) =>
    mockSent.push({ id, data, timeout }),
}));
jest.mock('react-native/Libraries/Network/NativeNetworkingIOS', () => ({
  sendRequest(request: Omit<Request, 'id'>, tell: (id: number) => void) {
    mockSent.push({ ...request, id: mockSent.length + 1 });
    tell(mockSent.length);
  },
}));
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
      close() {},
    });
  },
}));

for (const name of ['XMLHttpRequest', 'FormData'])
  Object.assign(globalThis, { [name]: jest.requireActual(`react-native/Libraries/Network/${name}`).default });

test('the phone reads a picked file from the disk, tells how far it is, and sends it again for a renewed token', async () => {
  const [picked] = await takeFiles('photos');
  const api = createApi('upload', { current: () => 'old', successorOf: async () => 'new' });
  const shares: number[] = [];
  const upload = sendFile(api, '/upload', {
    file: { ...picked!, name: 'صك "1".jpg' },
    onSent: share => shares.push(share),
  });

  for (const [attempt, status] of [401, 200].entries()) {
    while (!mockSent[attempt]) await new Promise(setImmediate);
    const { id, data } = mockSent[attempt]!;
    const [{ uri, headers }, ...others] = data.formData as [Part];
    expect({ uri, others }).toEqual({ uri: 'file:///cache/0F3A.jpg', others: [] });
    expect(Array.isArray(headers) ? Object.fromEntries(headers) : headers).toEqual({
      'content-disposition': 'form-data; name="files"; filename="صك %221%22.jpg"',
      'content-type': 'image/jpeg',
    });
    DeviceEventEmitter.emit('didSendNetworkData', [id, 1, 4]);
    DeviceEventEmitter.emit('didReceiveNetworkResponse', [id, status, {}, '']);
    DeviceEventEmitter.emit('didReceiveNetworkData', [id, '{"data":["a.jpg"]}']);
    DeviceEventEmitter.emit('didCompleteNetworkResponse', [id, null, false]);
  }
  expect(await upload).toEqual({ status: 200, data: { data: ['a.jpg'] } });
  expect(shares).toEqual([0.25, 0.25]);
});
