import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { Contained } from '#/components/pages/Contained';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { ComponentDivider } from '#/components/words/Divider';
import { Text } from '#/components/words/Text';
import type { GroupAsset, GroupNumber } from '#/domain/auction/records';
import { AuctionCardSkeleton } from '#/features/auctions/widgets/listPlaceholders';
import { device } from '#/platform/device';
import { LongList } from '#/platform/LongList';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { selectGroup } from '../state/group';
import { AuctionPropertiesCardV2 } from './AuctionPropertiesCardV2';

type SectionProps = {
  auctionId?: GroupNumber;
  /** What stands above the assets and below them. */
  listHeaderComponent: ReactElement;
  listFooterComponent: ReactElement;
  onOpen: (asset: GroupAsset) => void;
  onHistory: (asset: GroupAsset) => void;
  /** Loads the next page of assets. */
  onMore: () => void;
  onRetry: () => void;
  onMove: (y: number) => void;
};

/** The assets of a group, in one list with the rest of its page. The next ones come when they are asked for. */
export function AllPropertySection(props: SectionProps) {
  const { auctionId, listHeaderComponent, listFooterComponent, onOpen, onHistory, onMore, onRetry, onMove } =
    props;
  const rows = useApp(state => selectGroup(state).groupPropertiesData);
  return (
    <LongList
      testID="groupPage"
      rows={rows}
      draw={(item, index) => (
        <View style={styles.row}>
          <Contained of={item}>
            <AuctionPropertiesCardV2
              item={item}
              index={index}
              auctionId={auctionId}
              onOpen={onOpen}
              onHistory={onHistory}
            />
          </Contained>
        </View>
      )}
      keyOf={({ auctionId }) => auctionId}
      rowHeight={480}
      head={
        <>
          {listHeaderComponent}
          <AssetsTitle />
        </>
      }
      face={<NoAssets onRetry={onRetry} />}
      foot={
        <>
          <ViewMore onMore={onMore} />
          {listFooterComponent}
        </>
      }
      onMove={onMove}
      contentStyle={styles.content}
    />
  );
}

function AssetsTitle() {
  const count = useApp(state => selectGroup(state).groupPropertiesCount);
  return (
    <>
      <ComponentDivider />
      <Text role="heading" style={styles.title}>
        {strings('zaruva.allAssets')}
        {count ? ` (${count})` : null}
      </Text>
    </>
  );
}

/** In place of the assets: they load, they failed to, or there are none. */
function NoAssets({ onRetry }: { onRetry: () => void }) {
  const hasFailed = useApp(state => selectGroup(state).groupPropertieslFail);
  const isBusy = useApp(state => selectGroup(state).isGroupFetching);
  if (isBusy) return <AuctionCardSkeleton noMargin />;
  return hasFailed ? (
    <OutcomePage
      frame="block"
      tone="problem"
      title={strings('app.somethingWentWrong')}
      buttons={[again(onRetry)]}
    />
  ) : (
    <OutcomePage
      frame="block"
      tone="empty"
      picture={files.followed}
      title={strings('groupAuction.empty')}
      lines={[strings('groupAuction.emptyHint')]}
    />
  );
}

function ViewMore({ onMore }: { onMore: () => void }) {
  const isMore = useApp(state => {
    const { groupPropertiesData: held, groupPropertiesCount } = selectGroup(state);
    return held.length > 0 && held.length < groupPropertiesCount;
  });
  const isBusy = useApp(state => selectGroup(state).isPaginating);
  const hasFailed = useApp(state => selectGroup(state).isPaginationError);
  if (!isMore) return null;
  return (
    <View style={styles.more}>
      {hasFailed ? <Text style={styles.problem}>{strings('app.somethingWentWrong')}</Text> : null}
      <Press
        look="outlined"
        text={strings('zaruva.viewMore')}
        busy={isBusy}
        resumes={hasFailed}
        onPress={onMore}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: device.insets.bottom + 16 },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeLarge(),
    paddingHorizontal: 16,
    paddingTop: 20,
    paddingBottom: 12,
  },
  row: { paddingBottom: 12 },
  more: { alignItems: 'center', gap: 8, paddingTop: 4, paddingBottom: 20 },
  problem: { color: tone.quiet, textAlign: 'center' },
  button: { minWidth: '50%' },
});
