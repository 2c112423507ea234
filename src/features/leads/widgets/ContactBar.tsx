import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageFoot } from '#/components/pages/Page';
import type { SheetHandle } from '#/components/sheets/Sheet';
import type { PlotOutlines } from '#/domain/development/records';
import type { Visitor } from '#/domain/listing/contactBar';
import { chooseBar } from '#/domain/listing/contactBar';
import { unitStatus } from '#/domain/reservation/texts';
import type { BlockProps } from '#/features/listings/openListing';
import { useContact } from '#/features/listings/useContact';
import { CardNotice, RequestCallBackCTA } from '#/features/listings/widgets/buttons';
import { selectSession } from '#/features/session/selectors';
import { flags, remote } from '#/services/flags';
import { useApp } from '#/state/actions';
import { useAfterLead } from '../useAfterLead';
import { useBarActions } from '../useBarActions';
import { BarButtons } from './BarButtons';
import { PendingBar } from './PendingBar';
import { ShowInterest } from './PropertySchedule';
import { ReserveSheet } from './reserve/ReserveSheet';
import { ReserveUnitTextPage } from './reserve/ReserveUnitTextPage';

/** The pages of units, plans and plots pass the rest. */
type ContactBarProps = BlockProps & {
  /** `isOpen`: this person can reserve it now. */
  reservation?: Omit<Visitor, 'id'> & { isOpen?: boolean };
  /** A plan's outlines, for its map. */
  kmlDataPlots?: PlotOutlines | null;
};

/** The bar at the foot of a detail page of any kind. */
export function ContactBar({ listing, reservation, kmlDataPlots }: ContactBarProps) {
  const { view, place, kind } = listing;
  const userId = useApp(state => selectSession(state).userId);
  const { afterCall, requestCallBack } = useAfterLead(listing);
  // The after-lead screen offers similar homes, which plans and plots don't have.
  const isLand = kind === 'plan' || kind === 'plot';
  const { call, whatsApp } = useContact(view, place, undefined, isLand ? {} : { afterCall });
  const reserveSheet = useRef<SheetHandle>(null);
  const interestForm = useRef<SheetHandle>(null);
  const actions = useBarActions(listing);
  const { bar, strip, buttons } = chooseBar(view, { ...reservation, id: userId });

  const taken =
    kind === 'unit' && flags.IS_RESERVED_UNIT && !reservation?.isOpen && unitStatus(view.record, userId);
  if (taken) return <ReserveUnitTextPage view={view} {...taken} />;
  if (bar === 'pending')
    // A card's record may lack the numbers that the whole record has.
    return listing.ready ? (
      <PendingBar
        propertyFor={view.info.propertyFor}
        isLicensed={Boolean(view.contact.zoziAdvLicNo)}
        onPress={actions.requestSimilar}
      />
    ) : null;
  if (!strip && !buttons.length) return null;

  const reserve = () => {
    reserveSheet.current?.open();
    actions.trackReserve();
  };
  const offersCallBack =
    remote.getRequestCallbackCtaABvalue() &&
    !isLand &&
    buttons[0] === 'whatsApp' &&
    !buttons.includes('reserve');
  return (
    <PageFoot>
      {strip ? (
        <View style={styles.strip}>
          <CardNotice text={strip} isGone={bar === 'closed'} />
        </View>
      ) : null}
      {offersCallBack ? (
        <RequestCallBackCTA
          fromPDP
          item={listing.record}
          navigateToSuccess={requestCallBack}
          whatsAppPressHandler={whatsApp}
          callPressHandler={call}
        />
      ) : buttons.length ? (
        <BarButtons
          buttons={buttons}
          props={{
            whatsApp: { onPress: whatsApp },
            call: { onPress: call },
            interest: { onPress: () => interestForm.current?.open() },
            map: { onPress: () => actions.showOnMap(kmlDataPlots) },
            bookings: { onPress: actions.goToBookings },
            reserve:
              kind === 'unit'
                ? { onPress: reserve, label: 'unitReserved.reserve', testID: 'reserveButton' }
                : { onPress: reserve, disabled: !reservation?.isOpen },
          }}
        />
      ) : null}
      {buttons.includes('interest') ? <ShowInterest ref={interestForm} view={view} place={place} /> : null}
      {buttons.includes('reserve') ? (
        <ReserveSheet ref={reserveSheet} view={view} previousScreen={place.previous} />
      ) : null}
    </PageFoot>
  );
}

const styles = StyleSheet.create({ strip: { flexDirection: 'row' } });
