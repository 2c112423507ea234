import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { NewHeader } from '#/components/headers/NewHeader';
import { ListPage } from '#/components/lists/ListPage';
import { Notice } from '#/components/notices/Notice';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page, PageFoot } from '#/components/pages/Page';
import { Text } from '#/components/words/Text';
import type { ReservedKind } from '#/domain/reservation/reservation';
import { looks } from '#/features/payments/widgets/looks';
import { UnitListSkeleton } from '#/features/projects/widgets/placeholders';
import { CHILD_KINDS } from '#/features/units/kinds';
import { useFreeChildren } from '#/features/units/useChildList';
import { ChildCard } from '#/features/units/widgets/card/ChildCard';
import { trackEventName } from '#/services/analytics';
import { currencyArabicFormatter, fill } from '#/services/formats';
import type { ParamsOf } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';
import { setDetailEventData } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { KINDS } from '../kinds';
import { useExplore } from '../useExplore';

type SuggestionsProps = ParamsOf<'COMPOUND_ALL_RESERVE_SUGGEST_UNITS'> & { kind: ReservedKind };

/** What is still available in a project or plan after a missed reservation. */
function Suggestions({ kind, compoundId = '', eventData, reserveSuggest, isRefundStatus }: SuggestionsProps) {
  const dispatch = useAppDispatch();
  const list = useFreeChildren(kind, compoundId);
  const explore = useExplore(kind);
  const { missed, suggested, noneLeft, exploreOthers, exploreOthersEvent } = KINDS[kind];
  const { parentScreen, listScreen } = CHILD_KINDS[kind];
  const place = { screen: parentScreen, previous: parentScreen };
  const start = useEffectEvent(() => dispatch(setDetailEventData({ eventData: eventData ?? {} })));
  useEffect(() => start(), []);
  const exploreFurther = () => {
    explore();
    if (isRefundStatus) trackEventName(exploreOthersEvent);
  };
  const head = (
    <View style={styles.head}>
      {reserveSuggest ? (
        <Notice look="warning" icon={ICONOGRAPHY.INFORMATION} text={strings(missed)} />
      ) : null}
      <Text role="heading" style={looks.heading}>
        {fill(strings(suggested), { COUNT: currencyArabicFormatter(list.count) })}
      </Text>
    </View>
  );
  return (
    <Page>
      <NewHeader handleBackNav />
      <ListPage
        pages={list}
        keyOf={item => item.id}
        rowHeight={210}
        head={list.count ? head : null}
        draw={item => (
          <ChildCard
            kind={kind}
            item={item}
            place={place}
            parentId={compoundId}
            backScreen={listScreen}
            listLength={list.rows.length}
            style={styles.card}
          />
        )}
        loading={<UnitListSkeleton />}
        empty={
          <OutcomePage
            frame="body"
            tone="empty"
            picture={files.bookings}
            title={strings('masterplanWallet.missedIt')}
            lines={[strings(noneLeft.text)]}
            buttons={[{ text: strings(noneLeft.button), onPress: exploreFurther }]}
          />
        }
      />
      {list.count ? (
        <PageFoot>
          <Press look="filled" text={strings(exploreOthers)} onPress={exploreFurther} />
        </PageFoot>
      ) : null}
    </Page>
  );
}

export const CompoundAllReserveSuggestUnits = ({
  route,
}: ScreenProps<'COMPOUND_ALL_RESERVE_SUGGEST_UNITS'>) => <Suggestions {...route?.params} kind="unit" />;

export const MuhakatatAllReserveSuggestPlots = ({
  route,
}: ScreenProps<'MUHAKATAT_ALL_RESERVE_SUGGEST_PLOTS'>) => <Suggestions {...route?.params} kind="plot" />;

const styles = StyleSheet.create({
  head: { gap: 20, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 12 },
  card: { marginHorizontal: 16 },
});
