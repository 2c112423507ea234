import { Keyboard, StyleSheet, View } from 'react-native';
import { NewGreen, NewGreenAr } from '#/components/assets/drawings';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { BackButtonComponent } from '#/components/headers/BackButtonComponent';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { propertyCategory, purchaseOption } from '#/domain/search/filterTables';
import { selectSession } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { testIds } from '#/services/names/testIds';
import { isRTL, strings } from '#/services/texts';
import { useApp } from '#/state/actions';

/** What a search is for, besides its places. */
export type Kind = { purpose: string; category: string };
type ChoiceProps = { kind: Kind; onChange: (kind: Kind) => void };

type SearchHeaderProps = {
  onPress: () => void;
  kind: Kind;
  /** Left out where the places are for results that stand below, whose purpose and category stay. */
  onChange?: (kind: Kind) => void;
};

/** The head of the page where places are chosen. */
export const SearchHeader = ({ onPress, kind, onChange }: SearchHeaderProps) => (
  <View testID={testIds.rootView} style={styles.head}>
    <HeaderRow
      start={<BackButtonComponent testID={testIds.rootViewBackButton} onPress={onPress} />}
      title={onChange ? <Categories kind={kind} onChange={onChange} /> : <KindTitle {...kind} />}
    />
    {onChange ? <BuyRent kind={kind} onChange={onChange} /> : null}
  </View>
);

/** What the results look for: "Residential - Buy". */
function KindTitle({ category, purpose }: Kind) {
  const { title: kind } = propertyCategory.find(({ id }) => id === category) ?? propertyCategory[1];
  const { title: option } = purchaseOption.find(({ id }) => id === purpose) ?? purchaseOption[1];
  return (
    <Text role="heading" testID={testIds.rootViewPropertyTypeSelectedText} style={styles.kind}>
      {`${strings(kind)} - ${strings(option)}`}
    </Text>
  );
}

const CATEGORY_IDS = [
  { button: testIds.touchableResidential, text: testIds.touchableResidentialText },
  { button: testIds.touchableCommercial, text: testIds.touchableCommercialText },
];

function Categories({ kind, onChange }: ChoiceProps) {
  const { category, purpose } = kind;
  const login_status = useApp(state => selectSession(state).isLoginDone);
  const choose = (id: string) => {
    onChange({ ...kind, category: id });
    trackEventName(events.CHANGE_PROP_SUB_CATEGORY, {
      change_to: id,
      property_sub_category: id,
      screen_type: consts.SEARCH_SCREEN,
      login_status,
      service: purpose,
      placement: 'on_search',
    });
  };
  const New = isRTL() ? NewGreenAr : NewGreen;
  return (
    <View role="tablist" testID={testIds.rootViewCategory} style={styles.tabs}>
      {propertyCategory.map(({ id, title }, i) => {
        const isChosen = id === category;
        return (
          <Touch
            key={id}
            role="tab"
            aria-selected={isChosen}
            testID={CATEGORY_IDS[i]?.button}
            onPress={() => choose(id)}
            style={[styles.tab, isChosen && styles.chosen]}
          >
            <Text testID={CATEGORY_IDS[i]?.text} style={[styles.title, isChosen && styles.chosenTitle]}>
              {strings(title)}
            </Text>
          </Touch>
        );
      })}
      <New style={styles.badge} />
    </View>
  );
}

const OPTION_IDS = [testIds.searchHeaderBuyCta, testIds.searchHeaderRentCta];

/** Whether to buy or to rent. */
function BuyRent({ kind, onChange }: ChoiceProps) {
  const { category, purpose } = kind;
  const login_status = useApp(state => selectSession(state).isLoginDone);
  const previous_screen = useApp(state => state.postPropertyReducer.screenData.Current_Screen);
  const choose = (service: string) => {
    if (service === purpose) return;
    Keyboard.dismiss();
    onChange({ ...kind, purpose: service });
    trackEventName(events.CHANGE_SERVICE, {
      service,
      screen_type: consts.SEARCH_SCREEN,
      login_status,
      previous_screen,
      property_sub_category: category,
      placement: consts.ON_SEARCH,
    });
  };
  return (
    <View role="radiogroup" testID={testIds.rootViewSearchHeaderBuyRent} style={styles.options}>
      {purchaseOption.map(({ id, title }, i) => (
        <Press
          key={id}
          role="radio"
          aria-checked={id === purpose}
          testID={OPTION_IDS[i]}
          look={id === purpose ? 'soft' : 'plain'}
          text={strings(title)}
          onPress={() => choose(id)}
          style={styles.option}
          textStyle={styles.optionText}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { backgroundColor: tone.white },
  kind: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), flex: 1, color: tone.ink },
  tabs: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16 },
  tab: { justifyContent: 'center', minHeight: 44, borderBottomWidth: 2, borderColor: tone.clear },
  chosen: { borderColor: tone.accent },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), color: tone.quiet },
  chosenTitle: { color: tone.accent },
  badge: { alignSelf: 'center' },
  options: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  option: { minWidth: 64, minHeight: 36, borderRadius: 8 },
  optionText: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular() },
});
