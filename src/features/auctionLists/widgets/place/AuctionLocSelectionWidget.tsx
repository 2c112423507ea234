import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { SearchBox, SearchBoxButton } from '#/components/fields/SearchBox';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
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
  const { sellerTypeData, auctionStatusData } = useApp(selectAuctionFilters);
  const ofCentre = sellerTypeData.some(({ slug }) => isAuctionTypeZaruva(slug));
  const place = useAuctionPlace();
  useAuctionCities();
  return (
    <View style={styles.row}>
      <SearchBox
        shape="pill"
        title={strings('auctionList.searchCity')}
        text={place}
        onPress={() => setIsOpen(true)}
      />
      <SearchBoxButton shape="pill" aria-label={strings('EWallet.help')} onPress={onMorePress}>
        <Glyph name={ICONOGRAPHY.QUESTION} size={20} color={tone.quiet} />
      </SearchBoxButton>
      {isOpen ? (
        <AutoSearch hasCounts={!ofCentre && !auctionStatusData.length} onClose={() => setIsOpen(false)} />
      ) : null}
    </View>
  );
}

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
});
