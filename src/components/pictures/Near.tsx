import { createContext, type ReactNode, use } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useNear } from '#/platform/near';

/**
 * False for what is further than a screen away, or in a row that nobody has touched. Its words are there, for screen
 * readers and for whoever searches the page, and so is its room; photos and maps are fetched once it is true.
 */
export const Nearness = createContext(true);
export const useIsNear = () => use(Nearness);

/** A part of a scrolling page whose photos and maps wait until it comes near. */
export function Near({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const { box, isNear } = useNear();
  const isAroundNear = useIsNear();
  return (
    <View ref={box} collapsable={false} style={style}>
      <Nearness value={isNear && isAroundNear}>{children}</Nearness>
    </View>
  );
}
