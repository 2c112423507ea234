/*
 * Draws the card on the home page that leads to the list of auctions. AuctionCardV2 picks the
 * words, the pictures and what a tap does; TouchPointCard only lays them out, with a strip of
 * pictures at the start and the title above a pill at the end. It holds no state and fetches
 * nothing.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { CARD_FRAME } from '#/features/listings/widgets/cardFrame';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { pictures } from '#/services/names/pictures';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { isRTL, strings } from '#/services/texts';

/**
 * Title and onPress are required; every other part may be missing and is then left out of the
 * card.
 */
type TouchPointCardProps = {
  title: string;
  /** Addresses of pictures: a small one on the strip that the other fills. */
  logo?: string;
  backgroundImage?: string;
  /**
   * Shown in the pill and joined to the title in the spoken label. Without it the pill is gone and
   * the label is the title alone, with no comma left over, as empty parts are filtered out first.
   */
  ctaText?: string;
  onPress: () => void;
};

/** Leads to another part of the app; a strip of pictures stands before its words. */
const TouchPointCard = ({ title, logo, backgroundImage, ctaText, onPress }: TouchPointCardProps) => (
  <Touch
    role="link"
    aria-label={[title, ctaText].filter(Boolean).join(', ')}
    isLarge
    fade={0.8}
    onPress={onPress}
    style={styles.card}
  >
    <View style={styles.strip}>
      {backgroundImage ? <Picture source={backgroundImage} fit="cover" style={styles.ground} /> : null}
      {logo ? <Picture source={logo} size={40} /> : null}
    </View>
    <View style={styles.words}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      {ctaText ? (
        <View style={styles.pill}>
          <Text numberOfLines={1} style={styles.action}>
            {ctaText}
          </Text>
          <Picture source={ICONOGRAPHY.ARROW_BACK} mirror="ltr" size={14} tint={tone.accent} />
        </View>
      ) : null}
    </View>
  </Touch>
);

/** The way from the home page to the auctions. */
export function AuctionCardV2() {
  const navigation = useAppNavigation();
  const open = () => {
    // The list of auctions is told that it was opened from here.
    navigation.navigate(routes.AUCTION_LIST_PAGE_ROUTE, { fromHome: true });
    trackEventName(events.DISCOVERY_CARD_CLICK_EVENT, { discoverycard_type: 'Auction' });
  };
  // The ground picture comes in two versions, chosen by the direction of the script at each
  // render; the logo is the same for both.
  return (
    <TouchPointCard
      title={strings('detailCarousal.auctionHeading')}
      logo={pictures.Auctionlogo}
      backgroundImage={isRTL() ? pictures.AuctionbackgroundImgAr : pictures.AuctionbackgroundImgEn}
      ctaText={strings('detailCarousal.auctionCta')}
      onPress={open}
    />
  );
}

/**
 * CARD_FRAME is spread first, so the card's own values win over it. The height is a minimum, and
 * longer words can make the card grow. The ground fills the strip without taking part in its
 * layout, which keeps the logo centred on top of it; without a ground picture the tint of the
 * strip shows. The action may shrink, so that a long text is cut to its one line and leaves room
 * for the arrow.
 */
const styles = StyleSheet.create({
  card: { ...CARD_FRAME, flexDirection: 'row', minHeight: 132, marginHorizontal: 16 },
  strip: { width: 110, alignItems: 'center', justifyContent: 'center', backgroundColor: tone.accentTint },
  ground: StyleSheet.absoluteFill,
  words: { flex: 1, justifyContent: 'space-between', gap: 12, padding: 16 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 6,
    minHeight: 32,
    paddingHorizontal: 14,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: tone.accent,
  },
  action: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeSmallRegular(),
    flexShrink: 1,
    color: tone.accent,
  },
});
