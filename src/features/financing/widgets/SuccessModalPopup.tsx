import { useEffect, useEffectEvent, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { useCloseOnBack } from '#/components/pages/back';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { faded, tone } from '#/components/theme/colors';
import { selectEventData } from '#/features/listings/openListing';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

type SuccessModalPopupProps = {
  closePopup: () => void;
  headerTitle?: string;
  subTitle?: string;
  /** It confirms a rent-finance lead, not a loan application. */
  isZozo?: boolean;
  parentScreen?: string;
  previousScreen?: string;
};

/** Confirms an application over the listing's page. */
export function SuccessModalPopup({
  closePopup,
  headerTitle = strings('mortgageZavivoBank.successHeading'),
  subTitle = strings('mortgageZavivoBank.successSubHeading'),
  isZozo = false,
  parentScreen,
  previousScreen,
}: SuccessModalPopupProps) {
  const eventData = useApp(selectEventData);
  const track = (explore_prop: boolean) => {
    const own = { explore_prop, parentScreen, [params.PREVIOUS_SCREEN]: previousScreen };
    trackEventName(events.ZOZO_SUCCESS_SCREEN_DISPLAYED, own, eventData);
  };
  const trackShown = useEffectEvent(() => track(true));
  useEffect(() => {
    if (isZozo) trackShown();
  }, [isZozo]);
  const close = () => {
    track(false);
    closePopup();
  };
  // Not before it has faded in: the browser reports the closing of the form as a Back too.
  const [isShown, setIsShown] = useState(false);
  useCloseOnBack(isShown ? close : undefined);

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      aria-label={headerTitle}
      onShow={() => setIsShown(true)}
      onRequestClose={close}
    >
      <View testID="mainView" style={styles.shade}>
        <View style={styles.card}>
          <OutcomePage tone="success" frame="block" title={headerTitle} lines={[subTitle]} />
          <RoundButton testID="closePress" source={ICONOGRAPHY.CLOSE} onPress={close} style={styles.close} />
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  shade: { flex: 1, justifyContent: 'center', padding: 16, backgroundColor: faded(tone.ink, 0.45) },
  card: { alignSelf: 'center', width: '100%', maxWidth: 420, borderRadius: 24, backgroundColor: tone.white },
  close: { position: 'absolute', top: 16, end: 16 },
});
