import { Press } from '#/components/buttons/Press';
import { TermsRow, useTerms } from '#/components/choices/TermsRow';
import { PageFoot } from '#/components/pages/Page';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';

/** The terms' checkbox and the create button, which only points at the checkbox until it is ticked. */
export function IntroeWalletFooter({ isBusy, onCreate }: { isBusy: boolean; onCreate: () => void }) {
  const navigation = useAppNavigation();
  const terms = useTerms();
  return (
    <PageFoot>
      <TermsRow
        {...terms.row}
        words={[
          `${strings('EWallet.termsAndConditions')} `,
          {
            text: strings('scheduleProperty.termsAndCondition'),
            onPress: () => navigation.navigate(routes.WALLET_TERMS_PAGE_ROUTE),
          },
        ]}
      />
      <Press
        look="filled"
        text={strings('EWallet.createEWallet')}
        disabled={isBusy}
        onPress={() => terms.guard(onCreate)}
      />
    </PageFoot>
  );
}
