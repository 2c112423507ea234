import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Glyph } from '#/components/pictures/Glyph';
import { Shade } from '#/components/sheets/Shade';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { updateAuctionCoachMarkStatus } from '#/features/auctions/state/entry';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { BELL } from '../blocks/AuctionMediaWidget';

/** Points at the button that follows an auction. Dismissed in any way, it never comes back. */
export function AuctionFollowCoachMark() {
  const dispatch = useAppDispatch();
  const dismiss = () => {
    trackEventName(events.GOT_IT_CLICK, { screen_type: consts.ADP_PAGE });
    dispatch(updateAuctionCoachMarkStatus(false));
  };
  return (
    <Shade
      closesOnTap
      label={strings('coachMark.followCoachMarkText')}
      darkness={0.6}
      testID="auctionFolllowCoachMarkMainContainer"
      onClose={dismiss}
      style={styles.shade}
    >
      <View testID="auctionFolllowCoachMarkHeart" style={styles.bell}>
        <Glyph name={ICONOGRAPHY.AUCTION_NOTIFICATION} size={16} color={tone.ink} />
      </View>
      <View style={styles.pointer} />
      <View style={styles.card}>
        <Text style={styles.text}>{strings('coachMark.followCoachMarkText')}</Text>
        <Press
          look="filled"
          testID="auctionFolllowBtn"
          text={strings('coachMark.followGotIt')}
          onPress={dismiss}
          style={styles.button}
        />
      </View>
    </Shade>
  );
}

const POINTER = 14;
const styles = StyleSheet.create({
  shade: { paddingTop: BELL.top },
  bell: {
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    width: BELL.size,
    height: BELL.size,
    marginEnd: BELL.end,
    borderRadius: BELL.size / 2,
    backgroundColor: tone.white,
  },
  pointer: {
    alignSelf: 'flex-end',
    width: POINTER,
    height: POINTER,
    marginTop: 10,
    marginEnd: BELL.end + (BELL.size - POINTER) / 2,
    marginBottom: -POINTER / 2,
    backgroundColor: tone.white,
    transform: [{ rotate: '45deg' }],
  },
  card: { gap: 12, marginHorizontal: 16, padding: 16, borderRadius: 16, backgroundColor: tone.white },
  text: { ...fontSize.fontSizeMedium(), lineHeight: 24, color: tone.slate },
  button: { alignSelf: 'flex-end' },
});
