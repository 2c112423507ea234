import { StyleSheet, View } from 'react-native';
import { PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { isShowInterestToBeShown } from '#/domain/listing/contact';
import { NonZoziTextButton } from '#/features/listings/widgets/buttons';
import { openAddress } from '#/platform/phone';
import { ZOZI_GOV_SITE } from '#/services/address';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

type PendingBarProps = {
  propertyFor?: string;
  /** It waits for nothing: its advertiser has given no number. */
  isLicensed?: boolean;
  onPress: () => void;
};

/** For a listing without numbers: why there are none, and for a sale the way to a requirement. */
export function PendingBar({ propertyFor = consts.PROPERTY_BUY, isLicensed, onPress }: PendingBarProps) {
  const asksInterest = isShowInterestToBeShown(propertyFor);
  const isRent = propertyFor !== consts.PROPERTY_BUY;
  return (
    <PageFoot style={styles.bar}>
      {isLicensed ? (
        <Text style={styles.notice}>{strings('propertyInfo.noNumber')}</Text>
      ) : asksInterest ? (
        <Text style={styles.notice}>{strings('propertyInfo.zoziListPending')}</Text>
      ) : (
        <Text style={styles.notice}>
          {strings('propertyInfo.asPerGov')}{' '}
          <TextLink onPress={() => openAddress(ZOZI_GOV_SITE)}>{strings('propertyInfo.zozi')}</TextLink>
        </Text>
      )}
      {isLicensed && isRent ? null : (
        <View style={styles.row}>
          <NonZoziTextButton
            isDetailPage
            isRentAndDetailPage={isRent}
            text={strings(asksInterest ? 'propertyInfo.showInterestZozi' : 'propertyInfo.matchmaker')}
            onPress={onPress}
            containerStyle={styles.button}
            textStyleRed={styles.waiting}
          />
        </View>
      )}
    </PageFoot>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 8, borderColor: tone.goldLine, backgroundColor: tone.goldTint },
  notice: { ...fontSize.fontSizeSmallRegular(), textAlign: 'center', color: tone.ink },
  row: { flexDirection: 'row' },
  button: { flex: 1, minHeight: 44, backgroundColor: tone.white },
  waiting: { color: tone.gold, backgroundColor: tone.white },
});
