import { fireEvent, render, screen } from '@testing-library/react-native';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { setI18nConfig } from '#/services/texts';
import { start } from '#/testing/store';
import { HomeScreenCardSection } from './HomeScreenCardSection';

test('a build may begin the services with a requirement', () => {
  setI18nConfig('en');
  jest.replaceProperty(flags, 'IS_SYR_ENABLE', true);
  const { navigation, onPage } = start();
  render(<HomeScreenCardSection category={consts.RESIDENTIAL} />, { wrapper: onPage });
  fireEvent.press(screen.getAllByRole('link')[0]!);
  expect(navigation.getCurrentRoute()).toMatchObject({ name: routes.POST_SHARE_REQUIREMENT });
});
