import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { Chips } from '#/components/choices/Chips';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { tone } from '#/components/theme/colors';
import { selectMarks } from '#/features/saved/selectors';
import { saveContactedAndSeenToServerAction } from '#/features/saved/state/actions';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import type { ScreenProps } from '#/services/screens';
import { useScreenTrail } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { useMarked } from '../useMarked';
import { useWaysOut } from '../useWaysOut';
import { ContactedList, LastSeenList, PlanRows } from '../widgets/lists';
import { TwoTabs } from '../widgets/TwoTabs';

const KINDS = [consts.CONTACTED, consts.SEEN] as const;
type Kind = (typeof KINDS)[number];

/** Tells the account of the auctions that an older version of the app has kept for it. The back end expects both lists. */
function useOfflineAuctions() {
  const contacted = useApp(state => selectMarks(state).contactedOffline);
  const seen = useApp(state => selectMarks(state).seenOffline);
  useAsk(saveContactedAndSeenToServerAction({ requestParam: { ...contacted } }));
  useAsk(saveContactedAndSeenToServerAction({ requestParam: { ...seen } }));
}

/** Whom the person has contacted, and what they have looked at. */
export function UserActivityPage({ route }: ScreenProps<'USER_ACTIVITY_PAGE_ROUTE'>) {
  const marked = { contacted: useMarked('contacted'), seen: useMarked('seen') };
  const [kind, setKind] = useState<Kind>(consts.CONTACTED);
  const [planKind, setPlanKind] = useState<Kind>(consts.CONTACTED);
  const explore = useWaysOut();
  useOfflineAuctions();
  useScreenTrail(events.YOUR_ACTIVITY, previous => {
    trackEventName(events.YOUR_ACTIVITY_EVENT, { screen_name: consts.PROFILE });
    trackEventName(events.MYPROFILE_DASHBOARD_REACHED, {
      Previous_screen: previous,
      Screen_name: events.YOUR_ACTIVITY,
      Activity: strings(`userProfile.${kind}`),
    });
  });

  const empty = (of: Kind, way: keyof typeof explore) => (
    <OutcomePage
      frame="body"
      tone="empty"
      picture={files.browse}
      title={strings('app.noDataFound')}
      lines={[strings(`savedItems.${of}Here`)]}
      buttons={[explore[way]]}
    />
  );
  const List = kind === consts.CONTACTED ? ContactedList : LastSeenList;
  return (
    <TwoTabs
      title={strings('userProfile.activity')}
      startsOnPlans={route?.params?.auctionTabSelected}
      draw={{
        listings: () => (
          <Activity kind={kind} onChoose={setKind}>
            <List pages={marked[kind].listings} empty={empty(kind, 'homes')} />
          </Activity>
        ),
        plans: () => (
          <Activity kind={planKind} onChoose={setPlanKind}>
            <PlanRows
              key={planKind}
              pages={marked[planKind].plans}
              screen={planKind}
              empty={empty(planKind, 'plans')}
            />
          </Activity>
        ),
      }}
    />
  );
}

type ActivityProps = { kind: Kind; onChoose: (kind: Kind) => void; children: ReactNode };

const Activity = ({ kind, onChoose, children }: ActivityProps) => (
  <View style={styles.page}>
    <Chips
      label={strings('userProfile.activity')}
      options={KINDS.map(id => ({ id, text: strings(`userProfile.${id}`) }))}
      chosen={kind}
      onChoose={({ id }) => onChoose(id)}
      style={styles.choice}
    />
    {children}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The same ground as an empty list's, which follows.
  choice: { paddingHorizontal: 16, paddingVertical: 12, backgroundColor: tone.white },
});
