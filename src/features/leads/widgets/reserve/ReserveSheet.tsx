import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { Press } from '#/components/buttons/Press';
import { TermsRow, useTerms } from '#/components/choices/TermsRow';
import { PageBody, PageFoot } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { PlotItem } from '#/domain/development/records';
import type { ListingView } from '#/domain/listing/listing';
import { amountText, priceText } from '#/domain/money/money';
import {
  type PassingData,
  type ReservationFlags,
  type ReservationParams,
  type ReservedInfo,
  reservationEvent,
} from '#/domain/reservation/reservation';
import { selectEventData } from '#/features/listings/openListing';
import { useIsSignedIn } from '#/features/session/selectors';
import { useDoor } from '#/features/session/useDoor';
import { trackEventName } from '#/services/analytics';
import { leftToRight } from '#/services/formats';
import { reservationTermsPage } from '#/services/legalPages';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import type { AppState } from '#/state/actions';
import { ReserveSteps } from './ReserveSteps';

declare module '#/services/names/routes' {
  interface RouteParams {
    MUHAKATAT_RESERVATION_PAGE: ReservationParams;
  }
}

export type ReserveProps = Pick<ReservationFlags, 'fromCDP' | 'fromMDP'> & {
  /** A unit or a plot: `listingView(record, {kind, parent})`. */
  view: ListingView;
  previousScreen?: string;
  /** A signed-in user has gone on to the reservation page. */
  onContinue?: () => void;
};

const TEXTS = {
  unit: {
    title: 'unitReserved.reserveThisUnit',
    subtitle: 'unitReserved.bookThisUnit',
    saleTitle: 'masterplanWallet.unitsForSaleIn',
    plotNumber: 'masterplanWallet.RefNo',
  },
  plot: {
    title: 'masterplanWallet.headerTitlePlot',
    subtitle: 'masterplanWallet.bookPlot',
    saleTitle: 'masterplanWallet.plotForSaleIn',
    plotNumber: 'masterplanWallet.plotNo',
  },
} as const;
const textsOf = ({ kind }: ListingView) => TEXTS[kind === 'unit' ? 'unit' : 'plot'];

function ReserveMaterplanSheet({ close, ...props }: ReserveProps & { close: () => void }) {
  // A list may give its row to another item while the sheet is open: it stays with the one it opened on.
  const [{ view, previousScreen, fromCDP, fromMDP, onContinue }] = useState(props);
  const store = useStore<AppState>();
  const navigation = useAppNavigation();
  const go = useDoor();
  const isSignedIn = useIsSignedIn();
  const terms = useTerms(true);
  const texts = textsOf(view);
  const isUnitReserved = view.kind === 'unit';
  const { unitNo, refNo, reservation }: PlotItem = view.record;
  const number = unitNo && isUnitReserved && refNo ? leftToRight(refNo) : unitNo;
  const plotDetail: ReservedInfo = { ...view.info, number };
  const amount = reservation?.price;

  const proceed = (passingData: PassingData) => {
    close();
    if (isSignedIn) {
      onContinue?.();
      const flags = { isUnitReserved, fromCDP, fromMDP };
      return navigation.navigate(routes.MUHAKATAT_RESERVATION_PAGE, { ...passingData, ...flags });
    }
    const ownPage = isUnitReserved ? consts.UDP_PAGE : params.POST_PROPERTY_EVENT;
    go('signIn', {
      LoginRequestSourceRoute: routes.RESERVATION_MASTERPLAN_SHEET,
      login_type: params.PROJECT_RESERVE,
      login_initiation_screen: fromCDP ? consts.CDP_PAGE : ownPage,
      isUnitReserved,
      fromCDP,
      passingData,
    });
  };
  const handleContinue = () => {
    const eventData = selectEventData(store.getState());
    const ids = { propertyId: view.id, compoundId: view.parent };
    terms.guard(() => proceed({ ...ids, amount, plotDetail, eventData, previousScreen }));
    trackEventName(
      events.RESERVE_CONTINUE,
      { previousScreen },
      reservationEvent({ eventData, plotDetail, isUnitReserved }, eventData?.screen_type ?? null),
    );
  };
  const openTerms = () => {
    close();
    navigation.navigate(routes.WEBVIEW_PAGE_ROUTE, {
      ...reservationTermsPage(),
      isBack: false,
      isBackIconShow: false,
    });
  };

  return (
    <>
      <PageBody style={styles.body}>
        <View style={styles.card}>
          <Text style={styles.quiet}>{`${strings(texts.saleTitle)} ${plotDetail.city ?? ''}`}</Text>
          <View style={styles.row}>
            <Text style={styles.number}>{number ? `${strings(texts.plotNumber)} ${number}` : ''}</Text>
            {plotDetail.salePrice ? (
              <Text style={styles.price}>
                {priceText(amountText(plotDetail.salePrice), strings('payment.SAR'))}
              </Text>
            ) : null}
          </View>
        </View>
        <ReserveSteps subtitle={strings(texts.subtitle)} amount={amount} />
      </PageBody>
      <PageFoot>
        <TermsRow
          {...terms.row}
          words={[
            `${strings('masterplanWallet.reserveUnitTerms')} `,
            { text: strings('masterplanWallet.reserveUnitTC'), onPress: openTerms },
          ]}
        />
        <Press look="filled" text={strings('masterplanWallet.continue')} onPress={handleContinue} />
      </PageFoot>
    </>
  );
}

/** Restates what is about to be reserved and leads to its payment; a guest signs in first. Opened through its ref. */
export function ReserveSheet({ ref, ...props }: ReserveProps & { ref?: Ref<SheetHandle> }) {
  const sheet = useRef<SheetHandle>(null);
  const close = () => sheet.current?.close();
  useImperativeHandle(ref, () => ({ open: () => sheet.current?.open(), close }));
  return (
    <Sheet ref={sheet} title={strings(textsOf(props.view).title)}>
      <ReserveMaterplanSheet {...props} close={close} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, paddingTop: 0 },
  card: { gap: 8, padding: 16, borderRadius: 16, backgroundColor: tone.page },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    paddingTop: 8,
    borderTopWidth: 1,
    borderColor: tone.line,
  },
  quiet: { color: tone.quiet },
  number: fonts.fontFamilyMedium(),
  price: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
});
