import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { cardOffer, isSelfManaged } from '#/domain/listing/contact';
import { cardFacts } from '#/domain/listing/facts';
import { type ListingView, TAGS } from '#/domain/listing/listing';
import type { PriceLine } from '#/domain/listing/prices';
import { useWindowWidth } from '#/platform/windowSize';
import { consts } from '#/services/names/consts';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { CardNotice } from '../buttons';
import { CardPhotos } from '../CardPhotos';
import { ContactButtons } from '../ContactButtons';
import { CARD_FRAME } from '../cardFrame';
import { FactRow } from '../FactRow';
import { Heart } from '../Heart';
import { PriceLines } from '../PriceLines';
import { CustomTag } from '../tags';

const HEIGHT = 156;

/** Each look is also a row of the contact policies. */
const LOOKS = {
  map: { facts: 'compact', height: HEIGHT },
  mapFeatured: { facts: 'compact', height: HEIGHT },
  /** Also says who manages the listing, and since when it is listed. */
  mapManaged: { facts: 'whole', height: HEIGHT + 28 },
} as const;

type Props = {
  view: ListingView;
  look: keyof typeof LOOKS;
  /** Absent for a price on request. */
  price?: PriceLine;
  heart: Omit<ComponentProps<typeof Heart>, 'view'>;
  onPress: ComponentProps<typeof ContactButtons>['onPress'];
  onOpen: () => void;
  /** Over a map the card has a shadow and a close button. */
  onClose?: () => void;
};

/** A listing with its photo beside the text, for where height is scarce. */
export function LyingCard({ view, look, price, heart, onPress, onOpen, onClose }: Props) {
  const { info, record, labels, kind } = view;
  const { facts, height } = LOOKS[look];
  const { notice, buttons } = cardOffer(view, look);
  const photoWidth = Math.min(135, Math.round(useWindowWidth() * 0.31));
  const isFeatured = look === 'mapFeatured';
  const tags = labels.filter(({ type }) => type !== TAGS.DISTANCE).slice(0, 2);
  const age = isFeatured && kind === 'property' && record.ageOfListing;
  return (
    <View testID="lyingCard" style={[styles.frame, onClose && styles.raised]}>
      <View
        style={[styles.card, { height }, isFeatured && view.tier === consts.PREMIUM_TAG && styles.premium]}
      >
        <View>
          <CardPhotos view={view} width={photoWidth} height={height - 2} most={1} onPress={onOpen} />
          <View style={styles.tags}>
            {tags.map(tag => (
              <CustomTag key={tag.type} {...tag} tagStyle={styles.tag} />
            ))}
            {age ? <CustomTag title={age} tagStyle={styles.tag} /> : null}
          </View>
          <Heart view={view} isPlain {...heart} />
        </View>
        <View style={styles.body}>
          <Touch role="link" isLarge fade={0.7} onPress={onOpen} style={styles.words}>
            <Text numberOfLines={1} style={[styles.title, onClose && styles.besideClose]}>
              {info.title}
            </Text>
            <Text numberOfLines={1} style={styles.quiet}>
              {info.address}
            </Text>
            <View testID={testIds.mapboxCardAttributes}>
              <FactRow isTight facts={cardFacts(view.facts.slice(0, 3), facts)} />
            </View>
            {look === 'mapManaged' ? <ManagedLine view={view} /> : null}
          </Touch>
          <View style={styles.foot}>
            {notice ? <CardNotice text={notice} /> : null}
            {notice || buttons[0] === 'interest' ? null : (
              <PriceLines prices={price ? [price] : []} look="stacked" />
            )}
            {buttons.length ? <ContactButtons buttons={buttons} isBare onPress={onPress} /> : null}
          </View>
        </View>
      </View>
      {onClose ? <CardClose closeProperty={onClose} /> : null}
    </View>
  );
}

const ManagedLine = ({ view }: { view: ListingView }) => (
  <Text numberOfLines={1} style={styles.quiet}>
    {[isSelfManaged(view) && strings('propertyInfo.managedBySelvar'), view.record.ageOfListing]
      .filter(Boolean)
      .join(' · ')}
  </Text>
);

export const CardClose = ({ closeProperty }: { closeProperty: () => void }) => (
  <Touch
    testID={testIds.mapboxCardClose}
    aria-label={strings('app.close')}
    isLarge
    onPress={closeProperty}
    style={styles.close}
  >
    <View style={styles.closeDisc}>
      <Glyph name={ICONOGRAPHY.CLOSE} size={10} color={tone.white} />
    </View>
  </Touch>
);

export const RAISED_CARD = { borderRadius: 16, boxShadow: `0 6px 20px ${faded(tone.ink, 0.22)}` };

const styles = StyleSheet.create({
  frame: { alignSelf: 'stretch' },
  raised: RAISED_CARD,
  card: { ...CARD_FRAME, flexDirection: 'row' },
  premium: { borderColor: tone.goldLine, backgroundColor: tone.goldTint },
  tags: { position: 'absolute', bottom: 6, start: 6, end: 2, gap: 4, pointerEvents: 'none' },
  tag: { paddingHorizontal: 6 },
  body: { flex: 1, padding: 12 },
  words: { flex: 1, gap: 4 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeRegular(), color: tone.ink },
  besideClose: { marginEnd: 24 },
  quiet: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 4 },
  close: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  closeDisc: {
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.slate,
  },
});
