/*
 * Asks what the first search is for, then opens the page of places. The two choices are not kept
 * here but in the `results` search copy, which `Welcome` fills before it shows this page. A press
 * writes one field there through `apply`, and the new value comes back through the hook as the
 * chosen option. Continuing therefore passes no choices along: the route gets only its parent
 * screen.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { BackButtonComponent } from '#/components/headers/BackButtonComponent';
import { useBackKey } from '#/components/pages/back';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { propertyCategory, purchaseOption } from '#/domain/search/filterTables';
import { useSearchCopy } from '#/features/search/state/copies';
import { setPropertySearchCriteria } from '#/features/session/state/appConfig';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { strings, type TextKey } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { WelcomeFrame } from './WelcomeFrame';

/**
 * The id is a search filter's value, and the text is a key that is looked up at render.
 */
type Option = { id: string; text: TextKey; glyph: string };

/**
 * Ids are taken from the search's own table by position: 0 must be buying and 1 renting. If that
 * table changed its order, these words would stand for the wrong ids.
 */
const PURPOSES: readonly Option[] = [
  { id: purchaseOption[0].id, text: 'profileRevamp.buy', glyph: ICONOGRAPHY.BUY_OUTLINE },
  { id: purchaseOption[1].id, text: 'profileRevamp.rent', glyph: ICONOGRAPHY.RENT_HOUSE },
];
/**
 * Bound to positions in the same way: 0 for residential, 1 for commercial.
 */
const CATEGORIES: readonly Option[] = [
  { id: propertyCategory[0].id, text: 'filter.residential', glyph: ICONOGRAPHY.SEARCH_PROPERTIES },
  { id: propertyCategory[1].id, text: 'filter.commercial', glyph: ICONOGRAPHY.SEARCH_COMMERCIAL },
];

/** What kind of home the first search is for; the page of places follows. */
export function PropertySearchCriteriaScreen({ onBack }: { onBack: () => void }) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  // The same copy that `Welcome` applies its start values to, so an option in each group is chosen
  // from the outset.
  const { purpose, category, apply } = useSearchCopy('results');
  // `Welcome` shows this page by a flag and not by a route, so the back key has to be led to
  // `onBack`, as the button in the corner is.
  useBackKey(onBack);
  // The flag is dispatched before the navigation, so it is already in the store when the next page
  // opens.
  const onContinuePress = () => {
    // The page of places ends the first run once it shows homes.
    dispatch(setPropertySearchCriteria(true));
    navigation.navigate(routes.SEARCH_REVAMP_ROUTE, { parentScreen: consts.SRP_LIST_PAGE });
  };
  return (
    <WelcomeFrame
      testID={testIds.mainSearchScreenWrapper}
      start={<BackButtonComponent look="disc" onPress={onBack} />}
    >
      <OptionPair
        title={strings('profileRevamp.purchaseOptionHeading')}
        options={PURPOSES}
        chosen={purpose}
        onChoose={purpose => apply({ purpose })}
      />
      <OptionPair
        title={strings('profileRevamp.propertyCategoryHeading')}
        options={CATEGORIES}
        chosen={category}
        onChoose={category => apply({ category })}
      />
      <Press
        look="filled"
        testID={testIds.buttonID}
        text={strings('profileRevamp.continue')}
        onPress={onContinuePress}
        style={styles.button}
      />
    </WelcomeFrame>
  );
}

/**
 * The pair keeps no choice of its own: `chosen` comes in, and `onChoose` only tells which id was
 * pressed.
 */
type OptionPairProps = {
  title: string;
  options: readonly Option[];
  chosen: string;
  onChoose: (id: string) => void;
};

/**
 * The title is both the visible heading and the name of the radio group.
 */
const OptionPair = ({ title, options, chosen, onChoose }: OptionPairProps) => (
  <View style={styles.part}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <View role="radiogroup" aria-label={title} style={styles.pair}>
      {options.map(({ id, text, glyph }) => {
        // If `chosen` matches neither id, no option is checked.
        const isChosen = id === chosen;
        const ink = isChosen ? tone.accent : tone.ink;
        return (
          <Touch
            key={id}
            isLarge
            role="radio"
            aria-checked={isChosen}
            onPress={() => {
              // Pressing the chosen option again does nothing, so the search is not applied twice
              // and a choice cannot be taken back, only changed.
              if (!isChosen) onChoose(id);
            }}
            style={[styles.option, isChosen && styles.chosen]}
          >
            <Glyph name={glyph} size={26} color={isChosen ? tone.accent : tone.quiet} />
            <Text style={[styles.name, { color: ink }]}>{strings(text)}</Text>
          </Touch>
        );
      })}
    </View>
  </View>
);

/**
 * `chosen` changes colours alone. The border is 1 wide either way, so choosing does not shift the
 * layout, and `flex: 1` gives both options the same width.
 */
const styles = StyleSheet.create({
  part: { gap: 12, paddingBottom: 12 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  pair: { flexDirection: 'row', gap: 12 },
  option: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 92,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  chosen: { borderColor: tone.accent, backgroundColor: tone.accentTint },
  name: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium() },
  button: { marginTop: 4 },
});
