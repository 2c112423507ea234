import { ICONOGRAPHY } from '#/components/assets/iconography';
import { DetailMenu } from '#/features/listings/widgets/header/DetailMenu';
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
  auctions: ['contact', 'auctions', 'questions'],
} satisfies Record<string, Entry[]>;

type MenuItemsProps = {
  form: keyof typeof FORMS;
  onClose: () => void;
  /** Explains auctions on the spot; without it, a page does. */
  explain?: () => void;
};

/** The help menu below a header, shown for as long as it is mounted. */
export function MenuItems({ form, onClose, explain }: MenuItemsProps) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const track = useWalletEvent();

  const actions: Record<Entry, () => void> = {
    contact() {
      navigation.navigate(routes.ZARUVA_CONTACT_PAGE_ROUTE);
      trackEventName(events.AUCTION_MORE_MENU_CALL_CLICKED_EVENT, { screen_type: consts.ASRP_PAGE });
    },
    questions() {
      dispatch(walletResetFaQ());
      navigation.navigate(routes.AUCTION_FAQ_PAGE_ROUTE, { isAuctionSearchBar: form === 'auctions' });
      if (form === 'wallet') track(events.FAQ_CLICKED);
    },
    auctions() {
      if (explain) explain();
      else navigation.navigate(routes.AUCTION_OUR_PAGE_ROUTE, { fromAuctionWorks: true });
      trackEventName(events.HOW_AUCTION_WORKS_CLICK_EVENT, { screen_type: consts.ASRP_PAGE });
    },
    topUp: () => navigation.navigate(routes.AUCTION_OUR_PAGE_ROUTE, { fromHowToRechargeYourEwallet: true }),
  };
  return (
    <DetailMenu
      label={strings('EWallet.help')}
      entries={FORMS[form].map(entry => ({
        glyph: ENTRIES[entry].glyph,
        text: strings(ENTRIES[entry].label),
        onPress: actions[entry],
      }))}
      onClose={onClose}
    />
  );
}
