import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { cardOffer } from '#/domain/listing/contact';
import type { ListingView } from '#/domain/listing/listing';
import { testIds } from '#/services/names/testIds';
import type { CardOrigin } from '../place';
import { useContact } from '../useContact';
import { NonZoziTextButton } from '../widgets/buttons';
import { ContactButtons } from '../widgets/ContactButtons';
import { isShowPinkStripCTA } from './classicFacts';
import { PriceLayout } from './PriceLayout';

type PropertyCTAProps = {
  view: ListingView;
  place: CardOrigin;
  index?: number;
  /** The card is in a rail of nearby or similar listings. */
  isnearBy?: boolean;
  onPressSYR?: () => void;
};

/** The bottom of the classic card. Without a WhatsApp number it shows neither price nor contact buttons. */
export function PropertyCTA({ view, place, index, isnearBy, onPressSYR }: PropertyCTAProps) {
  const contact = useContact(view, place, index);
  const { buttons } = cardOffer(view, 'classic');
  return (
    <View testID={testIds.propertyCTAId} style={styles.bottom}>
      {view.contact.whatsApp ? (
        <View testID={testIds.pctaIdZoziLayoutIncPrice}>
          <View style={styles.price}>
            <PriceLayout view={view} isnearBy={isnearBy} />
          </View>
          {buttons.length ? (
            <View
              testID={testIds.propertyCTAIdZoziLayout}
              style={[styles.row, isShowPinkStripCTA(view) && styles.tinted]}
            >
              <ContactButtons buttons={buttons} onPress={contact} />
            </View>
          ) : null}
        </View>
      ) : (
        <View style={styles.row}>
          <NonZoziTextButton
            propertyFor={view.info.propertyFor}
            onPress={onPressSYR}
            containerStyle={styles.wide}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bottom: { marginTop: 'auto' },
  price: { paddingHorizontal: 14, paddingBottom: 12 },
  row: { flexDirection: 'row', paddingHorizontal: 14, paddingBottom: 12 },
  tinted: { paddingTop: 12, backgroundColor: tone.page },
  wide: { flex: 1 },
});
