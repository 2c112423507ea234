import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { again } from '#/components/buttons/again';
import type { PressProps } from '#/components/buttons/Press';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { tone } from '#/components/theme/colors';
import { strings } from '#/services/texts';

/** A lower map has room for the title and the buttons only. */
const FULL_HEIGHT = 400;

/** Stands in the place of a map that can't load. */
export function MapFailure({ onRetry, wayBack }: { onRetry: () => void; wayBack?: PressProps }) {
  const [isLow, setIsLow] = useState(false);
  return (
    <View
      testID="mapFailure"
      onLayout={({ nativeEvent }) => setIsLow(nativeEvent.layout.height < FULL_HEIGHT)}
      style={styles.failure}
    >
      <OutcomePage
        tone="problem"
        frame="block"
        picture={isLow ? null : undefined}
        title={strings('mapView.failed')}
        lines={isLow ? [] : [strings('mapView.failedHint')]}
        buttons={[again(onRetry), ...(wayBack ? [wayBack] : [])]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: tone.page },
});
