import { StyleSheet, View } from 'react-native';
import { AuctionClosedSVG, LiveSVG, UpComingClock } from '#/components/assets/drawings';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

const LOOKS = [
  {
    status: consts.UPCOMING,
    icon: UpComingClock,
    title: 'auctionStatus.upcomingAuction',
    ground: tone.accent,
  },
  { status: consts.LIVE, icon: LiveSVG, title: 'auctionStatus.liveAuction', ground: tone.green },
  { status: consts.PAST, icon: AuctionClosedSVG, title: 'auctionStatus.closedAuction', ground: tone.quiet },
] as const;

/** The status chip of an auction; an unknown status shows nothing. */
export function AuctionStatusLabel({ status = consts.UPCOMING }: { status?: string | null }) {
  const look = LOOKS.find(row => row.status === status);
  if (!look) return null;
  return (
    <View style={[styles.chip, { backgroundColor: look.ground }]}>
      <Picture source={look.icon} size={16} />
      <Text style={styles.title}>{strings(look.title)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 7,
    borderRadius: 3,
  },
  title: {
    ...fonts.fontFamilyBold(),
    ...fontSize.fontSizeExtraSmall(),
    color: tone.white,
    textTransform: 'uppercase',
  },
});
