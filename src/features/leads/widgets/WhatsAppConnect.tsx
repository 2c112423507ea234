import { useStore } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { ConsentLine, MobileField, NameField } from '#/components/fields/contactFields';
import { SnackBar } from '#/components/notices/SnackBar';
import { PageBody } from '#/components/pages/Page';
import { Text } from '#/components/words/Text';
import { shareLink } from '#/domain/listing/listing';
import { namePhoneValidationSchema } from '#/domain/people/rules';
import { selectEventData } from '#/features/listings/openListing';
import { checkNumber, markContacted } from '#/features/listings/useContact';
import { isRTL } from '#/platform/direction';
import { consts } from '#/services/names/consts';
import { chatMessage, openWhastApp } from '#/services/phone';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { trackWhatsAppStep } from '../events';
import { leadPlatform, useContactForm } from '../leadForm';
import {
  actionSaveContactFilledData,
  actionWhatsAppConnect,
  refusalText,
  type TypedContact,
} from '../state/whatsAppLead';
import { formStyles, type LeadFormProps, LeadSheet, type LeadSheetProps } from './LeadSheet';

function WhatsAppForm({ close, showLegalPage, eventData, ...source }: LeadFormProps) {
  const { view } = source;
  const store = useStore() as AppStore;
  const track = (step: 'submit' | 'redirect') =>
    trackWhatsAppStep(step, source, eventData ?? selectEventData(store.getState()));

  const { busy, send } = useAnswer(actionWhatsAppConnect.type, {
    ok() {
      close();
      const { whatsApp, phoneNumberCountryCode } = view.contact;
      openWhastApp(
        whatsApp,
        chatMessage(shareLink(view)),
        isRTL() ? consts.AR : consts.EN,
        phoneNumberCountryCode,
      );
      markContacted(store, view);
      track('redirect');
    },
    failed: body => void SnackBar(refusalText(body), 4, '', true),
  });
  const submit = (values: TypedContact) => {
    if (!checkNumber(view, 'whatsApp')) return;
    store.dispatch(actionSaveContactFilledData(values));
    const bodyData = {
      entity_id: view.id,
      entity_type: view.lead,
      code: consts.COUNTRY_CODE,
      mobile: values.phoneNumber,
      name: values.userName,
      track_type: consts.TRACK_TYPE_WHATSAPP,
      lead_source: leadPlatform(),
    };
    send({ data: { bodyData } });
    track('submit');
  };
  const form = useContactForm(namePhoneValidationSchema, submit, { busy });

  return (
    <PageBody style={formStyles.body}>
      <Text style={formStyles.hint}>{strings('whastApp.connectHint')}</Text>
      <NameField {...form.field('userName')} />
      <MobileField {...form.field('phoneNumber')} onSubmitEditing={form.send} />
      <ConsentLine onOpen={showLegalPage} />
      <Press
        look="filled"
        icon={ICONOGRAPHY.WHATSAPP}
        text={strings('whastApp.startChat')}
        busy={form.busy}
        onPress={form.send}
      />
    </PageBody>
  );
}

/** Asks for a name and a number, records the lead, and then opens the chat. Opened through its ref. */
export const WhatsAppConnect = (props: LeadSheetProps) => (
  <LeadSheet
    {...props}
    form={WhatsAppForm}
    title={strings('whastApp.connectTitle')}
    testID="whatsAppConnect"
  />
);
