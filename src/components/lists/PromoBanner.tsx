import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { Picture, type PictureProps, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { useReconnect } from '#/platform/useReconnect';
import { trackEventName } from '#/services/analytics';

export type PromoBannerProps = {
  picture: PictureSource;
  /** Its width divided by its height. */
  ratio: number;
  fit?: PictureProps['fit'];
  /** The accessibility label. */
  label?: string;
  /** The analytics event of a press, with its parameters. */
  event?: readonly [name: string, ...records: object[]];
  onPress?: () => void;
  /** Called when the picture has loaded or failed. */
  onLoadEnd?: () => void;
  /** Called when the picture can't load, so that the caller can remove the room for the banner. */
  onFail?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

const addressOf = (picture: PictureSource) =>
  picture && typeof picture === 'object' && 'uri' in picture ? picture.uri : picture;

/** A pressable banner picture. The banner takes no room when the picture can't load. */
export const PromoBanner = ({
  picture,
  ratio,
  fit = 'cover',
  label,
  event,
  onPress,
  onLoadEnd,
  onFail,
  style,
  testID,
}: PromoBannerProps) => {
  const [isSettled, setIsSettled] = useState(false);
  const { shown, drop } = useShownBanners([picture], addressOf);
  if (!picture || !shown.length) return null;
  const press = () => {
    if (event) trackEventName(...event);
    onPress?.();
  };
  return (
    <Touch
      testID={testID}
      aria-label={label}
      fade={0.85}
      onPress={onPress ? press : null}
      style={[styles.banner, { aspectRatio: ratio }, !isSettled && styles.coming, style]}
    >
      <Picture
        source={picture}
        fit={fit}
        label={onPress ? undefined : label}
        onLoadEnd={() => {
          setIsSettled(true);
          onLoadEnd?.();
        }}
        onFail={() => {
          drop(picture);
          onFail?.();
        }}
        style={styles.picture}
      />
    </Touch>
  );
};

/**
 * Tells which banners of a band or a carousel to show: those whose pictures have not failed. When the connection
 * returns, all are tried again. Banners are compared by address, because their records may be made anew.
 */
export function useShownBanners<Banner>(banners: readonly Banner[], addressOf: (banner: Banner) => unknown) {
  const [failed, setFailed] = useState<readonly unknown[]>([]);
  useReconnect(() => setFailed(held => (held.length ? [] : held)));
  return {
    shown: failed.length ? banners.filter(banner => !failed.includes(addressOf(banner))) : banners,
    drop: (banner: Banner) => setFailed(held => [...held, addressOf(banner)]),
  };
}

const styles = StyleSheet.create({
  banner: { borderRadius: 16, overflow: 'hidden' },
  coming: { backgroundColor: tone.mist },
  picture: { width: '100%', height: '100%' },
});
