import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { NewHeader } from '#/components/headers/NewHeader';
import { Notice } from '#/components/notices/Notice';
import { showFailure } from '#/components/notices/outcomes';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { Sending } from '#/components/pages/Sending';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Divider } from '#/components/words/Divider';
import { Text } from '#/components/words/Text';
import { TOP_UP } from '#/domain/money/invoices';
import { amountText, withCurrency } from '#/domain/money/money';
import type { RegistrationParams } from '#/features/auctions/routes';
import { useAuction } from '#/features/auctions/state/open';
import { AuctionHome } from '#/features/auctions/widgets/AuctionHome';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { useWalletEvent } from '#/features/wallet/events';
import { dontShowWalletCreated, fetchWalletBalance, getWalletDetails } from '#/features/wallet/state/actions';
import { useWallet } from '#/features/wallet/state/walletState';
import { AddMoneySheet } from '#/features/wallet/widgets/invoices/AddMoneySheet';
import { SadadLogo } from '#/features/wallet/widgets/invoices/SadadLogo';
import { BalanceLine } from '#/features/wallet/widgets/money/BalanceLine';
import { useForeground } from '#/platform/life';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';
import { useWalletRegistration } from '../useWalletRegistration';
import { ConfirmPaymentSkeleton } from '../widgets/placeholders';

/** Registers for an auction with a deposit from the wallet, which can be topped up here. */
export const ConfirmPayment = ({ route }: ScreenProps<'CONFIRM_PAYMENT'>) => (
  <Page>
    <NewHeader handleBackNav />
    <SignedInOnly reason="signInTo.register">
      <Confirmation params={route?.params} />
    </SignedInOnly>
  </Page>
);

function Confirmation({ params }: { params?: RegistrationParams }) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const track = useWalletEvent(consts.PROFILE);
  const registration = useWalletRegistration(params);
  const { auctionId, amount, context, isSending, busy, isInDoubt, check, register } = registration;
  const auction = useAuction();
  const available = useWallet('eWalletBalanceData');
  const balance = available === undefined || Number.isNaN(Number(available)) ? undefined : Number(available);
  const isFetching = useWallet('isBalanceFetching');
  const addMoney = useRef<SheetHandle>(null);

  const load = () => {
    dispatch(fetchWalletBalance());
    dispatch(getWalletDetails());
  };
  useOnFocus(load, undefined, 0);
  // The last balance stays, and would pass for today's.
  const news = useAnswer(fetchWalletBalance.type, { failed: showFailure });
  const reload = () => {
    news.expect();
    load();
  };
  // An invoice is paid in the bank's app, so whoever returns waits for the new balance.
  useForeground(() => {
    if (navigation.isFocused()) news.expect();
  });
  const refresh = () => {
    reload();
    track(events.REFRESH_CLICK, { ...context, screenType: consts.AUCTION, available_balance: balance });
  };

  const [isNew] = useState(useWallet('showWalletCreatedInConfirmPayment'));
  const forgetNew = useEffectEvent(() => isNew && dispatch(dontShowWalletCreated()));
  useEffect(() => void forgetNew(), []);

  // A reload in the browser loses both the parameters and the open auction.
  if (auctionId === undefined || amount === undefined)
    return (
      <OutcomePage
        frame="body"
        tone="empty"
        picture={files.followed}
        title={strings('confirmPayment.unknown')}
        lines={[strings('confirmPayment.unknownText')]}
        buttons={[
          {
            text: strings('confirmPayment.toAuctions'),
            onPress: () =>
              navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, {
                screen: routes.AUCTION_LIST_PAGE_ROUTE,
              }),
          },
        ]}
      />
    );
  if (isInDoubt)
    return (
      <>
        <OutcomePage
          frame="body"
          tone="waiting"
          title={strings('confirmPayment.unconfirmed')}
          lines={[strings('confirmPayment.unconfirmedText')]}
          buttons={[{ text: strings('payment.checkAgain'), onPress: check }]}
        />
        <Sending isOn={isSending} />
      </>
    );
  if (balance === undefined)
    return isFetching === false ? (
      <OutcomePage
        frame="body"
        tone="problem"
        title={strings('EWallet.balanceFailed')}
        buttons={[again(load)]}
      />
    ) : (
      <ConfirmPaymentSkeleton />
    );

  const missing = Math.max(amount - balance, 0);
  return (
    <>
      <PageBody>
        {isNew ? <Notice look="good" text={strings('confirmPayment.walletCreated')} /> : null}
        <View style={styles.words}>
          <Text role="heading" style={styles.title}>
            {strings('confirmPayment.title')}
          </Text>
          {amount ? <Text style={styles.text}>{strings('confirmPayment.text')}</Text> : null}
        </View>
        {auction ? <AuctionHome auction={auction} /> : null}
        <View style={styles.card}>
          <BalanceLine label={strings('confirmPayment.deposit')} amount={amount} />
          <Divider />
          <View style={styles.ends}>
            <BalanceLine isLive label={strings('confirmPayment.balance')} amount={balance} />
            <SadadLogo />
          </View>
          <Press
            icon={ICONOGRAPHY.UPDATE}
            iconSize={14}
            text={strings('EWallet.refresh')}
            style={[styles.refresh, isFetching && styles.refreshing]}
            onPress={refresh}
          />
        </View>
        {missing ? (
          <Notice
            look="warning"
            title={strings('confirmPayment.short', { amount: withCurrency(amountText(missing)) })}
            text={strings('confirmPayment.shortText')}
          />
        ) : null}
      </PageBody>
      <PageFoot>
        {missing ? (
          <Press
            look="filled"
            icon="circle-plus"
            text={strings('EWallet.addMoney')}
            onPress={() => addMoney.current?.open()}
          />
        ) : (
          <Press look="filled" text={strings('confirmPayment.register')} busy={busy} onPress={register} />
        )}
      </PageFoot>
      <AddMoneySheet
        ref={addMoney}
        walletBalance={balance}
        // Whole riyals that suffice, and that an invoice can be issued for.
        needToBeAddedAmount={Math.max(Math.ceil(missing), TOP_UP.atLeast)}
        auction={context}
      />
      <Sending isOn={isSending} />
    </>
  );
}

const styles = StyleSheet.create({
  words: { gap: 4 },
  title: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraXLarge() },
  text: { color: tone.quiet },
  card: { gap: 16, padding: 16, borderWidth: 1, borderColor: tone.line, borderRadius: 16 },
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  refresh: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
  refreshing: { opacity: 0.5 },
});
