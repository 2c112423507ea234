import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Dialog } from '#/components/sheets/Dialog';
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

  return (
    <Dialog testID="mainView" label={headerTitle} onClose={close} style={styles.card}>
      <OutcomePage tone="success" frame="block" title={headerTitle} lines={[subTitle]} />
      <RoundButton testID="closePress" source={ICONOGRAPHY.CLOSE} onPress={close} style={styles.close} />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0 },
  close: { position: 'absolute', top: 16, end: 16 },
});
