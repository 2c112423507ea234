import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { topInset } from '#/components/headers/HeaderRow';
import { useCloseOnBack } from '#/components/pages/back';
import { Glyph } from '#/components/pictures/Glyph';
import { faded, tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings, type TextKey } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useWalletEvent } from '../../events';
import { walletResetFaQ } from '../../state/content';

const ENTRIES = {
  contact: { label: 'auctionMenu.contactUs', glyph: ICONOGRAPHY.CALL_OUTLINE },
  questions: { label: 'EWallet.Faq', glyph: ICONOGRAPHY.QUESTION },
  auctions: { label: 'zaruva.howAuctionworks', glyph: ICONOGRAPHY.AUCTION_OUTLINE },
  topUp: { label: 'EWallet.howToRechargeYourEwallet', glyph: ICONOGRAPHY.QUESTION },
} satisfies Record<string, { label: TextKey; glyph: string }>;
type Entry = keyof typeof ENTRIES;

/** The entries of each place that has the menu. */
const FORMS = {
  wallet: ['contact', 'questions', 'auctions', 'topUp'],
  auction: ['contact', 'auctions'],
  auctionSearchBar: ['contact', 'auctions', 'questions'],
} satisfies Record<string, Entry[]>;

/** The help menu below a header, shown for as long as it is mounted. */
export function MenuItems({ form, onClose }: { form: keyof typeof FORMS; onClose: () => void }) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const track = useWalletEvent();
  useCloseOnBack(onClose);

  const actions: Record<Entry, () => void> = {
    contact() {
      navigation.navigate(routes.ZARUVA_CONTACT_PAGE_ROUTE);
      trackEventName(events.AUCTION_MORE_MENU_CALL_CLICKED_EVENT, { screen_type: consts.ASRP_PAGE });
    },
    questions() {
      dispatch(walletResetFaQ());
      navigation.navigate(routes.AUCTION_FAQ_PAGE_ROUTE, { isAuctionSearchBar: form === 'auctionSearchBar' });
      if (form === 'wallet') track(events.FAQ_CLICKED);
    },
    auctions() {
      navigation.navigate(routes.AUCTION_OUR_PAGE_ROUTE, { fromAuctionWorks: true });
      trackEventName(events.HOW_AUCTION_WORKS_CLICK_EVENT, { screen_type: consts.ASRP_PAGE });
    },
    topUp: () => navigation.navigate(routes.AUCTION_OUR_PAGE_ROUTE, { fromHowToRechargeYourEwallet: true }),
  };
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      aria-label={strings('EWallet.help')}
      onRequestClose={onClose}
    >
      <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.shade} />
      <View role="menu" accessibilityViewIsModal onAccessibilityEscape={onClose} style={styles.card}>
        {FORMS[form].map((entry, index) => (
          <Touch
            key={entry}
            role="menuitem"
            isLarge
            style={[styles.entry, index > 0 && styles.ruled]}
            onPress={() => {
              onClose();
              actions[entry]();
            }}
          >
            <Glyph name={ENTRIES[entry].glyph} size={16} color={tone.quiet} />
            <Text style={styles.label}>{strings(ENTRIES[entry].label)}</Text>
          </Touch>
        ))}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  shade: { ...StyleSheet.absoluteFill, backgroundColor: faded(tone.ink, 0.2) },
  card: {
    alignSelf: 'flex-end',
    maxWidth: 288,
    marginTop: topInset() + 40,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    borderRadius: 10,
    backgroundColor: tone.white,
    boxShadow: `0 8px 24px ${faded(tone.ink, 0.16)}`,
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  ruled: { borderTopWidth: 1, borderColor: tone.line },
  label: { flexShrink: 1 },
});
