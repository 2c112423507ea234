import { View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { isRTL, strings } from '#/services/texts';
import { looks } from '../looks';

const GUARANTEED_BROKERS = 5;

/** What the premium plan gives. */
export const PremiumBenefits = () => (
  <View style={looks.section}>
    {[
      `${strings('lite.postRequirement.unlockContacts')}${GUARANTEED_BROKERS}${isRTL() ? ' ' : ''}${strings('lite.postRequirement.guaranteed_Broker2')}`,
      strings('lite.postRequirement.instantConnect'),
      strings('lite.postRequirement.boostFeatureReq'),
    ].map(benefit => (
      <View key={benefit} style={looks.row}>
        <Glyph name={ICONOGRAPHY.CHECK_CIRCLE} size={18} color={tone.green} />
        <Text style={looks.shrink}>{benefit}</Text>
      </View>
    ))}
  </View>
);
