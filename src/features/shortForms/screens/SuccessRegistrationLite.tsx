import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { useUser } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { PRODUCTS, postedEventOf } from '../products';

/** Confirms a short form's request with its number. */
export function SuccessRegistrationLite({ route }: ScreenProps<typeof routes.LITE_SUCCESS_PAGE_ROUTE>) {
  const { _id, productName, params } = route?.params ?? {};
  const navigation = useAppNavigation();
  const pressed = { Product_name: productName, Ownership: useUser()?.role ?? '' };
  const product = productName && PRODUCTS[productName];

  useEffect(() => {
    if (product) trackEventName(product.postedEvent, postedEventOf(productName, params));
  }, [product, productName, params]);

  const another = product && {
    text: strings(product.another),
    onPress() {
      trackEventName(events.ADD_ANOTHER_CLICKED, pressed);
      navigation.replace(product.route);
    },
  };
  const dashboard = {
    look: 'outlined' as const,
    text: strings('postAuctionLite.GotoDashboard'),
    onPress() {
      trackEventName(events.GO_TO_DASHBOARD_CLICKED, pressed);
      navigation.navigate(routes.MORE_PAGE_SCREEN);
    },
  };

  return (
    <OutcomePage
      tone="success"
      onClose={() => navigation.goBack()}
      title={strings('postAuctionLite.requestsuccessmsg')}
      lines={[
        _id ? (
          <Text key="id" style={styles.line}>
            {strings('postAuctionLite.requestIdmsg')} <Text style={styles.id}>{_id}</Text>
            {strings('postAuctionLite.futurereferencemsg')}
          </Text>
        ) : null,
        strings('postAuctionLite.finalmsg'),
      ]}
      buttons={another ? [another, dashboard] : [dashboard]}
    />
  );
}

const styles = StyleSheet.create({
  line: { ...fontSize.fontSizeMedium(), textAlign: 'center', color: tone.quiet },
  id: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), color: tone.ink },
});
