import { StyleSheet, View } from 'react-native';
import { Chips } from '#/components/choices/Chips';
import { consts } from '#/services/names/consts';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

type PurchaseOptionCtaProps = {
  purpose?: string;
  setPurpose: (purpose: string) => void;
  /** Units of a project show for both until one is chosen, and again once that is let go of. */
  isForUnits?: boolean;
};

/** To buy or to rent. */
export const PurchaseOptionCta = ({ purpose, setPurpose, isForUnits }: PurchaseOptionCtaProps) => (
  <View testID={testIds.rootViewPurchaseOption} style={styles.row}>
    <Chips
      look={isForUnits ? 'tinted' : 'bar'}
      label={strings('profileRevamp.purchaseOptionHeading')}
      options={[
        { id: consts.PROPERTY_BUY, text: strings('profileRevamp.buy'), testID: testIds.buyCta },
        { id: consts.PROPERTY_RENT, text: strings('searchRevamp.rentProperty'), testID: testIds.rentCta },
      ]}
      chosen={purpose}
      onChoose={({ id }) => {
        if (id !== purpose) setPurpose(id);
        else if (isForUnits) setPurpose('');
      }}
      chipStyle={isForUnits && styles.tile}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { paddingVertical: 10 },
  tile: { flex: 1, minHeight: 48, borderRadius: 12 },
});
