/*
 * Draws the descriptive parts of a listing: a pressable block with tags, viewers, title,
 * advertiser and subtitle, and a separate block of facts. Each part of the first block is left out
 * when its value is missing. The number of viewers is not counted here: it is computed from the
 * listing's id within a range that the app state holds for its tier. Projects show their facts in
 * a grid with names, other listings in a plain FactRow.
 */
import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Divider } from '#/components/words/Divider';
import { Text } from '#/components/words/Text';
import { cardFacts } from '#/domain/listing/facts';
import { TAGS } from '#/domain/listing/listing';
import type { Fact, Id, ListingInfo } from '#/domain/listing/listingRecord';
import { selectViewerRange } from '#/features/banners/selectors';
import { flags } from '#/services/flags';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { FactRow } from './FactRow';
import { CustomTag } from './tags';

/** Picks a number that depends only on the listing, so it stays the same however often the card is drawn. */
const pick = (id: Id, { min, max }: { min: number; max: number }) => {
  // Folds the characters of the id into a number from 0 to 9972. For id 12 the codes are 49 and
  // 50: 7 * 31 + 49 = 266, then 266 * 31 + 50 = 8296. Because of `String`, the number 12 and the
  // text "12" give the same seed.
  const seed = [...String(id)].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 9973, 7);
  // Both ends of the range can come out, which is why 1 is added to the span. With a range of 10
  // to 20 the seed 8296 leaves 2 after division by 11, so the result is 12. It needs whole numbers
  // with `max` not below `min`; equal ends always give `min`.
  return min + (seed % (max - min + 1));
};

type PropertyViewerProps = { id: Id; isCompoundFeatureOrPremium?: string };

/** Shows a number of viewers, picked from the range that the back end gives for the listing's tier. */
function PropertyViewerSRP({ id, isCompoundFeatureOrPremium: tier }: PropertyViewerProps) {
  // The hook has to run before the early return, so that every draw calls the same hooks.
  const range = useApp(state => selectViewerRange(state, tier));
  if (!range) return null;
  // Stays the same between draws as long as the range does; a new range in the state can change
  // it.
  const count = pick(id, range);
  return (
    <View style={styles.viewers}>
      <Glyph name="eye" size={18} color={tone.green} />
      <Text numberOfLines={1} style={styles.viewing}>
        {count} {strings('propertyList.propertyViewing', { count })}
      </Text>
    </View>
  );
}

type PropertyInfoProps = {
  /**
   * Used only to pick the number of viewers; without it that line is left out even if the flag is
   * on.
   */
  id?: Id;
  title?: string;
  subTitle?: string;
  /**
   * Lets a caller hide the title while still passing it.
   */
  showTitle?: boolean;
  propBy?: string;
  onPress?: () => void;
  /**
   * Without unit types the whole row of tags is missing, the verified tag included. Their ids
   * serve as React keys, so they must differ within a listing.
   */
  unitTypes?: ListingInfo['unitTypes'];
  /**
   * When set, the title is held to one line; otherwise it may run over as many as it needs.
   */
  isWrap?: boolean;
  /**
   * Has two uses: it selects the range of viewers, and the verified tag appears only when it is
   * set together with `isVerified`.
   */
  isCompoundFeatureOrPremium?: string;
  isVerified?: boolean;
};

/** What a listing is called, who offers it and where it is. */
export const PropertyInfo = ({
  id,
  title,
  subTitle,
  showTitle = true,
  propBy,
  onPress,
  unitTypes = [],
  isWrap,
  isCompoundFeatureOrPremium: tier,
  isVerified,
}: PropertyInfoProps) => (
  <Touch onPress={onPress} fade={1} style={styles.info}>
    {unitTypes.length ? (
      <View style={styles.types}>
        {isVerified && tier ? (
          <CustomTag
            type={TAGS.VERIFIED}
            title={strings('premium.premiumVerifiedTag')}
            tagStyle={styles.type}
          />
        ) : null}
        {unitTypes.map(({ id: type, name }) => (
          <CustomTag key={type} title={name} tagStyle={styles.type} />
        ))}
      </View>
    ) : null}
    {flags.IS_SOCIAL_PROOFING_ENABLED && id ? (
      <PropertyViewerSRP id={id} isCompoundFeatureOrPremium={tier} />
    ) : null}
    {showTitle && title ? (
      <Text numberOfLines={isWrap ? 1 : undefined} style={styles.title}>
        {title}
      </Text>
    ) : null}
    {propBy ? (
      <Text numberOfLines={1} style={styles.quiet}>
        {strings('compound.by')} {propBy}
      </Text>
    ) : null}
    {subTitle ? (
      <Text numberOfLines={1} style={styles.quiet}>
        {subTitle}
      </Text>
    ) : null}
  </Touch>
);

type PropertyAmenityProps = {
  /**
   * Null and undefined both count as an empty list.
   */
  aminities?: readonly Fact[] | null;
  /** The listing is a project: shows four facts, with their names. */
  iCompound?: boolean;
  /**
   * Adds only a divider below the facts; the facts themselves stay the same.
   */
  isFavorite?: boolean;
};

/** The facts of a listing. */
export const PropertyAmenity = ({ aminities, iCompound, isFavorite }: PropertyAmenityProps) => {
  // The limit is applied before the layout is chosen, so both layouts draw the list just as it
  // comes back.
  const facts = cardFacts(aminities ?? [], 'whole', iCompound ? 4 : 3);
  return (
    <>
      {iCompound ? (
        <View style={styles.cells}>
          {facts.map(({ key, icon, name, text }) => (
            <View key={key} style={styles.cell}>
              <Glyph name={icon} size={18} color={tone.quiet} />
              <View style={styles.fact}>
                <Text numberOfLines={1} style={styles.value}>
                  {text}
                </Text>
                <Text numberOfLines={1} style={styles.quiet}>
                  {name}
                </Text>
              </View>
            </View>
          ))}
        </View>
      ) : (
        <FactRow facts={facts} />
      )}
      {isFavorite ? <Divider /> : null}
    </>
  );
};

/**
 * Each cell takes half the width, so four facts make two rows of two. The space between columns is
 * padding inside the cell, because a column gap would push the second cell onto the next row.
 */
const styles = StyleSheet.create({
  info: { gap: 6 },
  types: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  type: { borderWidth: 1, borderColor: tone.line },
  viewers: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 24 },
  viewing: { ...fontSize.fontSizeSmallRegular(), flexShrink: 1, color: tone.green },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  quiet: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  cells: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  cell: { flexDirection: 'row', alignItems: 'center', gap: 10, width: '50%', paddingEnd: 8 },
  fact: { flexShrink: 1 },
  value: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeRegular(), color: tone.ink },
});
