import type { ReactNode } from 'react';
import { hideBanner, showBanner } from './Banner';

/** The message of the app: kind 1 is good news, every other a problem. Gives the id by which it can be hidden. */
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
