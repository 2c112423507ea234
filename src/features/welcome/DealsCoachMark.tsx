/*
 * Darkens the screen and points an arrow at a copy of the deals tab's icon near the bottom edge.
 * It reports its display when it mounts. Both the shade's `onClose` and the button run one
 * handler, which reports the closing and stores that the mark has been seen. Nothing here reads
 * that stored status, so whoever renders this decides whether it is due.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { DealsMoreArrow, DealsTabIcon, NewTagtabDeals, NewTagtabDealsAr } from '#/components/assets/drawings';
import { Press } from '#/components/buttons/Press';
import { Shade } from '#/components/sheets/Shade';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { updateDealsCoachMarkStatus } from '#/features/session/state/user';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';

/**
 * Picked once, at import: a change of direction counts only after the code is loaded again.
 */
const NewTag = isRTL() ? NewTagtabDealsAr : NewTagtabDeals;

/** Points at the way to the deals. Dismissed in any way, it never comes back. */
export function DealsCoachMark() {
  const dispatch = useAppDispatch();
  // Here `true` means seen, so it is the value that retires the mark.
  const handleBackPress = () => {
    trackEventName(events.COACH_MORE_MSG_CLOSED);
    dispatch(updateDealsCoachMarkStatus(true));
  };
  // The empty list gives one event for each mount; without it, each render would count as another
  // display.
  useEffect(() => {
    trackEventName(events.COACH_MORE_MSG_DISPLAYED);
  }, []);
  // Serves twice, as the shade's label and as the visible text.
  const title = strings('coachMark.dealsCoachmarkText');
  return (
    <Shade
      closesOnTap
      label={title}
      darkness={0.8}
      testID={testIds.dealsCoachMarkBg}
      onClose={handleBackPress}
      style={styles.shade}
    >
      <Text testID={testIds.dealsCoachMarkTitle} style={styles.title}>
        {title}
      </Text>
      <Press look="filled" text={strings('coachMark.gotIt')} onPress={handleBackPress} />
      <DealsMoreArrow />
      <View testID={testIds.dealsCoachMarkIcon} style={styles.deals}>
        <NewTag />
        <DealsTabIcon />
        <Text style={styles.name}>{strings('navigation.deals')}</Text>
      </View>
    </Shade>
  );
}

/**
 * `flex-end` with the bottom inset puts the disc 8 above that inset. Its radius of 46 is half of
 * 92, which makes it round; change them together.
 */
const styles = StyleSheet.create({
  shade: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 16,
    paddingHorizontal: 24,
    paddingBottom: device.insets.bottom + 8,
  },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeExtraLarge(),
    textAlign: 'center',
    color: tone.white,
  },
  deals: {
    width: 92,
    height: 92,
    borderRadius: 46,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    backgroundColor: tone.white,
  },
  name: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmall(), color: tone.accent },
});
