import { useState } from 'react';
import { Keyboard, useWindowDimensions } from 'react-native';
import { useStore } from 'react-redux';
import { Press } from '#/components/buttons/Press';
import { CheckBoxField } from '#/components/choices/CheckBoxField';
import { EmailField, MobileField, NameField } from '#/components/fields/contactFields';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { PageBody } from '#/components/pages/Page';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { leadReference } from '#/domain/listing/contactBar';
import { viewingValidationSchema } from '#/domain/people/rules';
import { selectEventData } from '#/features/listings/openListing';
import { markContacted } from '#/features/listings/useContact';
import { useCreation } from '#/features/unsettled/useCreation';
import { termsPage } from '#/services/legalPages';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';
import { addSubmitClickedEvent } from '../events';
import { leadPlatform, useContactForm } from '../leadForm';
import { propertySchedule, showRefusal } from '../state/viewing';
import { formStyles, type LeadFormProps, LeadSheet, type LeadSheetProps } from './LeadSheet';

const TEXTS = {
  viewing: {
    title: 'scheduleProperty.title',
    hint: 'scheduleProperty.subTitle',
    sent: 'scheduleProperty.sentTitle',
    sentText: 'scheduleProperty.sentText',
  },
  interest: {
    title: 'muhaktatDetails.showInterest',
    hint: 'muhaktatDetails.infoMsg',
    sent: 'muhaktatDetails.interestSent',
    sentText: 'muhaktatDetails.interestSentText',
  },
} as const;
type Purpose = keyof typeof TEXTS;

function ViewingForm({
  close,
  showLegalPage,
  eventData,
  purpose = 'viewing',
  ...source
}: LeadFormProps & { purpose?: Purpose }) {
  const { view, place } = source;
  const texts = TEXTS[purpose];
  const store = useStore() as AppStore;
  const [isSent, setSent] = useState(false);

  const { busy, send } = useCreation(propertySchedule.type, {
    ok({ status, message }) {
      if (status !== true) return showRefusal(message);
      setSent(true);
      markContacted(store, view);
    },
    failed: showRefusal,
  });
  const form = useContactForm(
    viewingValidationSchema,
    values => {
      Keyboard.dismiss();
      const param = {
        Name: values.userName,
        Email: values.email ?? '',
        Country_Code: consts.COUNTRY_CODE,
        Phone: values.phoneNumber,
        // A plan's card has no reference number.
        Property_Id: place.screen === consts.MUHAKATAT_LIST ? view.id : leadReference(view),
        propIdentityType: view.record.propIdentityTypeId,
        Communication: values.offerCheck === true,
        // In the phone's own language the date could be a Hijri one in Arabic digits.
        ...(purpose === 'viewing' && { Time_Stamp: new Date().toLocaleDateString('en-US') }),
        Source: leadPlatform(),
      };
      send({ data: { param } });
      addSubmitClickedEvent(source, param.Property_Id, eventData ?? selectEventData(store.getState()));
    },
    { start: { offerCheck: false }, busy },
  );

  if (isSent)
    return (
      <OutcomePage
        frame="sheet"
        tone="success"
        title={strings(texts.sent)}
        lines={[strings(texts.sentText)]}
        buttons={[{ text: strings('app.ok'), onPress: close }]}
      />
    );
  return (
    <PageBody style={formStyles.body}>
      <Text style={formStyles.hint}>{strings(texts.hint)}</Text>
      <NameField label={strings('propertyDetail.fullName')} {...form.field('userName')} />
      <EmailField label={strings('scheduleProperty.email')} {...form.field('email')} />
      <MobileField label={strings('propertyDetail.phoneNumber')} {...form.field('phoneNumber')} />
      <CheckBoxField
        title={strings('scheduleProperty.checkBoxText')}
        value={form.values.offerCheck}
        onValueChange={value => form.set('offerCheck', value)}
      />
      <Press look="filled" text={strings('scheduleProperty.submit')} busy={form.busy} onPress={form.send} />
      <Text style={formStyles.hint}>
        {strings('scheduleProperty.accept')}{' '}
        <TextLink onPress={() => showLegalPage(termsPage())}>
          {strings('scheduleProperty.termsOfUse')}
        </TextLink>
      </Text>
    </PageBody>
  );
}

const InterestForm = (props: LeadFormProps) => <ViewingForm {...props} purpose="interest" />;

function ScheduleSheet({ purpose, ...props }: LeadSheetProps & { purpose: Purpose }) {
  const { height } = useWindowDimensions();
  return (
    <LeadSheet
      {...props}
      form={purpose === 'interest' ? InterestForm : ViewingForm}
      title={strings(TEXTS[purpose].title)}
      height={height}
      testID={`${purpose}Form`}
    />
  );
}

/** The viewing request, a sheet as high as the screen. Opened through its ref. */
export const PropertySchedule = (props: LeadSheetProps) => <ScheduleSheet {...props} purpose="viewing" />;

/** The same form for showing interest in a plan, a plot or a unit that the marketplace manages. */
export const ShowInterest = (props: LeadSheetProps) => <ScheduleSheet {...props} purpose="interest" />;
