import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { isAuctionTypeZaruva } from '#/domain/auction/records';
import { device } from '#/platform/device';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { selectAuctionFilters } from '../../state/filters';
import { AutoSearch } from './AutoSearch';
import { useAuctionCities, useAuctionPlace } from './useAuctionCities';

/** The city whose auctions are listed; a press chooses another. */
export function AuctionLocSelectionWidget({ onMorePress }: { onMorePress: () => void }) {
  const [isOpen, setIsOpen] = useState(false);
  const ofCentre = useApp(state =>
    selectAuctionFilters(state).sellerTypeData.some(({ slug }) => isAuctionTypeZaruva(slug)),
  );
  useAuctionCities();
  return (
    <View style={styles.row}>
      <AuctionSearchBar onPress={() => setIsOpen(true)} />
      <Touch aria-label={strings('EWallet.help')} onPress={onMorePress} style={styles.more}>
        <Glyph name={ICONOGRAPHY.QUESTION} size={20} color={tone.quiet} />
      </Touch>
      {isOpen ? <AutoSearch hasCounts={!ofCentre} onClose={() => setIsOpen(false)} /> : null}
    </View>
  );
}

function AuctionSearchBar({ onPress }: { onPress: () => void }) {
  const place = useAuctionPlace();
  return (
    <Touch
      role="button"
      aria-label={`${strings('auctionList.searchCity')}: ${place}`}
      onPress={onPress}
      style={styles.box}
    >
      <Glyph name={ICONOGRAPHY.SEARCH_NEW} size={18} color={tone.quiet} />
      <Text numberOfLines={1} style={styles.place}>
        {place}
      </Text>
    </Touch>
  );
}

const SIDE = 42;

const styles = StyleSheet.create({
  row: {
    // The filters slide away behind it.
    zIndex: 1,
    flexDirection: 'row',
    gap: 8,
    paddingTop: device.insets.top + 12,
    paddingHorizontal: 16,
    paddingBottom: 7,
    backgroundColor: tone.white,
  },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: SIDE,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: tone.edge,
    backgroundColor: tone.white,
  },
  place: { ...fonts.fontFamilyMedium(), flex: 1, color: tone.ink },
  more: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: tone.edge,
    backgroundColor: tone.white,
  },
});
