import { useEffect, useEffectEvent } from 'react';
import { files } from '#/components/assets/files';
import { useBackKey } from '#/components/pages/back';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { fonts } from '#/components/theme/theme';
import type { Fact } from '#/components/words/Facts';
import { Receipt } from '#/components/words/Receipt';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { type Amount, amountText, balanceText, priceText, withCurrency } from '#/domain/money/money';
import { reservationEvent, reservedKind } from '#/domain/reservation/reservation';
import { useDoor } from '#/features/session/useDoor';
import { useWallet } from '#/features/wallet/state/walletState';
import { trackEventName } from '#/services/analytics';
import { leftToRight } from '#/services/formats';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings, type TextKey } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { type SuccessParams, successPageDone } from '../success';

type Content = { title: TextKey; text: TextKey; rows: [label: TextKey, value: Fact['value']][] };

const isUnit = (params: SuccessParams) => reservedKind(params) === 'unit';
const riyals = (amount?: Amount, write = withCurrency) =>
  amount === undefined ? undefined : write(amountText(amount));

/** The reserved plot's or unit's reference, as a link to its page. */
function ItemLink({ params }: { params: SuccessParams }) {
  const go = useDoor();
  const { refNumber, propertyId: id, compoundId } = params;
  const reference = leftToRight(refNumber ?? id);
  return (
    <Text style={fonts.fontFamilySemiBold()}>
      {id && compoundId ? (
        <TextLink onPress={() => go(reservedKind(params), { id, compoundId })}>{reference}</TextLink>
      ) : (
        reference
      )}
    </Text>
  );
}

function contentOf(params: SuccessParams, balance?: Amount): Content {
  if (params.withdrawSuccess)
    return {
      title: 'EWallet.withdrawRequestSubmitted',
      text: 'EWallet.withdrawRequestDes',
      rows: [
        ['successPage.requestId', params.RequestID],
        ['EWallet.withdrawAmount', riyals(params.amount)],
        ['EWallet.Iban', leftToRight(params.IBNNumber)],
      ],
    };
  if (params.isReserve)
    return {
      title: 'successPage.reserved',
      text: 'successPage.reservedText',
      rows: [
        [isUnit(params) ? 'successPage.unit' : 'successPage.plot', <ItemLink key="item" params={params} />],
        ['successPage.project', params.masterPlanName],
        ['successPage.address', params.address],
        ['successPage.price', riyals(params.salePrice, priceText)],
        ['successPage.paid', riyals(params.reservedAmount, priceText)],
        ['successPage.requestId', params.RequestID],
        ['EWallet.transactionNumber', params.transactionid],
      ],
    };
  return {
    title: 'successPage.registered',
    text: 'successPage.registeredText',
    rows: [['EWallet.currentBalance', withCurrency(balanceText(balance))]],
  };
}

/** Ends a withdrawal, a reservation or an auction registration. */
export function SuccessRegistration({ route }: ScreenProps<'SUCCESS_REGISTRATION'>) {
  const params = route?.params ?? {};
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const balance = useWallet('eWalletBalanceData');
  const toTabs = () => navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE);

  // After a reload in the browser nothing says what succeeded, so nothing is claimed.
  const isLost = Object.keys(params).length === 0;
  const start = useEffectEvent(() => {
    if (isLost) toTabs();
  });
  useEffect(() => start(), []);

  const goToMyBookings = () => {
    trackEventName(
      events.GO_TO_MY_BOOKINGS_SUCCESS,
      reservationEvent({ ...params, plotDetail: params.plotData }),
    );
    navigation.replace(routes.MUHAKATAT_MYBOOKINGS_PAGE, { tabIndex: isUnit(params) ? 1 : 0 });
  };
  const onPressDoneOrGoToBookings = () => {
    if (params.isReserve) goToMyBookings();
    else if (params.onDoneButton) params.onDoneButton();
    else if (params.withdrawSuccess) navigation.navigate(routes.WALLET_DESIGN);
    else navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.AUCTION_LIST_PAGE_ROUTE });
    dispatch(successPageDone());
  };
  const close = params.isReserve ? () => navigation.goBack() : onPressDoneOrGoToBookings;
  useBackKey(close);
  if (isLost) return null;

  const { title, text, rows } = contentOf(params, balance);
  const facts = rows.filter(([, value]) => value).map(([label, value]) => ({ label: strings(label), value }));
  const done = strings('EWallet.done');
  return (
    <OutcomePage
      tone="success"
      picture={params.withdrawSuccess ? undefined : files.celebrated}
      title={strings(title)}
      lines={[strings(text), facts.length ? <Receipt key="receipt" rows={facts} /> : null]}
      buttons={[
        {
          text: params.isReserve ? strings('successPage.myBookings') : done,
          onPress: onPressDoneOrGoToBookings,
        },
        ...(params.isReserve ? [{ text: done, onPress: close }] : []),
      ]}
      onClose={close}
    />
  );
}
