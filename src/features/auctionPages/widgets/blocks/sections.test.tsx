import { fireEvent, render, screen } from '@testing-library/react-native';
import { strings } from '#/services/texts';
import { HolderSection } from './sections';

const mockOpened = jest.fn();
jest.mock('#/platform/phone', () => ({ openAddress: (address: string) => mockOpened(address) }));

test('a chat with the organiser goes to their WhatsApp number, and a call to their phone', () => {
  const propertyOwner = {
    phone: '500000001',
    phoneNumberCountryCode: 973,
    whatsApp: 500000002,
    whatsAppNumberCountryCode: '971',
  };
  const listing = { record: { propertyOwner, callingNumber: '500000001' }, view: { parent: 5 } } as never;
  render(<HolderSection listing={listing} />);
  fireEvent.press(screen.getByText(strings('zaruva.whatsApp')));
  fireEvent.press(screen.getByText(strings('zaruva.callus')));
  expect(mockOpened.mock.calls.flat()).toEqual([
    expect.stringContaining('971500000002'),
    'tel:+973500000001',
  ]);
});
