/*
 * Builds one of two headers on top of `HeaderRow`: a search bar when `circularsearch` is set,
 * otherwise a title with optional country and filter buttons at the end. Both share the `leave`
 * handler on their back button, which tracks the event before it navigates. The country and filter
 * buttons only call back to the page, which owns what is chosen and how many filters are set.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { SearchBox } from '#/components/fields/SearchBox';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { GradiantText } from '#/components/words/GradiantText';
import { Text } from '#/components/words/Text';
import { getIconUrl } from '#/domain/listing/media';
import { getLocationInfoObject } from '#/domain/places/places';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { BackButtonComponent } from './BackButtonComponent';
import { HeaderRow } from './HeaderRow';

type InternationalHeaderProps = {
  /**
   * Besides being the title, this is the text in the search bar, the accessible name of the
   * country button and the `city` of the analytics event, so changing it changes all of them.
   */
  headerText?: string;
  /**
   * Wins over `isHeaderTextInLeft` when both are set. With neither, the title is drawn as
   * `GradiantText`.
   */
  isHeaderTextInCenter?: boolean;
  isHeaderTextInLeft?: boolean;
  /**
   * Affects only a plain title, centred or at the start; the gradient title and the search bar do
   * not receive it.
   */
  headerTextStyle?: StyleProp<TextStyle>;
  /** Called instead of `goBack`. */
  onBackPress?: () => void;
  /** The flag of the country that is searched; a press chooses another one. */
  isCountrySelectionRequired?: boolean;
  /**
   * When empty or missing, no icon URL is built and the picture gets the empty value.
   */
  countryFlag?: string;
  countrySelectionFn?: () => void;
  isFilterSettingRequired?: boolean;
  /**
   * In the search bar the filter button appears only if this is given; in the title layout
   * `isFilterSettingRequired` decides, and a missing handler makes the press do nothing.
   */
  settingFn?: () => void;
  /** A search bar in place of the title. */
  circularsearch?: boolean;
  /**
   * Shown as a badge in the search layout only. Zero shows no badge.
   */
  noOfFilterSelected?: number;
};

/** The header of the pages abroad and of the account; going back sends an analytics event. */
export function InternationalHeader({
  headerText = '',
  isHeaderTextInCenter,
  isHeaderTextInLeft,
  headerTextStyle,
  onBackPress,
  isCountrySelectionRequired,
  countryFlag,
  countrySelectionFn,
  isFilterSettingRequired,
  settingFn,
  circularsearch,
  noOfFilterSelected = 0,
}: InternationalHeaderProps) {
  const navigation = useAppNavigation();
  // The event goes out first, so it is sent whether the page handles leaving itself or `goBack`
  // does.
  const leave = () => {
    trackEventName(events.SRP_HOME_BACK_EVENT, getLocationInfoObject(), {
      screen_name: consts.SRP_LIST_PAGE,
      city: headerText,
      property_category: consts.INTERNATIONAL,
      service: consts.INTERNATIONAL,
    });
    if (onBackPress) onBackPress();
    else navigation.goBack();
  };
  // Returns early, so the title, country and filter flags below have no effect on the search
  // layout. The search bar is an element and not a string, which makes `HeaderRow` let it fill the
  // room between the slots.
  if (circularsearch)
    return (
      <HeaderRow
        start={<BackButtonComponent onPress={leave} />}
        title={
          <SearchBox
            shape="pill"
            title={strings('search.chooseCountry')}
            text={headerText}
            onPress={() => countrySelectionFn?.()}
            end={
              settingFn ? (
                <>
                  <View style={styles.line} />
                  <Filter onPress={settingFn} count={noOfFilterSelected} />
                </>
              ) : null
            }
            style={styles.bar}
          />
        }
      />
    );
  // The filter button here gets no count, so it never carries a badge.
  const ends = (
    <>
      {isCountrySelectionRequired ? (
        <Touch aria-label={headerText} onPress={() => countrySelectionFn?.()} style={styles.country}>
          <Picture source={countryFlag && getIconUrl(countryFlag)} size={28} style={styles.flag} />
          <Glyph name={ICONOGRAPHY.CHEVRONDOWN} size={12} color={tone.quiet} />
        </Touch>
      ) : null}
      {isFilterSettingRequired ? <Filter onPress={settingFn} /> : null}
    </>
  );
  // A string title is placed by `isTitleAtStart`; the gradient title is an element, so `HeaderRow`
  // puts it straight into the row, where its own `flex: 1` fills the space.
  return (
    <HeaderRow
      start={<BackButtonComponent onPress={leave} />}
      title={
        isHeaderTextInCenter || isHeaderTextInLeft ? (
          headerText
        ) : (
          <GradiantText style={styles.gradient}>{headerText}</GradiantText>
        )
      }
      isTitleAtStart={!isHeaderTextInCenter}
      end={ends}
      titleStyle={headerTextStyle}
    />
  );
}

/**
 * The badge is positioned absolutely over the icon, so a count appearing or vanishing does not
 * shift the row.
 */
const Filter = ({ onPress, count = 0 }: { onPress?: () => void; count?: number }) => (
  <Touch aria-label={strings('action.filter')} onPress={() => onPress?.()} style={styles.filter}>
    <Picture source={ICONOGRAPHY.FILTER} size={18} tint={tone.ink} />
    {count > 0 ? (
      <View style={styles.badge}>
        <Text style={styles.count}>{count}</Text>
      </View>
    ) : null}
  </Touch>
);

const styles = StyleSheet.create({
  gradient: { flex: 1, ...fontSize.fontSizeMedium() },
  country: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  flag: { borderRadius: 14 },
  bar: { flex: 1 },
  line: { width: 1, height: 20, backgroundColor: tone.edge },
  filter: { paddingHorizontal: 14 },
  badge: {
    position: 'absolute',
    top: -8,
    end: 4,
    minWidth: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.accent,
  },
  count: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizelittleSmall(), color: tone.white },
});
