import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { AuctionSteps } from '#/features/auctionHelp/widgets/AuctionSteps';
import { strings } from '#/services/texts';

/** Explains auctions without leaving their list. */
export const AuctionBanner = ({ ref }: { ref?: Ref<SheetHandle> }) => (
  <Sheet ref={ref} title={strings('zaruva.howAuctionWorks')}>
    <AuctionSteps style={styles.steps} />
  </Sheet>
);

const styles = StyleSheet.create({ steps: { padding: 16, paddingBottom: 0 } });
