import type { ReactNode } from 'react';
import { hideBanner, showBanner } from './Banner';

/** Shows a banner: kind 1 is a success, any other a problem. Returns the id for `HideSnackBar`. */
export const SnackBar = (
  title?: string | null,
  kind?: number,
  description?: string | null,
  autoHide?: boolean,
  hideOnPress?: boolean,
  showIcon?: boolean,
  bottomBorder?: boolean,
  renderCustomContent?: () => ReactNode,
  altColour?: boolean,
) =>
  showBanner({
    title,
    text: description ?? '',
    kind: kind === 1 ? 'success' : 'problem',
    autoHide,
    hideOnPress,
    closeIcon: showIcon === true,
    bottomLine: bottomBorder,
    content: renderCustomContent,
    strong: altColour,
  });

/** Hides the message with this id, or without one whatever shows. */
export const HideSnackBar = (id?: number) => hideBanner(id);
