import { files } from '#/components/assets/files';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';

/** In place of a page that was opened without its requirement, as after a reload in the browser. */
export function NoRequirement() {
  const navigation = useAppNavigation();
  return (
    <OutcomePage
      tone="empty"
      picture={files.brokers}
      title={strings('MyRequirementDetails.missing')}
      buttons={[
        {
          text: strings('lite.postRequirement.goToReqPage'),
          onPress: () => navigation.replace(routes.MY_REQUIREMENTS_PAGE_ROUTE),
        },
      ]}
      onClose={() => navigation.goBack()}
    />
  );
}
