import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { ComponentDivider } from '#/components/words/Divider';
import { Text } from '#/components/words/Text';
import { getfilterData } from '#/domain/search/filters';
import { selectMatchMaker } from '#/features/banners/selectors';
import { selectSearch } from '#/features/search/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { makeCall, phoneOf } from '#/services/phone';
import { useApp } from '#/state/actions';

type ExpertProps = {
  contactDetails?: { phone?: string };
  /** Leads to the requirement form in place of a call. */
  isSvg?: boolean;
  /** `LRP` or `NRP` where the results are few or none. */
  isLrpNrp?: string;
  screenType?: string;
  source?: string;
  selectedCity?: string;
  previousScreen?: string;
  location?: unknown;
  mainType?: unknown;
  showNewBanner?: boolean;
  showPreviewScreen?: boolean;
  entryPoint?: string;
};

/** Offers the help of an expert, by phone or through a requirement. */
export function CallExpertItemView({
  contactDetails,
  isSvg = false,
  isLrpNrp = '',
  screenType,
  source = '',
  selectedCity = '',
  previousScreen = '',
  location,
  mainType,
  showNewBanner = true,
  showPreviewScreen = false,
  entryPoint = '',
}: ExpertProps) {
  const navigation = useAppNavigation();
  const filters = useApp(state => selectSearch(state).selectedFilterObj);
  const { matchmakerbanner, matchmakerNewBanner } =
    useApp(state => selectMatchMaker(state).bannerData?.body_content) ?? {};
  const banner = { ...matchmakerbanner, ...matchmakerNewBanner };
  const { title = '', label, imageUrl, ctaTitle, subDescription, subDescription1, subDescription2 } = banner;

  const phone = phoneOf(contactDetails?.phone);
  const press = () => {
    if (isSvg)
      navigation.navigate(routes.POST_SHARE_REQUIREMENT, {
        loggedInUser: false,
        entryPoint,
        source,
        previousScreen,
        location,
        mainType,
        showPreviewScreen,
        screenType: isLrpNrp || screenType,
        [params.PREVIOUS_SCREEN]: previousScreen,
      });
    else if (phone) makeCall(phone.dialled);
    trackEventName(events.CALL_TO_EXPERT);
    trackEventName(events.BANNER_CLICKED, {
      is_LRP_NRP: isLrpNrp || consts.NO,
      screen_type: screenType,
      banner_type: consts.SYR,
      source,
      Event_ID: banner.eventId,
      filter_applied: JSON.stringify(getfilterData(filters ?? {})),
    });
  };
  const lines = showNewBanner ? [subDescription1, subDescription2] : [subDescription];
  return (
    <View>
      {screenType === consts.PDP || isLrpNrp === consts.NRP ? <ComponentDivider /> : null}
      <Touch testID={testIds.BANNER_CLICK} fade={0.85} onPress={press} style={styles.card}>
        {showNewBanner || !label ? null : <Text style={styles.text}>{label}</Text>}
        <Text style={styles.title}>{`${title} ${selectedCity}`.trim()}</Text>
        {showNewBanner ? null : <Picture source={imageUrl} fit="contain" style={styles.picture} />}
        {lines[0] ? <Text style={styles.text}>{lines[0]}</Text> : null}
        {ctaTitle ? (
          <View style={styles.button}>
            <Text style={styles.buttonText}>{ctaTitle}</Text>
          </View>
        ) : null}
        {lines[1] ? <Text style={styles.text}>{lines[1]}</Text> : null}
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, margin: 16, padding: 20, borderRadius: 16, backgroundColor: tone.accentTint },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  text: { ...fontSize.fontSizeRegular(), color: tone.quiet },
  picture: { width: '100%', height: 140 },
  button: { alignItems: 'center', paddingVertical: 12, borderRadius: 12, backgroundColor: tone.accent },
  buttonText: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.white },
});
