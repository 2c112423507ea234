import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '#/components/notices/Badge';
import type { BlockProps } from '#/features/listings/openListing';
import { useMark } from '#/features/saved/useMark';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

const VERIFIED = 'verified';
const PACKAGES = {
  [consts.FEATURED_LISTING]: { look: 'gold', text: 'detailCarousal.featured' },
  [consts.PREMIUM_LISTING]: { look: 'goldStrong', text: 'detailCarousal.featuredPlus' },
} as const;

/** The package and seen labels, then the listing's own tags. A listing without tags has no row. */
export function PropertyTag({ listing: { view, record, kind, ready } }: BlockProps) {
  // Opening the page marks the listing as seen; the label tells whether it was seen before.
  const [wasSeen] = useState(useMark('seen', (kind === 'auction' && view.parent) || view.id));
  const tags = view.info.tags ?? [];
  if (!tags.length) return ready ? null : <View style={styles.row} />;

  const tier = PACKAGES[record.packageData?.subsPkg as keyof typeof PACKAGES];
  return (
    <View style={styles.row}>
      {kind === 'plot' ? (
        <Badge look="green" text="Available" />
      ) : (
        <>
          {tier ? <Badge look={tier.look} text={strings(tier.text)} /> : null}
          {wasSeen ? <Badge text={strings('detailCarousal.seen')} /> : null}
        </>
      )}
      {tags.map(({ type, name }) =>
        type === VERIFIED ? (
          <Badge key={type} look="green" tick text={strings('detailCarousal._verified')} />
        ) : (
          <Badge key={`${type} ${name}`} text={name} />
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, minHeight: 24 } });
