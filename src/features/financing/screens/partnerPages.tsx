import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { SelvarLogoWhiteArSvg, SelvarLogoWhiteSvg } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { SnackBar } from '#/components/notices/SnackBar';
import { WebPage } from '#/components/pages/WebPage';
import { tone } from '#/components/theme/colors';
import { selectSearch } from '#/features/search/selectors';
import { useSearchCopy } from '#/features/search/state/copies';
import { fetchResolveDeeplinkURL } from '#/features/search/state/deeplink';
import { useIsSignedIn, useUser } from '#/features/session/selectors';
import { isRTL } from '#/platform/direction';
import type { PageHandle } from '#/platform/frames';
import { ask } from '#/platform/phone';
import { address, getBaseSharePropertyURLBasedOnEnv, getBaseUrl } from '#/services/address';
import { emit } from '#/services/bus';
import {
  ZAVIVO_BANK_URL,
  ZAVIVO_LANDING_SUCCESS_PAGE,
  ZOZO_BANK_URL,
  ZOZO_LANDING_SUCCESS_PAGE,
  ZOZO_NAVIGATION_URL,
} from '#/services/endpoints/financing';
import { remote } from '#/services/flags';
import { withoutToken } from '#/services/log';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { partnerQuery } from '../partnerQuery';

type PartnerPageProps = {
  page: string;
  /** An address that contains this is the page's success. */
  marker: string;
  /** The link that says where to go from there. */
  linkFor: (success: string) => string;
  parentScreen?: string;
};

/** Shows an address to testers, while a remote switch asks for it. */
function debugAlert(text: string) {
  if (remote.getRemoteValueBoolean('zavivoTempShowAlert'))
    ask(text, undefined, [{ text: strings('app.ok') }]);
}

function PartnerPage({ page, marker, linkFor, parentScreen }: PartnerPageProps) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const frame = useRef<PageHandle>(null);
  const account = useUser();
  const user = useIsSignedIn() ? account : undefined;
  const isForProjects = useApp(state => Boolean(selectSearch(state).projectStatus));
  const { places, selection } = useSearchCopy(isForProjects ? 'projects' : 'results');
  const query = partnerQuery({ user, places, selection: selection ?? [], parentScreen });
  const uri = address(page, '', query);

  const isFirst = useRef(true);
  const announce = useEffectEvent(() => {
    debugAlert(`url-${address(page, '', { ...query, authToken: undefined })}`);
    // The first load has the token in its address only.
    if (user?.token && !isFirst.current) frame.current?.post(user.token, new URL(page).origin);
    isFirst.current = false;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each address
  useEffect(() => announce(), [uri]);

  const follow = (visited: string) => {
    if (!visited.includes(marker)) return;
    const url = linkFor(visited);
    dispatch(
      fetchResolveDeeplinkURL({
        url,
        onSuccess: deepLinkData => {
          // The page may have closed meanwhile, also on an earlier report of the same success.
          if (!deepLinkData.data || !navigation.isFocused()) return;
          navigation.goBack();
          SnackBar(strings('mortgageZavivoBank.successHeading'), 1, null, true);
          emit('LINK_RESOLVED', { deepLinkData, deepLinkUrlData: url });
        },
      }),
    );
  };
  const hear = (path: string) => {
    // Without the slash, a message could change the host.
    const visited = getBaseSharePropertyURLBasedOnEnv() + path.replace(/^\/?/, '/');
    debugAlert(withoutToken(visited));
    follow(visited);
  };

  const Logo = isRTL() ? SelvarLogoWhiteArSvg : SelvarLogoWhiteSvg;
  return (
    <WebPage
      ref={frame}
      source={{ uri }}
      isPrivate
      coversEachLoad
      onAddress={follow}
      onMessage={hear}
      header={
        <HeaderRow
          style={styles.header}
          start={<Logo width={101} height={101 / 3} />}
          end={
            <RoundButton testID="press" look="glass" source={ICONOGRAPHY.CLOSE} onPress={navigation.goBack} />
          }
        />
      }
    />
  );
}

/** The mortgage partner's web page. */
export const WebViewZavivo = ({ route }: ScreenProps<'WebViewZavivoPage'>) => (
  <PartnerPage
    page={ZAVIVO_BANK_URL(isRTL())}
    marker={ZAVIVO_LANDING_SUCCESS_PAGE}
    linkFor={success => success}
    parentScreen={route?.params?.parentScreen}
  />
);

/** The rent partner's web page. */
export const WebViewZozo = ({ route }: ScreenProps<'WebViewZozoPage'>) => (
  <PartnerPage
    page={ZOZO_BANK_URL(isRTL())}
    marker={ZOZO_LANDING_SUCCESS_PAGE}
    linkFor={() => getBaseUrl() + ZOZO_NAVIGATION_URL}
    parentScreen={route?.params?.parentScreen}
  />
);

const styles = StyleSheet.create({ header: { backgroundColor: tone.accent } });
