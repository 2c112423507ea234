import { ActivityIndicator, StyleSheet } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { Notice } from '#/components/notices/Notice';
import { PageBody } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { type Move, type Purpose, registrationOf } from '#/domain/auction/steps';
import { amountText, priceText } from '#/domain/money/money';
import { selectAuction } from '#/features/auctions/state/open';
import { flags } from '#/services/flags';
import { strings, type TextKey } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useEntrant } from '../entrant';
import { type Step, Steps } from './Steps';

const BUTTONS: { [M in Move]?: TextKey } = {
  signIn: 'auctionNotification.continueLogin',
  identity: 'auctionNotification.verifyIAMService',
  card: 'auctionRegistration.titlePreAuthorize',
};

type Props = {
  purpose: Purpose;
  /** The user's request to be notified is being sent. */
  isNotifying: boolean;
  /** Called when the user presses the button of the current step. `ready` only closes the sheet. */
  onNext: (move: Move) => void;
};

/** The steps of a registration or of a request to be notified, with a button for the next one. */
export function BidRegAndNotify({ purpose, isNotifying, onNext }: Props) {
  const { isSignedIn, isVerified } = useEntrant();
  const deposit = useApp(state => registrationOf(selectAuction(state) ?? {}).amount);
  const isRegistered = useApp(state => selectAuction(state)?.isRegistered === true);
  const isNotified = useApp(state => selectAuction(state)?.isAuctionNotified === true);

  const isNotice = purpose === 'notify';
  const isByWallet = purpose === 'registration' && !flags.IS_HYPERPAY_ENABLED;
  const moves: Move[] = ['signIn', 'identity', isNotice ? 'ready' : 'card', 'ready'];
  const current = !isSignedIn ? 1 : !isVerified ? 2 : isRegistered ? 4 : 3;
  const move = moves[current - 1] ?? 'ready';
  const steps: Step[] = [
    { title: strings('auctionNotification.createLogin'), done: strings('auctionNotification.completed') },
    {
      title: strings('auctionNotification.verifyIdentity'),
      text: strings('auctionNotification.iAmService'),
      info: strings('auctionNotification.tooltipMsgIAM'),
      done: strings('auctionNotification.verified'),
    },
    {
      title: strings('auctionRegistration.titlePreAuthorize'),
      text: `${priceText(amountText(deposit))} ${strings(isByWallet ? 'auctionRegistration.inWallet' : 'auctionRegistration.preAuthorize')}`,
      info: strings('auctionNotification.tooltipMessage'),
      done: strings('auctionNotification.paymentDone'),
    },
  ];
  const confirmation = isNotice
    ? isNotified && strings('auctionNotification.notifyMessage')
    : isRegistered && strings('auctionNotification.regDoneMsg');
  return (
    <PageBody style={styles.body}>
      <Steps steps={isNotice || deposit === 0 ? steps.slice(0, 2) : steps} current={current} />
      {isNotifying ? <ActivityIndicator size="large" color={tone.accent} /> : null}
      {confirmation ? <Notice look="good" text={confirmation} /> : null}
      <Press
        look="filled"
        text={strings(BUTTONS[move] ?? 'auctionNotification.done')}
        onPress={() => onNext(move)}
      />
    </PageBody>
  );
}

const styles = StyleSheet.create({ body: { gap: 16, paddingTop: 4 } });
