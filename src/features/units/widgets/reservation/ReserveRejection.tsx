import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Live } from '#/components/notices/Live';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { reservationEvent } from '#/domain/reservation/reservation';
import { type BlockProps, selectEventData } from '#/features/listings/openListing';
import { useIsSignedIn } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { flags } from '#/services/flags';
import { leftToRight } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { makeCall } from '#/services/phone';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { useOnFocus } from '#/state/useOnFocus';
import { fetchMuhakatatPlotReserveNotification, selectRejection } from '../../state/rejection';

/** On a plot's or unit's page, tells the user that their reservation of it was declined, until they close it. */
export function ReserveRejection({ listing: { view, kind } }: BlockProps) {
  const store = useStore() as AppStore;
  const propertyId = view.id;
  const isAsked = useIsSignedIn() && flags.MASTERPLAN_RESERVE_PLOT;
  useOnFocus(() => {
    if (isAsked) store.dispatch(fetchMuhakatatPlotReserveNotification({ propertyId }));
  });
  const { message, contact } = useApp(selectRejection) ?? {};
  const [isClosed, setIsClosed] = useState(false);
  if (!message || isClosed) return null;

  const close = () => {
    setIsClosed(true);
    store.dispatch(fetchMuhakatatPlotReserveNotification({ propertyId, seen: true }));
    const about = { eventData: selectEventData(store.getState()), plotDetail: view.info };
    trackEventName(
      events.RESERVE_REJECTION_CLOSE,
      reservationEvent(about, kind === 'unit' ? consts.UDP_PAGE : consts.MDP_P),
    );
  };
  return (
    <Live role="alert" says={message} style={styles.strip}>
      <Text style={styles.text}>
        {message}{' '}
        {contact ? <TextLink onPress={() => makeCall(contact)}>{leftToRight(contact)}</TextLink> : null}
      </Text>
      <Touch aria-label={strings('app.close')} onPress={close} style={styles.close}>
        <Glyph name={ICONOGRAPHY.CLOSE} size={12} color={tone.gold} />
      </Touch>
    </Live>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', paddingStart: 16, backgroundColor: tone.goldTint },
  text: { flex: 1, paddingVertical: 12 },
  close: { padding: 16 },
});
