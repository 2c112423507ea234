import { useStore } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import type { MenuRow } from '#/components/lists/Menu';
import { startOver } from '#/features/search/state/copies';
import { tokensOf, useLogout } from '#/features/session/session';
import { ask } from '#/platform/phone';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { useRootNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';

/** The entry that signs out, once the person has confirmed it. */
export function useSignOutRow(): MenuRow {
  const { dispatch, getState } = useStore() as AppStore;
  const navigation = useRootNavigation();
  const { doLogout } = useLogout();
  const signOut = () => {
    const { access, refresh } = tokensOf(getState());
    doLogout(true, navigation, refresh, access);
    startOver().forEach(dispatch);
  };
  const title = strings('accountHome.logOut');
  const confirm = () => {
    trackEventName(events.MORE_OPTION_LOGOUT_EVENT);
    ask(title, strings('accountHome.logOutMsg'), [
      { text: strings('app.cancel'), style: 'cancel' },
      { text: title, onPress: signOut },
    ]);
  };
  return { id: 'signOut', icon: ICONOGRAPHY.LOGOUT, title, end: false, onPress: confirm };
}
