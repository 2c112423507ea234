import { render, screen } from '@testing-library/react-native';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { HelpSupportPage } from './HelpSupportPage';

test('help stays open where the server has no list of contacts', async () => {
  const { calls, onPage } = start();
  render(<HelpSupportPage />, { wrapper: onPage });
  await calls[0]?.answer({});
  screen.getByText(strings('profileRevamp.helpAndSupport'));
});
