import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { files } from '#/components/assets/files';
import { NewHeader } from '#/components/headers/NewHeader';
import { ListPage } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, shimmer, times } from '#/components/skeletons/shapes';
import type { AuctionNumber } from '#/domain/auction/records';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { usePages } from '#/state/pages';
import { fetchAuctionRentalDetail, selectRentalContracts } from '../state/rentalContracts';
import { RentalContractCard } from '../widgets/rental/RentalContractCard';

const PAGE_SIZE = 20;

const ContractsSkeleton = placeholder(shimmer(times(6, bar('100%', 58, 12, 12))));

/** Says that the auction has no contracts. `isLost`: a reload in the browser has lost the auction's id. */
function NoContracts({ isLost }: { isLost?: boolean }) {
  const navigation = useAppNavigation();
  const openAll = () =>
    navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.AUCTION_LIST_PAGE_ROUTE });
  return (
    <OutcomePage
      frame="body"
      tone="empty"
      picture={files.entries}
      title={strings(isLost ? 'auctionBid.lost' : 'rentalContract.noContracts')}
      lines={[isLost && strings('auctionBid.lostHint')]}
      buttons={[
        isLost
          ? { text: strings('zaruva.backToAllAuctions'), onPress: openAll }
          : { text: strings('EWallet.backToAuction'), onPress: () => navigation.goBack() },
      ]}
    />
  );
}

function Contracts({ auctionId }: { auctionId: AuctionNumber }) {
  const dispatch = useAppDispatch();
  const held = useApp(selectRentalContracts);
  const [open, setOpen] = useState(-1);
  const list = {
    rows: held.auctionRentalData,
    busy: held.isFetchingRental,
    failed: held.auctionRentalFail,
    ended: held.isRentalFinished,
  };
  const pages = usePages({
    ...list,
    held: list.rows.length,
    size: PAGE_SIZE,
    query: auctionId,
    load: page =>
      dispatch(fetchAuctionRentalDetail({ paramsData: { auctionId, page, pageSize: PAGE_SIZE } })),
  });
  return (
    <ListPage
      pages={{ ...list, ...pages }}
      keyOf={(_, index) => index}
      rowHeight={58}
      draw={(contract, index) => (
        <RentalContractCard
          data={contract}
          index={index}
          isExpanded={index === open}
          onPress={() => setOpen(index === open ? -1 : index)}
        />
      )}
      loading={<ContractsSkeleton />}
      empty={<NoContracts />}
      contentStyle={styles.list}
    />
  );
}

/** All rental contracts of an auctioned home. */
export const RentalContractPage = ({ route }: ScreenProps<'RentalContractPage'>) => {
  const auctionId = route?.params?.auctionId;
  return (
    <Page>
      <NewHeader handleBackNav isTitleAtStart title={strings('rentalContract.rentalContracts')} />
      {auctionId ? <Contracts auctionId={auctionId} /> : <NoContracts isLost />}
    </Page>
  );
};

const styles = StyleSheet.create({ list: { paddingTop: 8, paddingHorizontal: 16 } });
