import { StyleSheet, View } from 'react-native';
import { Chips } from '#/components/choices/Chips';
import { consts } from '#/services/names/consts';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

type PurchaseOptionCtaProps = { purpose: string; setPurpose: (purpose: string) => void };

/** To buy or to rent. Where neither is chosen, both are shown and nothing can be switched. */
export const PurchaseOptionCta = ({ purpose, setPurpose }: PurchaseOptionCtaProps) => (
  <View testID={testIds.rootViewPurchaseOption} style={styles.row}>
    <Chips
      look="bar"
      label={strings('profileRevamp.purchaseOptionHeading')}
      options={[
        { id: consts.PROPERTY_BUY, text: strings('profileRevamp.buy'), testID: testIds.buyCta },
        { id: consts.PROPERTY_RENT, text: strings('searchRevamp.rentProperty'), testID: testIds.rentCta },
      ]}
      chosen={purpose}
      onChoose={({ id }) => {
        if (purpose && id !== purpose) setPurpose(id);
      }}
    />
  </View>
);

const styles = StyleSheet.create({ row: { paddingVertical: 10 } });
