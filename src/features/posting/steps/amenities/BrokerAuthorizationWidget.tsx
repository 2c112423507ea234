import { View } from 'react-native';
import { CheckBoxField } from '#/components/choices/CheckBoxField';
import type { Id } from '#/domain/listing/listingRecord';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { selectIsForSale } from '../../selectors';
import { type ProofProps, ZoziImageUploadWidget } from './ZoziImageUploadWidget';

type Props = ProofProps & {
  setIsCheckBox: (isTicked: boolean) => void;
  checkBoxError?: boolean;
  listingTypeId?: Id;
};

/** A broker's confirmation that the owner has authorised the listing, and the optional proof of it. */
export function BrokerAuthorizationWidget({ setIsCheckBox, checkBoxError, listingTypeId, ...proof }: Props) {
  const isForSale = useApp(state => selectIsForSale(state, listingTypeId));
  return (
    <View style={{ gap: 16 }}>
      <CheckBoxField
        title={strings(
          isForSale ? 'postProperty.amenities.AuthConform' : 'postProperty.amenities.AuthConformRent',
        )}
        onValueChange={setIsCheckBox}
        isErrorMsgRequired={checkBoxError}
        errorMessage="postProperty.amenities.ownerAuthMsg"
      />
      <ZoziImageUploadWidget {...proof} />
    </View>
  );
}
