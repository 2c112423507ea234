/*
 * Shows the first-run page with its language button and four cards, and carries out the card that
 * is pressed. The look and the event of each card are fixed data in `CARDS`; what it does is in
 * `ways`, and the id joins the two. A press goes through `choose`, which sends the event, raises
 * the stored count of choices and then runs the way. `beginFirstRun` reads that count at the next
 * start, and a count above zero ends a first run that was left open.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { selectSession } from '#/features/session/selectors';
import { onBoardingScreenRender, setOpenOnBoardingTab } from '#/features/session/state/user';
import { isRTL } from '#/platform/direction';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { changeAppLang, strings, type TextKey } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { WelcomeFrame } from './WelcomeFrame';

/**
 * The ids also key `ways`, so a card with a new id does not compile until it has something to do.
 */
type Card = {
  id: 'search' | 'auctions' | 'matching' | 'listing';
  title: TextKey;
  text: TextKey;
  glyph: string;
  ink: string;
  ground: string;
  event: string;
};

/**
 * Drawn in this order. Titles and texts are keys that are looked up at render, so the table itself
 * holds no language.
 */
const CARDS: readonly Card[] = [
  {
    id: 'search',
    title: 'profileRevamp.searchPropertiesTitle',
    text: 'profileRevamp.searchPropertiesSubTitle',
    glyph: ICONOGRAPHY.SEARCH_PROPERTIES,
    ink: tone.accent,
    ground: tone.accentTint,
    event: events.OB_SERARCH_PROPERTIES,
  },
  {
    id: 'auctions',
    title: 'profileRevamp.auctionTitle',
    text: 'profileRevamp.auctionSubTitle',
    glyph: ICONOGRAPHY.AUCTION_OUTLINE,
    ink: tone.green,
    ground: tone.greenTint,
    event: events.OB_AUCTIONS,
  },
  {
    id: 'matching',
    title: 'profileRevamp.matchmakerTitle',
    text: 'profileRevamp.matchmakerSubTitle',
    glyph: ICONOGRAPHY.DOC,
    ink: tone.gold,
    ground: tone.goldTint,
    event: events.OB_SYR,
  },
  {
    id: 'listing',
    title: 'profileRevamp.postPropertyTitle',
    text: 'profileRevamp.postPropertySubTitle',
    glyph: ICONOGRAPHY.POSTPROPERTY,
    ink: tone.red,
    ground: tone.redTint,
    event: events.OB_POST_PROPERTY,
  },
];

/** The first thing a new person sees: the other language, and four ways to begin. */
export function OnBoardingPage({ onSearch }: { onSearch: () => void }) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const choices = useApp(state => selectSession(state).isOpenOnBoardingTab);
  // Stores `false` and not `undefined`, which `beginFirstRun` would take for a new person.
  const end = () => dispatch(onBoardingScreenRender(false));

  // The ways differ in who ends the first run. `auctions` and `matching` end it here, while
  // `search` only swaps the page inside the welcome and leaves it on.
  const ways: Record<Card['id'], () => void> = {
    search: onSearch,
    auctions() {
      end();
      navigation.navigate(routes.AUCTION_LIST_PAGE_ROUTE);
    },
    // The reverse order of `auctions`: the page is opened while the first run is still on.
    matching() {
      navigation.navigate(routes.MM_ONBOARDING_SCREEN);
      end();
    },
    // That page ends the first run, for whoever signs in there and for whoever turns back.
    listing: () =>
      navigation.navigate(routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE, { isOnBoardingScreen: true }),
  };
  // The count is stored before the way runs, since a way may end the first run and leave this
  // page. From 0 it becomes 1; if the app closes in the middle of that way, the next start finds
  // `true` with 1 and ends the first run.
  const choose = ({ id, event }: Card) => {
    trackEventName(event);
    dispatch(setOpenOnBoardingTab(choices + 1));
    ways[id]();
  };
  // With the count back at 0, a start finds `true` with 0 and keeps the first run on. A count left
  // over from an earlier choice, say 1, would end it instead, so the reset comes before the
  // language changes.
  const switchLanguage = () => {
    // The welcome shows again in the other language.
    dispatch(setOpenOnBoardingTab(0));
    changeAppLang();
  };

  return (
    <WelcomeFrame
      testID={testIds.onboardingScreenMainView}
      end={
        <Press
          testID={testIds.langChangeCta}
          icon={ICONOGRAPHY.GLOBE}
          iconSize={16}
          look="plain"
          text={strings('profileRevamp.onBoardingLang')}
          textStyle={styles.languageName}
          onPress={switchLanguage}
          style={styles.language}
        />
      }
    >
      <View style={styles.head}>
        <Text role="heading" testID={testIds.onBoardingScreenTextHeading} style={styles.title}>
          {strings('profileRevamp.onBoardingTitle')}
        </Text>
        <Text testID={testIds.onBoardingScreenTextSubHeading} style={styles.text}>
          {strings('profileRevamp.onBoardingSubTitle')}
        </Text>
      </View>
      {CARDS.map(card => (
        <Press key={card.id} look="plain" onPress={() => choose(card)} style={styles.card}>
          <View style={[styles.glyph, { backgroundColor: card.ground }]}>
            <Glyph name={card.glyph} size={22} color={card.ink} />
          </View>
          <View style={styles.words}>
            <Text style={styles.name}>{strings(card.title)}</Text>
            <Text style={styles.about}>{strings(card.text)}</Text>
          </View>
        </Press>
      ))}
    </WelcomeFrame>
  );
}

/**
 * The direction is read once, at import. The ground of a glyph is missing here because it differs
 * from card to card and is added inline.
 */
const styles = StyleSheet.create({
  language: { minHeight: 36, paddingHorizontal: 12, gap: 6, borderWidth: 0, borderRadius: 18 },
  // The name of the other language, in its own script.
  languageName: {
    fontFamily: isRTL() ? 'Jost-Medium' : 'NotoKufiArabic-Medium',
    ...fontSize.fontSizeRegular(),
  },
  head: { gap: 2, paddingBottom: 4 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXLarge(), color: tone.ink },
  text: { ...fontSize.fontSizeRegular(), color: tone.quiet },
  card: { justifyContent: 'flex-start', gap: 12, padding: 12, borderRadius: 16 },
  glyph: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1 },
  name: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  about: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
});
