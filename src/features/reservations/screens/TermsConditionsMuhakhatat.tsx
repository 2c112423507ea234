import { NewHeader } from '#/components/headers/NewHeader';
import { WebPage } from '#/components/pages/WebPage';
import { TERMS_CONDITIONS_MUHAKHATAT_PLOT } from '#/services/address';
import { strings } from '#/services/texts';

export function TermsConditionsMuhakhatat() {
  const title = strings('scheduleProperty.termsAndCondition');
  return (
    <WebPage
      isTitled
      source={{ uri: TERMS_CONDITIONS_MUHAKHATAT_PLOT() }}
      title={title}
      header={<NewHeader title={title} handleBackNav />}
    />
  );
}
