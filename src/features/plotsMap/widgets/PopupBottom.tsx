import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { faded, tone } from '#/components/theme/colors';
import type { PlotItem } from '#/domain/development/records';
import type { Id } from '#/domain/listing/listingRecord';
import { isReservable } from '#/domain/reservation/reservation';
import { ReserveButton } from '#/features/leads/widgets/reserve/ReserveButton';
import { usePersonId } from '#/features/session/selectors';
import { useUnitActions } from '#/features/units/useUnitActions';
import { ChildCardBody } from '#/features/units/widgets/card/ChildCardBody';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { usePlotCall } from '../usePlotCall';

const PLACE = { screen: consts.MDP_PAGE, previous: consts.MDP_PAGE };

/** The card of the selected plot. An available one can be called about and reserved. */
export function PopupBottom({ item, planId }: { item: PlotItem; planId: Id }) {
  const actions = useUnitActions('plot', item, { parentId: planId, place: PLACE, on: 'map' });
  const { view } = actions;
  const userId = usePersonId();
  const onCallPress = usePlotCall(view);
  const takesReservations = flags.MASTERPLAN_RESERVE_PLOT;
  const isFree = view.standing === 'free';
  return (
    <ChildCardBody actions={actions} style={styles.card}>
      {takesReservations && isFree && item.propertyOwner?.phone ? (
        <Press
          look="outlined"
          icon={ICONOGRAPHY.CALL}
          aria-label={strings('action.call')}
          onPress={onCallPress}
          style={styles.call}
        />
      ) : null}
      {takesReservations && isReservable(item, userId) ? (
        <ReserveButton view={view} place={PLACE} look="filled" style={styles.button} />
      ) : !takesReservations || isFree ? (
        <Press
          look="plain"
          text={strings('unitDetails.viewDetails')}
          onPress={actions.open}
          style={styles.button}
        />
      ) : null}
    </ChildCardBody>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', boxShadow: `0 6px 16px ${faded(tone.ink, 0.2)}` },
  button: { minWidth: 88, minHeight: 44 },
  call: { width: 44, minHeight: 44, paddingHorizontal: 0 },
});
