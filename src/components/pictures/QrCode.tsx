import { encode } from 'uqr';
import { tone } from '#/components/theme/colors';
import { Path } from '#/platform/svg';
import { Canvas } from './Canvas';

/** A QR code on white, with the quiet zone that scanners need. */
export function QrCode({ text, size, testID }: { text: string; size: number; testID?: string }) {
  const { data, size: cells } = encode(text, { border: 2 });
  const dark = data.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')));
  return (
    <Canvas width={size} height={size} viewBox={`0 0 ${cells} ${cells}`} aria-hidden testID={testID}>
      <Path d={`M0 0h${cells}v${cells}H0z`} fill={tone.white} />
      <Path d={dark.join('')} fill={tone.ink} />
    </Canvas>
  );
}
