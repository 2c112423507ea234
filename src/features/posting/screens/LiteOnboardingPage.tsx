import { useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { stepForm } from '#/domain/posting/entry';
import { greeting } from '#/features/identity/widgets/ListerFrame';
import { selectProfile, useUser } from '#/features/session/selectors';
import { device } from '#/platform/device';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { goTo, useAppNavigation } from '#/services/navigation';
import { useScreenTrail } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { selectUsesBusinessApp } from '../selectors';
import { LightHeader } from '../widgets/entry/LightHeader';
import { PostPropertyCardLite } from '../widgets/entry/PostPropertyCardLite';

const SHORT_FORMS = [
  {
    kind: 'project',
    icon: ICONOGRAPHY.ANNEX,
    event: events.POST_PROJECT_CLICKED,
    route: routes.POST_PROJECT_LITE,
  },
  {
    kind: 'mukhatat',
    icon: ICONOGRAPHY.PLOTS,
    event: events.POST_MUHAKATAT_CLICKED,
    route: routes.POST_MUHAKATAT_LITE,
  },
  {
    kind: 'auction',
    icon: ICONOGRAPHY.AUCTION_OUTLINE,
    event: events.POST_AUCTION_CLICKED,
    route: routes.ADD_AN_AUCTION,
  },
] as const;

/** The choice of what to add: a property, a project, a master plan or an auction. */
export function LiteOnboardingPage() {
  const navigation = useAppNavigation();
  const route = useRoute();
  const user = useUser();
  const saved = useApp(state => selectProfile(state).accountInfo?.data?.user);
  const offersBusinessApp = useApp(selectUsesBusinessApp);
  const Ownership = user?.role ?? '';
  useScreenTrail(events.POST_LITE_SCREEN_REACHED, previous =>
    trackEventName(events.POST_LITE_SCREEN_REACHED, {
      Previous_screen: previous,
      Screen_name: events.POST_LITE_SCREEN_REACHED,
      Ownership,
    }),
  );

  const addProperty = () => {
    // Back from the form then leads to the page that offers what was begun there.
    const open = route.name === routes.LITE_ONBOARDING_PAGE_ROUTE ? navigation.replace : navigation.navigate;
    if (offersBusinessApp) open(routes.SOFT_PROMPT_VIEW, { isSubUser: false, myPropertyList: false });
    else goTo(open, stepForm());
  };

  return (
    <View style={styles.page}>
      <LightHeader />
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.grown}
      >
        <View style={styles.top}>
          <Text style={styles.line}>{greeting(user, saved)}</Text>
          <Text role="heading" style={styles.title}>
            {strings('postProperty.lite.advertiseProperty')}
          </Text>
          <Text style={styles.line}>{strings('postProperty.lite.rightSolution')}</Text>
        </View>
        <View style={[styles.grown, styles.panel]}>
          <Text style={styles.question}>{strings('postProperty.lite.following')}</Text>
          <PostPropertyCardLite
            label={strings('postProperty.lite.propertyHeading')}
            subLabel={strings('postProperty.lite.propertySubheading')}
            iconName={ICONOGRAPHY.CHALET}
            onPress={addProperty}
          />
          {SHORT_FORMS.map(({ kind, icon, event, route }) => (
            <PostPropertyCardLite
              key={kind}
              label={strings(`postProperty.lite.${kind}Heading`)}
              subLabel={strings(`postProperty.lite.${kind}Subheading`)}
              iconName={icon}
              onPress={() => {
                trackEventName(event, { Ownership });
                navigation.navigate(route);
              }}
            />
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.accent },
  grown: { flexGrow: 1 },
  top: { gap: 6, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 32 },
  line: { ...fontSize.fontSizeMedium(), color: tone.accentTint },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXXXLarge(), color: tone.white },
  panel: {
    paddingHorizontal: 16,
    paddingTop: 24,
    paddingBottom: device.insets.bottom + 24,
    borderTopStartRadius: 30,
    borderTopEndRadius: 30,
    backgroundColor: tone.white,
  },
  question: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
});
