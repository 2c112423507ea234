import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { files } from '#/components/assets/files';
import { Press } from '#/components/buttons/Press';
import { MobileField, NameField } from '#/components/fields/contactFields';
import { useForm } from '#/components/fields/useForm';
import { NewHeader } from '#/components/headers/NewHeader';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { namePhoneValidationSchema } from '#/domain/people/rules';
import { useIsSignedIn } from '#/features/session/selectors';
import { LiteHeader } from '#/features/shortForms/widgets/LiteHeader';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { isOtherPhone } from '#/services/phone';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import type { FormSession } from '../formSession';
import { knownValues } from '../person';
import { useRequirementPost } from '../useRequirementPost';
import { Posting } from '../widgets/Posting';

/** Asks guests for a name and phone number to post their requirement. The number also signs them in. */
export function UserDetail({ route }: ScreenProps<'UserDetail'>) {
  const navigation = useAppNavigation();
  const isSignedIn = useIsSignedIn();
  const session = route?.params?.form;
  const openForm = () => navigation.replace(routes.POST_SHARE_REQUIREMENT, {});
  return (
    <Page>
      {session ? (
        <>
          <LiteHeader />
          <View style={styles.intro}>
            <Text role="heading" style={styles.title}>
              {strings('requirementForm.contactTitle')}
            </Text>
            {isSignedIn ? null : <Text style={styles.message}>{strings('requirementForm.contactText')}</Text>}
          </View>
          <ContactForm session={session} />
        </>
      ) : (
        <>
          <NewHeader handleBackNav />
          <OutcomePage
            frame="body"
            tone="empty"
            picture={files.brokers}
            title={strings('requirementForm.startWithForm')}
            buttons={[{ text: strings('lite.postRequirement.sharePropertyReq'), onPress: openForm }]}
          />
        </>
      )}
    </Page>
  );
}

function ContactForm({ session }: { session: FormSession }) {
  const isSignedIn = useIsSignedIn();
  const known = useApp(knownValues, shallowEqual);
  const post = useRequirementPost(session);
  const [{ values, origin }] = useState(session.read);
  const {
    field,
    values: typed,
    set,
    send,
  } = useForm<{ userName?: string; phoneNumber?: string }>(
    namePhoneValidationSchema,
    () => {
      trackEventName(
        isSignedIn ? events.SYR_FORM_SUBMIT_CLICK : events.SYR_CONTINUEOTP_CLICKED,
        post.clickProps(),
      );
      post.submit();
    },
    { start: { userName: values.fullName, phoneNumber: values.mobileNumber }, busy: post.busy },
  );
  // The app sends the account's name and number, so the fields show them, even after a sign-in on this page.
  const takeAccount = useEffectEvent(() => {
    const { fullName = '', mobileNumber } = known;
    if (fullName || isOtherPhone(typed.phoneNumber, mobileNumber)) set('userName', fullName);
    if (mobileNumber) set('phoneNumber', mobileNumber);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again when the account tells more
  useEffect(() => takeAccount(), [known]);
  /** The requirement form keeps the values too, so that they outlast this page and reach the draft. */
  const shared = (name: 'userName' | 'phoneNumber', key: 'fullName' | 'mobileNumber') => ({
    ...field(name),
    onChangeText(text: string) {
      field(name).onChangeText(text);
      session.setValues({ [key]: text });
    },
  });

  return (
    <>
      <PageBody style={styles.body}>
        <NameField {...shared('userName', 'fullName')} editable={!known.fullName} />
        <MobileField
          {...shared('phoneNumber', 'mobileNumber')}
          editable={!known.mobileNumber}
          onSubmitEditing={send}
        />
      </PageBody>
      <PageFoot>
        <Press
          look="filled"
          text={strings(isSignedIn ? 'postRequirement.submit' : 'requirementForm.sendCode')}
          onPress={send}
        />
      </PageFoot>
      <Posting post={post} source={origin.source} />
    </>
  );
}

const styles = StyleSheet.create({
  intro: { gap: 4, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 20, backgroundColor: tone.accent },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXLarge(), color: tone.white },
  message: { ...fontSize.fontSizeRegular(), color: tone.accentTint },
  body: { gap: 4, paddingTop: 24 },
});
