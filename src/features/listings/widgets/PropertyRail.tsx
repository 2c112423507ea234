/*
 * Draws a horizontal row of listing cards, with an optional heading and optional chips above it.
 * The records go through HorizontalPriceLogic first, and the result is what the rail counts, keys
 * and draws. Each record is turned into a view by `read` just before its card is drawn, and a
 * marker string at the end of the items becomes the closing tile. The component holds no state of
 * its own: which chip is chosen, what loading looks like and what a press does all come from the
 * parent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Chips } from '#/components/choices/Chips';
import { Rail } from '#/components/lists/Rail';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { ListingView } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { HorizontalPriceLogic } from '#/domain/listing/rail';
import { testIds } from '#/services/names/testIds';
import { type CountKey, strings, type TextKey } from '#/services/texts';
import { viewOf } from '../place';
import { type CardLook, ListingCard } from './ListingCard';

/**
 * A missing `count` shows as "(0)" in the chip. Keys that need a count are excluded from
 * `propertyTitle`, because the rail looks the text up without passing one.
 */
type Purpose = { id: string; propertyTitle: Exclude<TextKey, CountKey>; count?: number };

type PropertyRailProps = {
  /**
   * Also serves as the label of the chips, so chips without a heading get no label.
   */
  heading?: string;
  /**
   * The index that a card receives counts in the result of HorizontalPriceLogic, not in this
   * array.
   */
  data: readonly ListingRecord[];
  /** Reads a record for its card, where it may be more than a home. */
  read?: (record: ListingRecord) => ListingView;
  /** Stands in for the cards until they come. */
  loading?: ReactNode;
  /** The page that the rail is on. */
  parentScreen: string;
  /** How its cards look. */
  look?: CardLook;
  /** Called when a card opens its listing. */
  onOpen?: () => void;
  /** Ends the rail with the "see all" tile. */
  onSeeAllPress?: (() => void) | null;
  /** Chips between the heading and the cards that switch between buying and renting. */
  toggle?: { options: readonly Purpose[]; chosen: string; onChoose: (id: string, index: number) => void };
};

/**
 * Travels among the records as the last item. Records are objects, so comparing an item with this
 * string is enough to tell the tile from a card, and it also narrows the type for `read`.
 */
const SEE_ALL = 'seeAll';

/** A horizontal rail of listing cards. */
export function PropertySimilarCard({
  heading,
  data,
  read = viewOf,
  loading,
  parentScreen,
  look = 'rail',
  onOpen,
  onSeeAllPress,
  toggle,
}: PropertyRailProps) {
  // The rail has no page before it to report, so the same page fills both fields of the place that
  // its cards hand on.
  const place = { screen: parentScreen, previous: parentScreen };
  // The "see all" tile depends on this list: three listings and a handler give four items with the
  // tile at index 3, while no listings give an empty rail without a lone tile. Card keys join the
  // id and the index, so a listing that occurs twice, say id 7 at 0 and 2, still has distinct
  // keys, "7-0" and "7-2".
  const listings = HorizontalPriceLogic(data);
  return (
    <View style={styles.block}>
      {heading ? (
        <Text role="heading" style={[styles.inset, styles.heading]}>
          {heading}
        </Text>
      ) : null}
      {toggle ? (
        <Chips
          label={heading}
          options={toggle.options.map(({ id, propertyTitle, count }) => ({
            id,
            text: `${strings(propertyTitle)} (${count ?? 0})`,
          }))}
          chosen={toggle.chosen}
          onChoose={({ id }, index) => toggle.onChoose(id, index)}
          style={styles.inset}
        />
      ) : null}
      <Rail<ListingRecord | typeof SEE_ALL>
        items={onSeeAllPress && listings.length ? [...listings, SEE_ALL] : listings}
        loading={loading}
        keyOf={(item, index) => (item === SEE_ALL ? item : `${item.id}-${index}`)}
        draw={(item, index) =>
          item === SEE_ALL ? (
            <SeeAllComponent onPressSeeAll={onSeeAllPress} />
          ) : (
            <ListingCard view={read(item)} look={look} place={place} index={index} onOpen={onOpen} />
          )
        }
      />
    </View>
  );
}

/**
 * The handler may be null because the rail passes its own on as it is, but the rail only adds the
 * tile when there is one.
 */
type SeeAllProps = { onPressSeeAll?: (() => void) | null; text?: string };

/** The tile at the end of a rail. */
const SeeAllComponent = ({ onPressSeeAll, text }: SeeAllProps) => (
  <View testID={testIds.seeAllContainer} style={styles.tile}>
    <Touch testID={testIds.seeAllButton} isLarge fade={0.8} onPress={onPressSeeAll} style={styles.button}>
      <View style={styles.circle}>
        <Picture source={ICONOGRAPHY.ARROW_BACK} mirror="ltr" size={20} tint={tone.accent} />
      </View>
      <Text testID={testIds.seeAllText} style={styles.label}>
        {text ?? strings('propertyList.seeAllProperties')}
      </Text>
    </Touch>
  </View>
);

/**
 * The tile is 132 wide and its label 90, so a long label breaks into centred lines under the
 * arrow. The circle's radius must stay half of its side, 24 of 48, to remain round.
 */
const styles = StyleSheet.create({
  block: { gap: 12 },
  inset: { paddingHorizontal: 16 },
  heading: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
  tile: { flexGrow: 1, width: 132, alignItems: 'center', justifyContent: 'center' },
  button: { alignItems: 'center', gap: 8 },
  circle: {
    width: 48,
    height: 48,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: tone.edge,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { ...fonts.fontFamilyMedium(), width: 90, textAlign: 'center', color: tone.accent },
});
