import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { VIDEOS } from '#/components/assets/motion';
import { Press } from '#/components/buttons/Press';
import { MobileField } from '#/components/fields/contactFields';
import { useForm } from '#/components/fields/useForm';
import { Page, PageBody } from '#/components/pages/Page';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { loginValidationSchema } from '#/domain/people/rules';
import { selectSession } from '#/features/session/selectors';
import { openAddress } from '#/platform/phone';
import { getMasterPlanComingSoonUrl } from '#/services/address';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

/**
 * Stands in for the plan list before plans are launched. Its button opens their web page; with `isComingSoon` it opens
 * the requirement form instead. No request takes a guest's number, so a guest's press only validates it.
 */
export function MasterPlanComingSoon({ isComingSoon = false }: { isComingSoon?: boolean }) {
  const navigation = useAppNavigation();
  const isSignedIn = useApp(state => selectSession(state).isLoginDone === true);
  const form = useForm(loginValidationSchema, () => {});
  const join = () => {
    if (!isComingSoon) openAddress(getMasterPlanComingSoonUrl());
    else if (!isSignedIn) form.send();
    else
      navigation.navigate(routes.POST_SHARE_REQUIREMENT, {
        loggedInUser: true,
        fromMasterPlan: true,
        isShareRequirement: false,
      });
  };
  return (
    <Page>
      <PageBody style={styles.body}>
        <Picture source={VIDEOS.Masterplan} fit="contain" style={styles.picture} />
        <View>
          <Text role="heading" style={styles.title}>
            {strings('navigation._muhakatat')}
          </Text>
          <Text style={styles.soon}>{strings('onBoarding.comingSoon')}</Text>
        </View>
        <Text style={styles.text}>{strings('masterplanComingSoon.subHeadingText')}</Text>
        {isComingSoon && !isSignedIn ? (
          <MobileField contextMenuHidden {...form.field('phoneNumber')} />
        ) : null}
        <Press look="filled" text={strings('masterplanComingSoon.joinUs')} onPress={join} />
        <View style={styles.trend}>
          <Picture source={ICONOGRAPHY.TREND} size={20} tint={tone.green} mirror="rtl" />
          <Text style={styles.note}>{strings('masterplanComingSoon.peopleInterested')}</Text>
        </View>
      </PageBody>
    </Page>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 1, justifyContent: 'center', gap: 16, paddingHorizontal: '10%' },
  picture: { alignSelf: 'center', width: 256, height: 220 },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeExtraXLarge(),
    textAlign: 'center',
    color: tone.ink,
  },
  soon: { ...fontSize.fontSizeLarge(), textAlign: 'center', textTransform: 'lowercase', color: tone.accent },
  text: { ...fontSize.fontSizeMedium(), textAlign: 'center', color: tone.quiet },
  trend: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  note: { ...fontSize.fontSizeRegular(), flexShrink: 1, color: tone.quiet },
});
