import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { SimpleCustomHeader } from '#/components/headers/SimpleCustomHeader';
import { markerShadow } from '#/components/map/Callout';
import { tone } from '#/components/theme/colors';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';

/** The header of a full-screen map. */
export function MapHeader({ title, onClose }: { title?: string; onClose?: () => void }) {
  const navigation = useAppNavigation();
  return (
    <SimpleCustomHeader
      title={title ?? strings('surrounding.locationAndNearby')}
      onClose={onClose ?? (() => navigation.goBack())}
    />
  );
}

type MapButtonProps = { icon: string; label: string; onPress: () => void; style: StyleProp<ViewStyle> };

/** A round button that floats over a map. */
export const MapButton = ({ icon, label, onPress, style }: MapButtonProps) => (
  <RoundButton
    look="disc"
    source={icon}
    turns
    size={40}
    iconSize={18}
    label={label}
    onPress={onPress}
    style={[styles.button, style]}
  />
);

type PreviewCoverProps = {
  onPress: () => void;
  onExpand: () => void;
  expandStyle?: ViewStyle;
  children?: ReactNode;
};

/** Covers a still map, so that the page scrolls over it and any tap opens the full-screen map. */
export const PreviewCover = ({ onPress, onExpand, expandStyle, children }: PreviewCoverProps) => (
  <>
    <Pressable testID="mapPreview" accessible={false} tabIndex={-1} onPress={onPress} style={styles.cover}>
      {children}
    </Pressable>
    <MapButton
      icon={ICONOGRAPHY.EXPAND}
      label={strings('surrounding.openMap')}
      onPress={onExpand}
      style={expandStyle ?? styles.expand}
    />
  </>
);

/** The rounded box of a map within a page. */
export const MapBox = ({ children }: { children: ReactNode }) => <View style={styles.box}>{children}</View>;

const styles = StyleSheet.create({
  button: { ...markerShadow, position: 'absolute' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'flex-start', padding: 12 },
  expand: { top: 12, end: 12 },
  box: {
    height: 335,
    marginHorizontal: 16,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.line,
  },
});
