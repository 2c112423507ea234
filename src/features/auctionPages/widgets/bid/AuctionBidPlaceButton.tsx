import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { Live } from '#/components/notices/Live';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { priceText } from '#/domain/money/money';
import { strings } from '#/services/texts';

type BidPlaceProps = {
  price: number;
  /** The person has stepped to this price. */
  isStepped: boolean;
  increment: number;
  disableDec: boolean;
  disableInc: boolean;
  onStep: (by: number) => void;
  text: string;
  disabled: boolean;
  busy: boolean;
  onBidBtnPress: () => void;
};

/** The amount of the bid between its two step buttons, and the button that places it. */
export function AuctionBidPlaceButton({
  price,
  isStepped,
  increment,
  disableDec,
  disableInc,
  onStep,
  onBidBtnPress,
  ...button
}: BidPlaceProps) {
  const amount = priceText(increment);
  return (
    <>
      <View style={styles.stepper}>
        <Step
          icon={ICONOGRAPHY.MINUS}
          label={strings('auctionBid.lower', { amount })}
          disabled={disableDec}
          onPress={() => onStep(-increment)}
        />
        <Live says={priceText(price)} isStepped={isStepped} style={styles.middle}>
          <Text style={styles.price}>{priceText(price)}</Text>
        </Live>
        <Step
          icon={ICONOGRAPHY.PLUS}
          label={strings('auctionBid.raise', { amount })}
          disabled={disableInc}
          onPress={() => onStep(increment)}
        />
      </View>
      <Press look="filled" {...button} onPress={onBidBtnPress} />
    </>
  );
}

type StepProps = { icon: string; label: string; disabled: boolean; onPress: () => void };

const Step = ({ icon, label, disabled, onPress }: StepProps) => (
  <Touch
    isLarge
    aria-label={label}
    disabled={disabled}
    onPress={onPress}
    style={[styles.step, disabled && styles.disabled]}
  >
    <Glyph name={icon} size={20} color={disabled ? tone.faint : tone.accent} />
  </Touch>
);

const styles = StyleSheet.create({
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 4,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.edge,
  },
  step: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: tone.accentTint,
  },
  disabled: { backgroundColor: tone.page },
  middle: { flex: 1 },
  price: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeExtraXLarge(),
    textAlign: 'center',
  },
});
