import { View } from 'react-native';
import { Bubble } from '#/components/notices/Bubble';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import { amountText } from '#/domain/money/money';
import { type Reservation, reservedKind } from '#/domain/reservation/reservation';
import { looks } from '#/features/payments/widgets/looks';
import { isRTL } from '#/platform/direction';
import { strings } from '#/services/texts';
import { makingSomeBoldText } from '../markedTexts';
import { reservedFacts } from './reservedFacts';

/** What is being reserved, and the amount that will be held for it. */
export function BlockedAmount({ reservation }: { reservation: Reservation }) {
  const group = reservedKind(reservation) === 'unit' ? 'unitReserved' : 'masterplanWallet';
  const amount = amountText(reservation.amount);
  const line = isRTL()
    ? `${strings('masterplanWallet.blockMsgAr1')} ${amount} ${strings('masterplanWallet.blockMsgAr2')}`
    : `${amount} ${strings('masterplanWallet.blockMsg')}`;
  const { title, address } = reservation.plotDetail ?? {};
  const facts = reservedFacts(reservation);
  return (
    <>
      <View style={looks.list}>
        <View style={looks.row}>
          <Text role="heading" style={looks.heading}>
            {strings(`${group}.blockAmount`)}
          </Text>
          <Bubble
            text={strings(`${group}.blockAmountMessage`)}
            width={280}
            anchorStyle={{ alignSelf: 'center' }}
          />
        </View>
        <Text style={looks.note}>{makingSomeBoldText(line, amount)}</Text>
      </View>
      {title || facts.some(({ value }) => value) ? (
        <View testID="reservedItem" style={looks.box}>
          {title ? <Text style={looks.title}>{title}</Text> : null}
          {address ? <Text style={looks.note}>{address}</Text> : null}
          <Facts rows={facts} />
        </View>
      ) : null}
    </>
  );
}
