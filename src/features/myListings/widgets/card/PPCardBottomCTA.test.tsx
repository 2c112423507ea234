import { render, screen } from '@testing-library/react-native';
import { start } from '#/testing/store';
import { type CardActions, PPCardBottomCTA } from './PPCardBottomCTA';

test.each([
  ['buy', /^900,000 /],
  ['rent', /^60,000 /],
])('a home to %s shows its own price where the server names both', (propertyFor, price) => {
  const general = { propertyFor, conversionPrice: 900_000, expectedRent: 60_000 };
  render(<PPCardBottomCTA item={{ general }} actions={{} as CardActions} />, { wrapper: start().onPage });
  expect(screen.getByText(price)).toBeTruthy();
});
