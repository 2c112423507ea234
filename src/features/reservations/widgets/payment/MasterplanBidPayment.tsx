import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { RiyadhBank } from '#/components/assets/drawings';
import { Badge } from '#/components/notices/Badge';
import { Text } from '#/components/words/Text';
import { E_WALLET, type PaymentEntity } from '#/domain/money/payment';
import { looks } from '#/features/payments/widgets/looks';
import { PaymentMethods } from '#/features/payments/widgets/PaymentMethods';
import { strings } from '#/services/texts';

const notesOf = ({ entityNameAlias, isRecomended, imageURL }: PaymentEntity) => (
  <>
    {isRecomended ? <Badge look="green" text={strings('masterplanWallet.recommended')} /> : null}
    {entityNameAlias === E_WALLET ? (
      <Text style={looks.note}>{strings('masterplanWallet.ewalletMsg')}</Text>
    ) : null}
    {imageURL ? null : (
      <View style={looks.row}>
        <Text style={looks.note}>{strings('EWallet.poweredby')}</Text>
        <RiyadhBank width={20} height={20} />
      </View>
    )}
  </>
);

/** The choice between the e-wallet and the cards. */
export const MasterplanBidPayment = (props: ComponentProps<typeof PaymentMethods>) => (
  <View style={looks.list}>
    <Text role="heading" style={looks.heading}>
      {strings('masterplanWallet.payMethod')}
    </Text>
    <PaymentMethods {...props} below={notesOf} />
  </View>
);
