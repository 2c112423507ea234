import { StyleSheet, View } from 'react-native';
import { SelvarLogoWhiteArSvg, SelvarLogoWhiteSvg } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { savedCount } from '#/features/saved/useMark';
import { useDoor } from '#/features/session/useDoor';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { isRTL, strings } from '#/services/texts';
import { useApp } from '#/state/actions';

const MOST = 999;
const FROM_HOME = { screen_type: consts.HOME };

/** The brand, and the ways to a new listing, the saved items and the More tab. */
export function HeaderWithLogo() {
  const navigation = useAppNavigation();
  const go = useDoor();
  const saved = Math.min(useApp(savedCount), MOST);
  const Logo = isRTL() ? SelvarLogoWhiteArSvg : SelvarLogoWhiteSvg;

  const addListing = () => {
    go('addListing', {});
    trackEventName(events.HOME_POSTPROPERTY_CLICKED_EVENT, FROM_HOME);
  };
  const openSaved = () => {
    trackEventName(events.HOME_SAVED_ITEMS_CLICKED_EVENT, FROM_HOME);
    go('saved', {});
  };
  return (
    <View style={styles.row}>
      <Logo width={78} style={styles.logo} />
      <Touch testID="POSTPROPERTYBTN" onPress={addListing} style={styles.pill}>
        <Glyph name={ICONOGRAPHY.PLUS} size={14} color={tone.white} />
        <Text numberOfLines={1} style={styles.text}>
          {strings('navigation.postProperty')}
        </Text>
      </Touch>
      <Touch
        testID="SAVEBTN"
        aria-label={[strings('savedItems.title'), saved || ''].join(' ').trim()}
        onPress={openSaved}
        style={styles.round}
      >
        <Glyph name={ICONOGRAPHY.HEART} size={20} color={tone.white} />
        {saved ? (
          <View style={styles.badge}>
            <Text style={styles.number}>{saved}</Text>
          </View>
        ) : null}
      </Touch>
      <Touch
        testID="MORESCREENBTN"
        aria-label={strings('navigation.more')}
        onPress={() => navigation.navigate(routes.MORE_PAGE_SCREEN)}
        style={styles.round}
      >
        <Glyph name={ICONOGRAPHY.MENU_MORE} size={20} color={tone.white} />
      </Touch>
    </View>
  );
}

const SIDE = 36;
const glass = faded(tone.white, 0.14);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 16 },
  logo: { marginEnd: 'auto' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 5,
    height: SIDE,
    paddingHorizontal: 10,
    borderRadius: SIDE / 2,
    backgroundColor: glass,
  },
  text: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeSmallRegular(),
    flexShrink: 1,
    color: tone.white,
  },
  round: {
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: glass,
  },
  badge: {
    position: 'absolute',
    top: -4,
    end: -4,
    minWidth: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 9,
    backgroundColor: tone.white,
  },
  number: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraSmall(), color: tone.accent },
});
