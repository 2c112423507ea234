import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { topInset } from '#/components/headers/HeaderRow';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { isMaterPlanTab } from '#/features/banners/state/propertyBanners';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { PMQuickFilter } from './quick/PMQuickFilter';

type Props = { isPlans: boolean };

/** The header of the projects tab: the toggle between projects and master plans, and the quick filters. */
export const PMHeader = ({ isPlans, hasPills = true }: Props & { hasPills?: boolean }) => (
  <View style={styles.header}>
    <PMTab isPlans={isPlans} />
    {hasPills ? <PMQuickFilter isPlans={isPlans} /> : null}
  </View>
);

const SEGMENTS = [
  { plans: false, title: 'navigation.projectTab', type: 'Project' },
  { plans: true, title: 'navigation.masterPlan', type: 'masterplan' },
] as const;

function PMTab({ isPlans }: Props) {
  const dispatch = useAppDispatch();
  return (
    <View role="tablist" style={styles.track}>
      {SEGMENTS.map(({ plans, title, type }) => (
        <Touch
          key={type}
          role="tab"
          aria-selected={plans === isPlans}
          onPress={() => {
            trackEventName(events.LISTING_TOGGLE_CLICKED, { toggle_type: type, screen_type: type });
            dispatch(isMaterPlanTab(plans));
          }}
          style={[styles.segment, plans === isPlans && styles.chosen]}
        >
          <Text numberOfLines={1} style={[styles.label, plans === isPlans && styles.chosenLabel]}>
            {strings(title)}
          </Text>
        </Touch>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    paddingTop: topInset(),
    borderBottomWidth: 1,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  track: {
    flexDirection: 'row',
    alignSelf: 'center',
    width: 268,
    height: 40,
    marginTop: 12,
    marginBottom: 11,
    padding: 2,
    borderRadius: 8,
    backgroundColor: tone.mist,
  },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  chosen: { backgroundColor: tone.white, boxShadow: `0 1px 4px ${faded(tone.ink, 0.16)}` },
  label: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), color: tone.ink },
  chosenLabel: { color: tone.accent },
});
