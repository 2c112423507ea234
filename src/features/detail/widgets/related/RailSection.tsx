import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DetailSection } from '#/components/pages/DetailSection';
import type { Listings } from '#/features/listings/state/similar';
import { PropertySimilarCard } from '#/features/listings/widgets/PropertyRail';
import { VirediroPropertyListSkeleton } from '#/features/listings/widgets/resultPlaceholders';
import { consts } from '#/services/names/consts';

type RailSectionProps = {
  title: string;
  action?: ReactNode;
  found?: Listings;
  isLoading: boolean;
  parentScreen: string;
  onOpen?: () => void;
  onSeeAll: () => void;
  testID: string;
};

const SHOWN = consts.MIN_PERSONALIZE_COUNT;

/** A detail page's section of other listings: their rail, its placeholder, or nothing. */
export function RailSection({
  found,
  isLoading,
  parentScreen,
  onOpen,
  onSeeAll,
  ...section
}: RailSectionProps) {
  if (!found?.properties?.length && (found || !isLoading)) return null;
  return (
    <DetailSection isFullWidth {...section}>
      {found?.properties ? (
        <PropertySimilarCard
          data={found.properties.slice(0, SHOWN)}
          parentScreen={parentScreen}
          onOpen={onOpen}
          onSeeAllPress={(found.count ?? 0) > SHOWN ? onSeeAll : null}
        />
      ) : (
        <View style={styles.placeholder}>
          <VirediroPropertyListSkeleton noOfCards={3} horizontalScroll />
        </View>
      )}
    </DetailSection>
  );
}

const styles = StyleSheet.create({ placeholder: { marginTop: -12, paddingStart: 16 } });
