import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { selectMatchMaker } from '#/features/banners/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

const LICENCES = [
  { logo: 'selvarLogo', type: consts.SELVAR, name: 'login.serviceName' },
  { logo: 'auctionLogo', type: consts.AUCTION, name: 'login.forAuction' },
] as const;

/** The licences under which the marketplace and its auctions run; each opens its paper. */
export function ZoziLogoOnProfile() {
  const navigation = useAppNavigation();
  const details = useApp(
    state => selectMatchMaker(state).matchmakerPropertyBannerData?.body_content?.zoziDetails,
  );
  return (
    <View style={styles.row}>
      {LICENCES.map(({ logo, type, name }, param) => (
        <Touch
          key={logo}
          aria-label={`${strings('zoziLogo.licensedbyZozi')}: ${strings(name)}`}
          onPress={() => {
            navigation.navigate(routes.ZOZI_LICENSE_SCREEN, { param });
            trackEventName(events.ZOZO_LOGO_CLICKED, {
              screen_type: testIds.MORESCREENBTN,
              ZOZI_logo_type: type,
            });
          }}
          style={styles.licence}
        >
          <Picture source={details?.[logo]} style={styles.logo} />
        </Touch>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  licence: { flex: 1, maxWidth: 194, aspectRatio: 194 / 85 },
  logo: { width: '100%', height: '100%' },
});
