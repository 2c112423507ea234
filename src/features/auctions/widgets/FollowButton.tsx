/*
 * Draws a round bell that shows whether an auction is followed and switches that on a press.
 * State, request and messages come from `useFollow`; this component only maps them to icon,
 * colours and label.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import type { AuctionIds } from '#/domain/auction/records';
import { strings } from '#/services/texts';
import { type FollowOptions, useFollow } from '../useFollow';

type FollowButtonProps = FollowOptions & {
  ids: AuctionIds;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The bell in the corner of an auction's picture. */
export function FollowButton({ ids, disabled, style, ...options }: FollowButtonProps) {
  // The rest object holds only the props that were really passed. `useFollow` relies on that: it
  // tests whether `smallAuctionId` is present, so an explicit undefined differs from leaving it
  // out.
  const { isFollowed, busy, toggle } = useFollow(ids, options);
  // A running request blocks presses just as `disabled` does, but only `disabled` fades the bell.
  return (
    <Touch
      aria-label={strings(isFollowed ? 'bigGallery.unfollow' : 'bigGallery.follow')}
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={toggle}
      style={[styles.round, isFollowed && styles.followed, disabled && styles.disabled, style]}
    >
      <Glyph
        name={isFollowed ? ICONOGRAPHY.AUCTION_NOTIFICATION_FILLED : ICONOGRAPHY.AUCTION_NOTIFICATION}
        size={18}
        color={isFollowed ? tone.accent : tone.ink}
      />
    </Touch>
  );
}

const styles = StyleSheet.create({
  round: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.white,
  },
  followed: { backgroundColor: tone.accentTint },
  disabled: { opacity: 0.6 },
});
