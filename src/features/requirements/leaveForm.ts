import { StackActions } from '@react-navigation/native';
import type { Navigation } from '#/services/navigation';
import type { Page } from '#/services/stack';

/** How many pages lie beneath the requirement form to which the page on top belongs; -1 when that form has gone. */
export function countBeneathForm(navigation: Navigation) {
  const pages: readonly Page[] = navigation.getState().routes;
  return pages.findIndex(({ key }) => key === pages.at(-1)?.subject);
}

/** Closes the requirement form with every page above it; without an open form it goes back one page. */
export function leaveForm(navigation: Navigation) {
  const beneath = countBeneathForm(navigation);
  const count = beneath < 0 ? 1 : navigation.getState().routes.length - beneath;
  navigation.dispatch(StackActions.pop(count));
}
