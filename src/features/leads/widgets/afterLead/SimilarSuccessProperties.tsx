import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { SideScroll } from '#/components/lists/SideScroll';
import { Live } from '#/components/notices/Live';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { closedText } from '#/domain/listing/contact';
import type { ListingView } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { viewOf } from '#/features/listings/place';
import { emit } from '#/services/bus';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { trackShowContact } from '../../events';
import { SimilarPropertySScard } from './SimilarPropertySScard';

declare module '#/services/bus' {
  interface BusEvents {
    /** The number of a similar listing's seller was revealed, which counts as a lead. */
    GENERATE_LEADS_RCB: Pick<ListingRecord, 'id' | 'propIdentityTypeId'>;
  }
}

const MOST_SELLERS = 3;

function countText(count: number) {
  if (!count) return strings('postProperty.requestCallBackSuccessScreen.NoSellerSelected');
  const text = strings('postProperty.requestCallBackSuccessScreen.sellersSelected').replace(
    'COUNT',
    String(count),
  );
  return count === 1 ? text.replace(/(seller|advertiser)s/, '$1') : text;
}

const recordLead = ({ record: { id, propIdentityTypeId } }: ListingView) =>
  emit('GENERATE_LEADS_RCB', { id, propIdentityTypeId });

type SimilarProps = { listings: readonly ListingRecord[]; contacted: ListingView; isRCB: boolean };

/** Sellers of similar listings, all ticked at first. Each becomes a lead once, when its number is revealed. */
export function SimilarSuccessProperties({ listings, contacted, isRCB }: SimilarProps) {
  // A seller without a number, or with nothing left to sell, would be a lead with nothing to show for it.
  const views = listings
    .map(viewOf)
    .filter(view => view.contact.phone && !closedText(view))
    .slice(0, MOST_SELLERS);
  const [chosen, setChosen] = useState(() => views.map(() => true));
  const [isSelecting, setSelecting] = useState(true);
  if (!views.length) return null;

  const selected = views.filter((_, at) => chosen[at]);
  const choose = (at: number, value: boolean) =>
    setChosen(held => held.map((was, i) => (i === at ? value : was)));
  const revealSelected = () => {
    setSelecting(false);
    selected.forEach(recordLead);
    trackShowContact(contacted, isRCB, 'bottom', selected.length);
  };

  return (
    <View testID={testIds.SimilarSuccessPropertiesContainer} style={styles.block}>
      <View style={styles.inset}>
        <Text role="heading" style={styles.title}>
          {strings('postProperty.requestCallBackSuccessScreen.alsoContacted')}
        </Text>
        <Text style={styles.quiet}>
          {strings('postProperty.requestCallBackSuccessScreen.connectSellers')}
        </Text>
      </View>
      <SideScroll>
        <View style={styles.cards}>
          {views.map((view, at) => (
            <SimilarPropertySScard
              key={view.id}
              view={view}
              isChosen={chosen[at] ?? false}
              isSelecting={isSelecting}
              isRCB={isRCB}
              onToggle={() => choose(at, !chosen[at])}
              onReveal={() => {
                choose(at, true);
                recordLead(view);
                trackShowContact(view, isRCB, 'PDP_card');
              }}
            />
          ))}
        </View>
      </SideScroll>
      {isSelecting ? (
        <View style={[styles.inset, styles.foot]}>
          <Live says={countText(selected.length)} style={styles.count}>
            <Text style={styles.quiet}>{countText(selected.length)}</Text>
          </Live>
          <Press
            look="filled"
            text={strings('postProperty.requestCallBackSuccessScreen.showContactsBig')}
            disabled={!selected.length}
            onPress={revealSelected}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12, marginTop: 4 },
  inset: { paddingHorizontal: 16 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  quiet: { ...fontSize.fontSizeRegular(), color: tone.quiet },
  cards: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  count: { flex: 1 },
});
