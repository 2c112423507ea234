import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { ListPage } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { planPlaceLabel } from '#/domain/search/plans';
import { SingleFeildSkeleton } from '#/features/listings/widgets/placeholders';
import { VirediroPropertyListSkeleton } from '#/features/listings/widgets/resultPlaceholders';
import { selectPlanSearch } from '#/features/search/selectors';
import { isMasterplanFilterChanged, muhakatatResetInitialState } from '#/features/search/state/plans';
import type { LongListHandle } from '#/platform/listTypes';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { usePlanList } from '../../usePlanList';
import { MasterPlanListCard } from './MasterPlanListCard';

type MuhakatatListProps = { setHideSearchBar: (isHidden: boolean) => void };

/** The scroll distance that hides or shows the location bar. It exceeds the bar's height, which moves the list too. */
const TRAVEL = 96;

/** The plans that match the search, under their place and count. */
export function MuhakatatList({ setHideSearchBar }: MuhakatatListProps) {
  const dispatch = useAppDispatch();
  const { count, ...pages } = usePlanList();
  const place = useApp(state => planPlaceLabel(selectPlanSearch(state).locationInfo));
  const list = useRef<LongListHandle>(null);
  const turnedAt = useRef(0);
  const onMove = (y: number) => {
    if (y > 0 && Math.abs(y - turnedAt.current) < TRAVEL) return;
    setHideSearchBar(y > turnedAt.current);
    turnedAt.current = Math.max(y, 0);
  };

  const showAll = () => {
    dispatch(muhakatatResetInitialState());
    dispatch(isMasterplanFilterChanged(true));
  };

  const hasPlans = Boolean(pages.rows?.length);
  const rewind = useEffectEvent(() => {
    list.current?.toStart();
    onMove(0);
  });
  useEffect(() => {
    if (!hasPlans) rewind();
  }, [hasPlans]);

  return (
    <ListPage
      ref={list}
      pages={pages}
      keyOf={({ id }) => id}
      rowHeight={400}
      draw={(item, index) => <MasterPlanListCard item={item} index={index} />}
      onMove={onMove}
      head={
        hasPlans ? (
          <View style={styles.head}>
            <Text role="heading" numberOfLines={1} style={styles.title}>
              {`${strings('navigation.muhakatat')} ${strings('app.in')} ${place}`}
            </Text>
            <Text style={styles.count}>{strings('newfilter.results', { count: count ?? 0 })}</Text>
          </View>
        ) : null
      }
      loading={
        <>
          <View style={styles.head}>
            <SingleFeildSkeleton />
          </View>
          <VirediroPropertyListSkeleton noOfCards={5} />
        </>
      }
      empty={
        <OutcomePage
          frame="body"
          tone="empty"
          picture={files.nothing}
          title={strings('muhaktatList.noMasterplanAvailable')}
          buttons={[{ text: strings('muhaktatList.showAll'), onPress: showAll }]}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  head: { justifyContent: 'center', minHeight: 72, paddingHorizontal: 16, paddingVertical: 12 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  count: { ...fontSize.fontSizeRegular(), color: tone.quiet },
});
