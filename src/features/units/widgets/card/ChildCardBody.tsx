import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { PlotItem } from '#/domain/development/records';
import { cardFacts } from '#/domain/listing/facts';
import { FactRow } from '#/features/listings/widgets/FactRow';
import { PriceLines } from '#/features/listings/widgets/PriceLines';
import { strings } from '#/services/texts';
import { CHILD_KINDS, childKindOf } from '../../kinds';
import type { UnitActions } from '../../useUnitActions';
import { ChildTags } from './ChildTags';

type ChildCardBodyProps = {
  actions: UnitActions;
  style?: StyleProp<ViewStyle>;
  /** The buttons beside the price. */
  children?: ReactNode;
};

/** What every card of a unit or plot shows, in a list, in a strip or over the map. */
export function ChildCardBody({
  actions: { view, saved, toggle, open },
  style,
  children,
}: ChildCardBodyProps) {
  const item: PlotItem = view.record;
  const number = item.compoundDetails?.unitNo;
  const highlight = item.propertyInfo?.description;
  return (
    <View testID="childCard" style={[styles.card, style]}>
      <Touch role="link" isLarge fade={0.7} onPress={open} style={styles.words}>
        <View style={styles.head}>
          <ChildTags item={item} />
        </View>
        <View>
          <Text numberOfLines={2} style={styles.title}>
            {view.info.title}
          </Text>
          {number ? (
            <Text style={styles.number}>
              {`${strings(CHILD_KINDS[childKindOf(view.kind)].texts.number)} ${number}`}
            </Text>
          ) : null}
        </View>
        <FactRow facts={cardFacts(view.facts, 'labelled')} />
        {highlight ? (
          <View style={styles.highlight}>
            <Glyph name={ICONOGRAPHY.CHECK_CIRCLE} size={14} color={tone.green} />
            <Text numberOfLines={1} style={styles.green}>
              {highlight}
            </Text>
          </View>
        ) : null}
      </Touch>
      <Touch
        aria-label={strings(saved ? 'action.saved' : 'action.save')}
        aria-selected={saved}
        isLarge
        onPress={toggle}
        style={styles.heart}
      >
        <Glyph
          name={saved ? ICONOGRAPHY.HEART_FILL : ICONOGRAPHY.HEART}
          size={22}
          color={saved ? tone.red : tone.quiet}
        />
      </Touch>
      <View style={styles.foot}>
        <View style={styles.price}>
          <PriceLines prices={view.prices} look="small" />
        </View>
        <View style={styles.buttons}>{children}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 8,
    padding: 14,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  words: { flexGrow: 1, gap: 8 },
  head: { minHeight: 24, marginEnd: 36 },
  heart: {
    position: 'absolute',
    top: 4,
    end: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  number: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  highlight: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  green: { ...fontSize.fontSizeSmallRegular(), flexShrink: 1, color: tone.green },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  price: { flexGrow: 1, flexShrink: 1 },
  // Beside a long price on a narrow phone they take a line of their own.
  buttons: { flexDirection: 'row', gap: 8, marginStart: 'auto' },
});
