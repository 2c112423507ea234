import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { Press } from '#/components/buttons/Press';
import { hideBanner, showBanner } from '#/components/notices/Banner';
import { personOf } from '#/domain/people/people';
import { useBus } from '#/services/bus';
import { leftToRight } from '#/services/formats';
import type { RootNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { selectSession } from './selectors';
import { tokensOf, useLogout } from './session';

/** Names the account that a link has signed in, with a way out: the link may be somebody else's. */
export function useLinkedAccount(navigation: RootNavigation) {
  const { getState } = useStore() as AppStore;
  const { doLogout } = useLogout();
  const session = useApp(state => state.answers.sessions);
  const [linked, setLinked] = useState<number>();
  useBus('SIGNED_IN_BY_LINK', () => setLinked(getState().answers.sessions));

  const show = useEffectEvent(() => {
    const { name, phone } = personOf(selectSession(getState()).loginObject);
    const signOut = () => {
      const { access, refresh } = tokensOf(getState());
      doLogout(true, navigation, refresh, access);
    };
    return showBanner({
      title: strings('login.signedInAs', { name: name || leftToRight(phone) }),
      kind: 'success',
      closeIcon: true,
      pushesPage: true,
      content: () => (
        <Press look="link" text={strings('login.notYourAccount')} onPress={signOut} style={styles.way} />
      ),
    });
  });
  const isLinked = linked === session;
  useEffect(() => {
    if (!isLinked) return;
    const id = show();
    return () => hideBanner(id);
  }, [isLinked]);
}

const styles = StyleSheet.create({ way: { alignSelf: 'flex-start', minHeight: 28, paddingHorizontal: 0 } });
