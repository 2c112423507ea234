import { NewHeader } from '#/components/headers/NewHeader';
import { Menu } from '#/components/lists/Menu';
import { Loader } from '#/components/notices/Loader';
import { Page, PageBody } from '#/components/pages/Page';
import { selectAppConfig } from '#/features/session/selectors';
import { getAdvertisingTermsUrl, getPrivacyUrl, getTermsAndCondition } from '#/services/address';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings, type TextKey } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { selectWalletContent, supportLine, walletHelpSupport } from '../../state/content';
import { SupportPanel } from '../../widgets/help/SupportPanel';

/** The legal and help pages, and the support line. */
export function HelpSupportPage() {
  const { navigate } = useAppNavigation();
  const content = useApp(selectWalletContent);
  const whatsAppNumber = useApp(state => selectAppConfig(state).appConfig?.selvarWhatsApp);
  const { enquires, ...texts } = supportLine(content);
  useAsk(walletHelpSupport());

  const row = (id: TextKey, onPress: () => void) => ({ id, title: strings(id), onPress });
  const legal = (id: TextKey, url: string) =>
    row(id, () => navigate(routes.NEW_HEADER_WEBVIEW, { url, isBack: false, headerTitle: strings(id) }));
  const rows = [
    legal('whastApp.privacy', getPrivacyUrl()),
    legal('EWallet.termUse', getTermsAndCondition()),
    legal('EWallet.termAdvertising', getAdvertisingTermsUrl()),
    row('auctionMenu.auctionTermsAndConditions', () =>
      navigate(routes.AUCTION_TNC_PAGE_ROUTE, { isAuction: true }),
    ),
    row('zaruva.howAuctionWorksNoQuestion', () => {
      navigate(routes.AUCTION_OUR_PAGE_ROUTE, { fromAuctionWorks: true });
      trackEventName(events.HOW_AUCTION_WORKS_CLICK_EVENT, { screen_type: events.CONTACT_SUPPORT });
    }),
    row('AddMoney.rechargeYourEwallet', () =>
      navigate(routes.AUCTION_OUR_PAGE_ROUTE, { fromHowToRechargeYourEwallet: true }),
    ),
  ];

  return (
    <Page>
      <NewHeader handleBackNav title={strings('profileRevamp.helpAndSupport')} />
      <PageBody isLast>
        <Menu rows={rows} />
        {enquires ? <SupportPanel enquires={enquires} whatsAppNumber={whatsAppNumber} {...texts} /> : null}
      </PageBody>
      <Loader isLoading={content.isFetching && !content.walletHelpInfo} />
    </Page>
  );
}
