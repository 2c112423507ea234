import { getPrivacyUrl, getTermsAndCondition, getTermsAndConditionReserve } from './address';
import type { TextKey } from './texts';

export type LegalPage = { url: string; title: TextKey };

export const termsPage = (): LegalPage => ({
  url: getTermsAndCondition(),
  title: 'scheduleProperty.termsAndCondition',
});

export const reservationTermsPage = (): LegalPage => ({ ...termsPage(), url: getTermsAndConditionReserve() });

export const privacyPage = (): LegalPage => ({ url: getPrivacyUrl(), title: 'whastApp.privacy' });
