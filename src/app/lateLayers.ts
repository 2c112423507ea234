import { LinkRouter } from '#/features/links/router/LinkRouter';
import { SignInLink } from '#/features/links/signIn/SignInLink';
import { DealsCoachMark } from '#/features/welcome/DealsCoachMark';
import { InterstitialBanner } from '#/features/welcome/InterstitialBanner';
import { Welcome } from '#/features/welcome/Welcome';
import { LeftOpen } from './LeftOpen';

/** What lies over or beside the pages, and what most launches don't need. `navigation/LateLayer.tsx` draws them. */
export const lateLayers = { DealsCoachMark, InterstitialBanner, LeftOpen, LinkRouter, SignInLink, Welcome };
