import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { useCloseOnBack } from '#/components/pages/back';
import { Glyph } from '#/components/pictures/Glyph';
import { faded, tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { updateAuctionCoachMarkStatus } from '#/features/auctions/state/entry';
import { isRTL } from '#/platform/direction';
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
  useCloseOnBack(dismiss);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      aria-label={strings('coachMark.followCoachMarkText')}
      onRequestClose={dismiss}
    >
      <View
        testID="auctionFolllowCoachMarkMainContainer"
        style={[styles.shade, { direction: isRTL() ? 'rtl' : 'ltr' }]}
      >
        <Pressable accessible={false} tabIndex={-1} onPress={dismiss} style={StyleSheet.absoluteFill} />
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
      </View>
    </Modal>
  );
}

const POINTER = 14;
const styles = StyleSheet.create({
  shade: { flex: 1, paddingTop: BELL.top, backgroundColor: faded(tone.ink, 0.6) },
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
