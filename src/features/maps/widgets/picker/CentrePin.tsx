import { StyleSheet, View } from 'react-native';
import { MapLocationPin } from '#/components/assets/drawings';
import { Callout } from '#/components/map/Callout';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

/** A pin whose tip marks the centre of the map that moves below it, with the place's name above. */
export const CentrePin = ({ name }: { name?: string }) => (
  <View testID="centrePin" style={styles.upperHalf}>
    {name ? (
      <Callout style={styles.bubble}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </Callout>
    ) : null}
    <MapLocationPin />
  </View>
);

const styles = StyleSheet.create({
  upperHalf: {
    ...StyleSheet.absoluteFill,
    bottom: '50%',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 2,
    pointerEvents: 'none',
  },
  bubble: { paddingHorizontal: 12, paddingVertical: 6 },
  name: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeSmallRegular(),
    maxWidth: 230,
    textAlign: 'center',
  },
});
