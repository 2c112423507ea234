import { useStore } from 'react-redux';
import { DOORS, type Door, type DoorName, type DoorOptions, type Facts } from '#/domain/content/doors';
import { trackEventName } from '#/services/analytics';
import { flags } from '#/services/flags';
import { goTo, useAppNavigation } from '#/services/navigation';
import type { AppState } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { useSignIn } from './signIn';

/** What decides where doors lead for the person now. */
export const factsOf = ({ userInfoReducer, userProfileReducer, appConfigReducer }: AppState): Facts => ({
  user: userInfoReducer.loginObject,
  requirements: userInfoReducer.isLoginDone ? (userProfileReducer.myRequirementsMoreInfoCount ?? 0) : 0,
  forcesBusinessApp:
    flags.SELVAR_BUSINESS_FORCE_LAUNCH && appConfigReducer.appConfig?.selvarBusinessForceLaunch,
});

/**
 * `go('wallet', {}, events.X)` leads where the door leads for this person now: the event is reported, and a guest
 * signs in first where that is asked for.
 */
export function useDoor() {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const whenSignedIn = useSignIn();
  const go = <N extends DoorName>(name: N, options: DoorOptions<N>, event?: string) => {
    if (event) trackEventName(event);
    const find = DOORS[name] as (options: DoorOptions<N>, facts: Facts) => Door;
    const open = () => {
      const door = find(options, factsOf(store.getState()));
      goTo(door.isAnother ? navigation.push : navigation.navigate, door);
    };
    const { guest } = find(options, factsOf(store.getState()));
    // Once signed in, the same door may lead elsewhere.
    if (guest) whenSignedIn(open, guest);
    else open();
  };
  return go;
}
