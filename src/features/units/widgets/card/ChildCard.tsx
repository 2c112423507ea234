import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { fontSize } from '#/components/theme/theme';
import type { PlotItem } from '#/domain/development/records';
import { isReservable } from '#/domain/reservation/reservation';
import { ReserveButton } from '#/features/leads/widgets/reserve/ReserveButton';
import { usePersonId } from '#/features/session/selectors';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { ChildKind } from '../../kinds';
import { type CardContext, useUnitActions } from '../../useUnitActions';
import { ChildCardBody } from './ChildCardBody';

type ChildCardProps = CardContext & { kind: ChildKind; item: PlotItem; style?: StyleProp<ViewStyle> };

/** The card of a unit or plot. One that is available and for sale can be reserved from it. */
export function ChildCard({ kind, item, style, ...context }: ChildCardProps) {
  const actions = useUnitActions(kind, item, context);
  const { view, open } = actions;
  const userId = usePersonId();
  const canReserve =
    (kind === 'unit' ? flags.IS_RESERVED_UNIT : flags.MASTERPLAN_RESERVE_PLOT) &&
    isReservable(item, userId) &&
    view.info.propertyFor !== consts.PROPERTY_RENT;
  const button = { style: styles.button, textStyle: styles.text };
  return (
    <ChildCardBody actions={actions} style={style}>
      {canReserve ? (
        <ReserveButton view={view} place={context.place} {...button} />
      ) : (
        <Press look="plain" text={strings('unitDetails.viewDetails')} onPress={open} {...button} />
      )}
    </ChildCardBody>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 88, minHeight: 44 },
  text: fontSize.fontSizeRegular(),
});
