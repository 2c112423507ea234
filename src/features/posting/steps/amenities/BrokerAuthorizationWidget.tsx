import { View } from 'react-native';
import { CheckBoxField } from '#/components/choices/CheckBoxField';
import type { Id } from '#/domain/posting/fields';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { type ProofProps, ZoziImageUploadWidget } from './ZoziImageUploadWidget';

type Props = ProofProps & {
  setIsCheckBox: (isTicked: boolean) => void;
  checkBoxError?: boolean;
  listingTypeId?: Id;
};

/** A broker's confirmation that the owner has authorised the listing, and the optional proof of it. */
export const BrokerAuthorizationWidget = ({
  setIsCheckBox,
  checkBoxError,
  listingTypeId,
  ...proof
}: Props) => (
  <View style={{ gap: 16 }}>
    <CheckBoxField
      title={strings(
        same(listingTypeId, consts.PP_SALE_ID)
          ? 'postProperty.amenities.AuthConform'
          : 'postProperty.amenities.AuthConformRent',
      )}
      onValueChange={setIsCheckBox}
      isErrorMsgRequired={checkBoxError}
      errorMessage="postProperty.amenities.ownerAuthMsg"
    />
    <ZoziImageUploadWidget {...proof} />
  </View>
);
