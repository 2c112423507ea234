import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { isShowInterestToBeShown } from '#/domain/listing/contact';
import { NonZoziTextButton } from '#/features/listings/widgets/buttons';
import { openAddress } from '#/platform/phone';
import { ZOZI_GOV_SITE } from '#/services/address';
import { emit } from '#/services/bus';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

declare module '#/services/bus' {
  interface BusEvents {
    /** The layout of the bar of a listing that waits for its licence, which is higher than the other bars. */
    TRIGGER_VIEW_HEIGHT: LayoutChangeEvent;
  }
}

type PendingBarProps = { propertyFor?: string; onPress: () => void };

/** For a listing that waits for its licence: why there is no number, and for a sale the way to a requirement. */
export function PendingBar({ propertyFor = consts.PROPERTY_BUY, onPress }: PendingBarProps) {
  const asksInterest = isShowInterestToBeShown(propertyFor);
  return (
    <View onLayout={event => emit('TRIGGER_VIEW_HEIGHT', event)}>
      <PageFoot style={styles.bar}>
        {asksInterest ? (
          <Text style={styles.notice}>{strings('propertyInfo.zoziListPending')}</Text>
        ) : (
          <Text style={styles.notice}>
            {strings('propertyInfo.asPerGov')}{' '}
            <TextLink onPress={() => openAddress(ZOZI_GOV_SITE)}>{strings('propertyInfo.zozi')}</TextLink>
          </Text>
        )}
        <View style={styles.row}>
          <NonZoziTextButton
            isDetailPage
            isRentAndDetailPage={propertyFor !== consts.PROPERTY_BUY}
            text={strings(asksInterest ? 'propertyInfo.showInterestZozi' : 'propertyInfo.matchmaker')}
            onPress={onPress}
            containerStyle={styles.button}
            textStyleRed={styles.waiting}
          />
        </View>
      </PageFoot>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 8, borderColor: tone.goldLine, backgroundColor: tone.goldTint },
  notice: { ...fontSize.fontSizeSmallRegular(), textAlign: 'center', color: tone.ink },
  row: { flexDirection: 'row' },
  button: { flex: 1, minHeight: 44, backgroundColor: tone.white },
  waiting: { color: tone.gold, backgroundColor: tone.white },
});
