import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { DetailSection } from '#/components/pages/DetailSection';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { ProjectRecord } from '#/domain/development/records';
import { type BlockProps, selectEventData } from '#/features/listings/openListing';
import { trackEventName } from '#/services/analytics';
import { currencyArabicFormatter, priceConverter } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { params } from '#/services/names/params';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';
import { CHILD_KINDS, childKindOf } from '../../kinds';
import { useOpenAll } from '../../useOpenAll';

const PURPOSES = [
  [consts.PROPERTY_BUY, 'unitDetails.forSale'],
  [consts.PROPERTY_RENT, 'unitDetails.forRent'],
] as const;

/** How much of a project or plan is still for sale and for rent, and from which price; each row opens its list. */
export function UnitAvailable({ listing }: BlockProps) {
  const store = useStore() as AppStore;
  const openAll = useOpenAll(listing);
  const { texts, events, parentScreen } = CHILD_KINDS[childKindOf(listing.kind)];
  const { total = 0, available = 0, ...supply } = (listing.record as ProjectRecord).unitsAvailable ?? {};
  const rows = PURPOSES.filter(([purpose]) => Object.keys(supply[purpose] ?? {}).length);
  if (!rows.length) return null;

  const open = (purpose: string) => {
    const event = {
      [params.AVAILABLE_TYPE]: purpose,
      [params.SCREEN_TYPE]: parentScreen,
      [params.PREVIOUS_SCREEN]: parentScreen,
      [params.NO_OF_UNITS_AVAILABLE]: `${available} of ${total}`,
    };
    trackEventName(events.purposeRow, event, selectEventData(store.getState()));
    openAll(purpose);
  };
  const share = [available, total].map(currencyArabicFormatter).join(` ${strings('detailCarousal.of')} `);
  return (
    <DetailSection title={`${strings(texts.available)} (${share})`}>
      <View style={styles.frame}>
        {rows.map(([purpose, title], index) => {
          const { price, count = 0 } = supply[purpose] ?? {};
          const period = purpose === consts.PROPERTY_RENT ? ` / ${strings('unitDetails.yr')}` : '';
          const from = `${priceConverter(price)} ${strings('app.currency')}${period}`;
          return (
            <Touch
              key={purpose}
              isLarge
              onPress={() => open(purpose)}
              style={[styles.row, index > 0 && styles.ruled]}
            >
              <View style={styles.words}>
                <Text style={styles.strong}>{strings(title)}</Text>
                {Number(price) ? (
                  <Text style={styles.price}>{`${strings('unitDetails.startsFrom')} ${from}`}</Text>
                ) : null}
              </View>
              <Text style={styles.strong}>{currencyArabicFormatter(count)}</Text>
              <Picture source={ICONOGRAPHY.CHEVRONRIGHT} size={12} tint={tone.quiet} mirror="rtl" />
            </Touch>
          );
        })}
      </View>
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: 16, borderColor: tone.line },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  ruled: { borderTopWidth: 1, borderColor: tone.line },
  words: { flex: 1 },
  strong: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  price: { color: tone.quiet },
});
