import { StyleSheet, View } from 'react-native';
import { cardWidth, insideOf } from '../preload';
import { useCard } from '../useCard';
import { CARD_FRAME } from '../widgets/cardFrame';
import { PropertyAmenity, PropertyInfo } from '../widgets/classicInfo';
import { PropertyCarousel, type PropertyCarouselProps } from './PropertyCarousel';
import { PropertyCTA } from './PropertyCTA';

type ClassicCardProps = Omit<PropertyCarouselProps, 'width' | 'onPress'> & {
  width?: number;
  /** The card is in a rail of nearby or similar listings. */
  isnearBy?: boolean;
};

/** A listing under the advertiser's own title. */
export function ClassicCard({ width = cardWidth(), isnearBy, ...carousel }: ClassicCardProps) {
  const { view, place, index } = carousel;
  const { open, showInterest } = useCard(view, place, index);
  return (
    <View style={[styles.card, { width }]}>
      <PropertyCarousel {...carousel} width={insideOf(width)} onPress={open} />
      <View style={styles.body}>
        <PropertyInfo
          id={view.id}
          title={view.info.title}
          subTitle={view.info.address}
          propBy={view.isWhole ? view.contact.name : undefined}
          unitTypes={view.info.unitTypes}
          isWrap={isnearBy}
          isCompoundFeatureOrPremium={view.tier}
          isVerified={view.record.isVerified}
          onPress={open}
        />
        <PropertyAmenity aminities={view.facts} iCompound={view.isWhole} />
      </View>
      <PropertyCTA view={view} place={place} index={index} isnearBy={isnearBy} onPressSYR={showInterest} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...CARD_FRAME, flexGrow: 1 },
  body: { paddingHorizontal: 14, paddingVertical: 12, gap: 10 },
});
