import { ScrollView, StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { strapiBanner } from '#/features/banners/state/banners';
import { getMatchmakerPropertyAllBannerData } from '#/features/banners/state/propertyBanners';
import { useMarkSync } from '#/features/saved/useMarkSync';
import { useIsSignedIn } from '#/features/session/selectors';
import { fetchWalletBalance } from '#/features/wallet/state/actions';
import { trackEventName, trackScreenName } from '#/services/analytics';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useScreenTrail } from '#/services/screenTrail';
import { useAppDispatch } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { useFreshProfile } from '../useFreshProfile';
import { HelpBlock } from '../widgets/HelpBlock';
import { MiscBanner } from '../widgets/MiscBanner';
import { MoreCards } from '../widgets/MoreCards';
import { ProfileWidget } from '../widgets/ProfileWidget';
import { VersionLine } from '../widgets/VersionLine';
import { ZoziLogoOnProfile } from '../widgets/ZoziLogoOnProfile';
import { WalletProfile } from './WalletProfile';

/** The fifth tab: the person, the ways to all features, help and the language. */
export function MorePage() {
  const dispatch = useAppDispatch();
  useMarkSync();
  useAsk(useIsSignedIn() && fetchWalletBalance());
  useScreenTrail(events.PP_PROFILE_SCREEN, () => {
    trackScreenName(consts.MORE);
    trackEventName(events.SCREEN_NAVIGATION + consts.MORE, { screen_name: consts.MORE });
  });
  useFreshProfile({
    also() {
      dispatch(strapiBanner());
      dispatch(getMatchmakerPropertyAllBannerData());
    },
  });
  return flags.is_Wallet ? <ScrollWidget /> : <WalletProfile />;
}

function ScrollWidget() {
  return (
    <View style={styles.page}>
      <ProfileWidget />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={styles.part}>
          <MoreCards />
        </View>
        <View style={styles.part}>
          <HelpBlock />
        </View>
        <MiscBanner />
        <View style={[styles.part, styles.foot]}>
          <ZoziLogoOnProfile />
          <VersionLine />
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.page },
  content: { gap: 16, paddingVertical: 16 },
  part: { paddingHorizontal: 16 },
  foot: { gap: 20 },
});
