import { StackActions } from '@react-navigation/native';
import { routes } from '#/services/names/routes';
import type { Navigation } from '#/services/navigation';

/** Closes the requirement form with every page above it; without an open form it goes back one page. */
export function leaveForm(navigation: Navigation) {
  const stack = navigation.getState().routes;
  const form = stack.findIndex(({ name }) => name === routes.POST_SHARE_REQUIREMENT);
  if (form < 0) navigation.goBack();
  else navigation.dispatch(StackActions.pop(stack.length - form));
}
