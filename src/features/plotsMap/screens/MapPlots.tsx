import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { SimpleCustomHeader } from '#/components/headers/SimpleCustomHeader';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import type { Id } from '#/domain/listing/listingRecord';
import { boundsOf } from '#/domain/places/geo';
import { selectOpenPlan } from '#/features/developments/selectors';
import { fetchMuhakatatDetail } from '#/features/developments/state/plan';
import { useLoadParent, useOutlines } from '#/features/developments/useParent';
import { useTrackDetail } from '#/features/listings/openListing';
import { useDoor } from '#/features/session/useDoor';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { PlotsMap } from '../widgets/PlotsMap';

/** The full-screen map of a plan's plots. It draws the store's outlines, so that a reservation shows at once. */
export function MapPlots({ route }: ScreenProps<'MAP_PLOTS'>) {
  const { compoundId: planId, selectedPlotkmlData } = route?.params ?? {};
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  useLoadParent('plan', planId);
  const outlines = useOutlines(planId);
  const hasFailed = useApp(state => selectOpenPlan(state).muhakatatDetailFail);
  const bounds = boundsOf(outlines);
  const wayBack = { text: strings('app.back'), onPress: () => navigation.goBack() };

  return (
    <View style={styles.page}>
      <HeaderComponent planId={planId} />
      {planId && outlines && bounds ? (
        <PlotsMap
          key={planId}
          planId={planId}
          outlines={outlines}
          bounds={bounds}
          wayBack={wayBack}
          openingId={selectedPlotkmlData?.id}
        />
      ) : planId && outlines === undefined ? (
        <ActivityIndicator aria-label={strings('app.loading')} color={tone.accent} style={styles.page} />
      ) : planId && hasFailed ? (
        <OutcomePage
          tone="problem"
          title={strings('app.somethingWentWrong')}
          buttons={[again(() => dispatch(fetchMuhakatatDetail({ propertyId: planId })))]}
        />
      ) : (
        <OutcomePage
          tone="empty"
          picture={files.missing}
          title={strings('plotsMap.noOutlines')}
          buttons={[wayBack]}
        />
      )}
    </View>
  );
}

function HeaderComponent({ planId: compoundId }: { planId?: Id }) {
  const navigation = useAppNavigation();
  const go = useDoor();
  const trackDetail = useTrackDetail();
  const onPressListView = (compoundId: Id) => {
    go('allPlots', { compoundId, isMapScreen: true });
    for (const name of [events.MDP_list_view, events.Switch_view_list_srp_map])
      trackDetail(name, { screen_type: consts.MDP_map, compoundId });
  };
  return (
    <View style={styles.header}>
      <SimpleCustomHeader
        isPlain
        title={strings('MyRequirementDetails.location')}
        onClose={() => navigation.goBack()}
      />
      {compoundId ? (
        <Press
          look="outlined"
          icon={ICONOGRAPHY.LIST}
          text={strings('accountHome.listView')}
          onPress={() => onPressListView(compoundId)}
          style={styles.chip}
          textStyle={styles.chipText}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  header: { borderBottomWidth: 1, borderColor: tone.line },
  chip: { alignSelf: 'flex-start', minHeight: 36, marginHorizontal: 16, marginBottom: 12, borderRadius: 18 },
  chipText: fontSize.fontSizeRegular(),
});
