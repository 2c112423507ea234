import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { DetailSection } from '#/components/pages/DetailSection';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { categoryOf, intialCompoundUnitFilterData } from '#/domain/units/childFilter';
import { type BlockProps, selectEventData } from '#/features/listings/openListing';
import { UnitListSkeleton } from '#/features/projects/widgets/placeholders';
import { trackEventName } from '#/services/analytics';
import { currencyArabicFormatter, fill } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';
import { CHILD_KINDS, childKindOf, headingOf } from '../../kinds';
import { useChildFilter, useChildList } from '../../useChildList';
import { useOpenAll } from '../../useOpenAll';
import { ChildCard } from '../card/ChildCard';
import { AvailableSwitch } from '../filter/AvailableSwitch';
import { PlotFilterChip } from '../filter/PlotFilterChip';
import { NoChildren } from '../NoChildren';

const SHOWN = 4;

/** Shows the first units of a project or plots of a plan, and a button that opens all of them. */
export function ChildSection({ listing }: BlockProps) {
  const store = useStore() as AppStore;
  const kind = childKindOf(listing.kind);
  const isPlot = kind === 'plot';
  const { id: parentId, info } = listing.view;
  const { parentScreen, texts } = CHILD_KINDS[kind];
  const filter = useChildFilter(kind, parentId);
  // This block uses only the "available only" switch of the unit filter.
  const unitParam = {
    ...intialCompoundUnitFilterData,
    compoundId: parentId,
    showAvailableOnly: filter.showAvailableOnly,
    type: categoryOf(info.propertyMainType),
  };
  const { rows, count = 0, busy, failed, restart } = useChildList(kind, 'short', isPlot ? filter : unitParam);

  const openAll = useOpenAll(listing);
  const showMore = () => {
    const eventData = selectEventData(store.getState());
    if (isPlot)
      trackEventName(events.MORE_PLOTS_CLICKED, { [params.SCREEN_TYPE]: consts.MDP_PAGE }, eventData);
    else trackEventName(events.MORE_UNITS_CLICKED_EVENT, eventData);
    openAll();
  };

  const place = { screen: parentScreen, previous: parentScreen };
  const withoutRows = busy ? (
    <UnitListSkeleton firstStyle={styles.none} />
  ) : failed ? (
    <>
      {isPlot ? (
        <Text style={styles.problem}>{strings('app.somethingWentWrong')}</Text>
      ) : (
        <NoChildren kind={kind} />
      )}
      <Press look="link" {...again(restart)} />
    </>
  ) : (
    <NoChildren kind={kind} />
  );
  return (
    <DetailSection
      title={headingOf(kind, count)}
      action={isPlot ? <PlotFilterChip filter={filter} /> : <AvailableSwitch filter={filter} />}
      isFullWidth={busy && !rows.length}
    >
      {rows.length
        ? rows
            .slice(0, SHOWN)
            .map(item => (
              <ChildCard
                key={item.id}
                kind={kind}
                item={item}
                parentId={parentId}
                place={place}
                backScreen={parentScreen}
                listLength={rows.length}
              />
            ))
        : withoutRows}
      {rows.length > SHOWN ? (
        <Press
          look="soft"
          text={fill(strings(texts.more), { COUNT: currencyArabicFormatter(count - SHOWN) })}
          onPress={showMore}
        />
      ) : null}
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  none: { height: 0 },
  problem: { textAlign: 'center', color: tone.quiet },
});
