const box = { x: 0, y: 0, width: 400, height: 900 };
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => box,
  measureFirstChildLayout: () => box,
  measureItemLayout: () => ({ ...box, width: 100, height: 100 }),
}));
// Fields ask which of them comes first. In tests it is the one that was drawn first.
jest.mock('react-native/Libraries/Components/TextInput/TextInput', () => {
  const mocked = jest.requireActual('@react-native/jest-preset/jest/mocks/TextInput');
  mocked.default.prototype.compareDocumentPosition = () => 4;
  return mocked;
});
jest.mock('@maplibre/maplibre-react-native', () => require('../phones/support/mapLibrary'));
// Expo's fetch needs a phone; tests that talk to the local back end use Node's.
Object.defineProperty(globalThis, 'fetch', {
  configurable: true,
  writable: true,
  value: require('node:vm').runInThisContext('fetch'),
});
