/*
 * Fixes the arrow icon and `turns` on a `RoundButton`, leaving callers the press handler, look,
 * style and a test ID with a default.
 */
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton, type RoundButtonProps } from '#/components/buttons/RoundButton';
import { testIds } from '#/services/names/testIds';

export type BackButtonProps = Pick<RoundButtonProps, 'onPress' | 'look' | 'testID' | 'style'>;

/** A page's back button. */
export const BackButtonComponent = ({ testID = testIds.customImage, ...rest }: BackButtonProps) => (
  <RoundButton source={ICONOGRAPHY.ARROW_BACK} turns testID={testID} {...rest} />
);
