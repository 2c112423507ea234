import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { DetailSection } from '#/components/pages/DetailSection';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { type BlockProps, selectEventData } from '#/features/listings/openListing';
import { trackEventName } from '#/services/analytics';
import { currencyArabicFormatter } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { partners } from '#/services/names/partners';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { Figure } from './Figure';
import { RentPartnerLogo } from './logos';
import { SuccessModalPopup } from './SuccessModalPopup';

/** The rent-now-pay-later offer, for a rental whose record names a monthly payment. */
export function Zozo({ listing }: BlockProps) {
  const { view, record } = listing;
  const isOffered =
    view.info.propertyFor === consts.PROPERTY_RENT && !view.sold && Number(record.monthlyRentEMI);
  return isOffered ? <Offer listing={listing} /> : null;
}

function Offer({ listing: { view, record, place } }: BlockProps) {
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const eventData = useApp(selectEventData);
  const { rentFreq, expectedRent: usualRent = '' } = view.info;
  // The usual rent may be a monthly one.
  const expectedRent = rentFreq?.yearly?.amount || usualRent;
  const { monthlyRentEMI = '' } = record;
  // The rent is crossed out only if twelve monthly payments cost less.
  const isCheaper = 12 * Number(monthlyRentEMI) < Number(expectedRent);
  const parentScreen = place.source ?? place.screen;

  const [isAccepted, setIsAccepted] = useState(false);
  const apply = () => {
    const own = {
      cta_type: partners.ZOZO_CALCULATOR,
      parentScreen,
      [params.PREVIOUS_SCREEN]: place.previous,
    };
    trackEventName(events.APPLY_NOW_CLICKED, own, eventData);
    navigation.navigate(routes.ZOZO_FORM, {
      parentScreen,
      monthlyRentEMI,
      expectedRent,
      propertyId: view.id,
      onAccepted: () => setIsAccepted(true),
    });
  };

  return (
    <DetailSection testID="rentOffer" title={strings('zozo.rentNowPayLater')}>
      <View style={styles.box}>
        <View style={styles.row}>
          <Text
            style={[styles.yearly, isCheaper && styles.replaced]}
          >{`${currencyArabicFormatter(expectedRent)} ${strings('zozo.sarYear')}`}</Text>
          <RentPartnerLogo side="end" />
        </View>
        <Figure amount={monthlyRentEMI} unit={strings('zozo.sarMonth')} />
        <Text style={styles.caption}>{strings('zozo.monthlypaymentZozo')}</Text>
        <Press look="outlined" text={strings('calculator.applyNow')} onPress={apply} />
      </View>
      <Text style={styles.disclaimer}>{strings('zozo.disclaimer')}</Text>
      {isAccepted && isFocused ? (
        <SuccessModalPopup
          isZozo
          subTitle={strings('zozo.successSubHeading')}
          parentScreen={parentScreen}
          previousScreen={place.previous}
          closePopup={() => setIsAccepted(false)}
        />
      ) : null}
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  box: { padding: 16, borderWidth: 1, borderColor: tone.line, borderRadius: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  yearly: { ...fontSize.fontSizeMedium(), flex: 1, color: tone.quiet },
  replaced: { textDecorationLine: 'line-through' },
  caption: { marginBottom: 16, color: tone.quiet },
  disclaimer: { ...fontSize.fontSizeSmall(), color: tone.quiet },
});
