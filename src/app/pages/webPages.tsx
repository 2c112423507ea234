import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { BackButtonComponent } from '#/components/headers/BackButtonComponent';
import { HeaderBar } from '#/components/headers/HeaderBar';
import { HeaderRow, StatusHeight } from '#/components/headers/HeaderRow';
import { NewHeader } from '#/components/headers/NewHeader';
import { Page } from '#/components/pages/Page';
import { PageFailure, PageLoader, WebPage, type WebWidgetProps, webSource } from '#/components/pages/WebPage';
import { tone } from '#/components/theme/colors';
import { selectMatchMaker } from '#/features/banners/selectors';
import { getMatchmakerPropertyAllBannerData } from '#/features/banners/state/propertyBanners';
import { NoPayment } from '#/features/payments/widgets/faces';
import { device } from '#/platform/device';
import { getAbsherUrl, getBaseSharePropertyURLBasedOnEnv, REDIRECT_URI } from '#/services/address';
import { type Navigation, useAppNavigation } from '#/services/navigation';
import type { Returned } from '#/services/payment';
import type { ScreenProps } from '#/services/screens';
import { strings, type TextKey } from '#/services/texts';
import { useTitleTrail } from '#/services/useTitleTrail';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';

/** How a page of the web is opened. */
export type WebPageParams = {
  url: string;
  /** The key of the text in the header. */
  title?: TextKey | '';
  /** Gets what the page returns; "" and true when the time to pay ran out; nothing when the user leaves. */
  callBackFunction?: (result?: Returned, isTimeUp?: boolean) => void;
  /** The address is a document. */
  pdfEnable?: boolean;
  /** Neither cookies nor storage outlive the page. */
  incognito?: boolean;
  /** Whether the page hands over a result and closes once it reaches the return address. True by default. */
  isBack?: boolean;
  /** The result is the whole query of the address that the page returns to. */
  fromMyProperty?: boolean;
  /** Like `fromMyProperty`, but the page may also say that the time to pay ran out. */
  fromMasterplan?: boolean;
  isBackIconShow?: boolean;
  isCrossIcon?: boolean;
};

declare module '#/services/names/routes' {
  interface RouteParams {
    WEBVIEW_PAGE_ROUTE: WebPageParams;
    PAYMENT_WEBVIEW_PAGE_ROUTE: WebPageParams;
    NEW_HEADER_WEBVIEW: WebPageParams & { headerTitle?: string };
    paymentWebView: WebPageParams;
    WEBVIEW_PAGE: { url: string };
    ZOZI_LICENSE_SCREEN: { param: number };
  }
}

/** Turns the parameters of a route into the props of `WebPage`. */
function pageFor(
  {
    url = '',
    pdfEnable,
    incognito,
    isBack = true,
    fromMyProperty,
    fromMasterplan,
    ...rest
  }: Partial<WebPageParams>,
  navigation: Navigation,
) {
  const tell = callBackOf(rest);
  const isIdentity = url === getAbsherUrl() + REDIRECT_URI;
  return {
    source: { uri: url },
    title: textOf(rest.title),
    isDocument: pdfEnable,
    isPrivate: incognito,
    returns: isBack ? (fromMasterplan && 'timed') || (fromMyProperty && 'all') || 'data' : undefined,
    onResult(result: Returned) {
      if (result === 'timesUp') tell?.('', true);
      else tell?.(result);
      navigation.goBack();
    },
    ...(isIdentity && {
      loadingText: strings('postProperty.userVerification.absherVerification'),
      loadingSubText: strings('postProperty.userVerification.waitingForIAMVerification'),
    }),
  } as const;
}

const callBackOf = ({ callBackFunction }: Pick<WebPageParams, 'callBackFunction'>) =>
  typeof callBackFunction === 'function' ? callBackFunction : undefined;

const textOf = (title: WebPageParams['title']) => (title ? strings(title) : '');

/** Terms, identity checks, card payments and documents. */
export function WebViewPage({
  route: { params = {} } = {},
}: ScreenProps<'WEBVIEW_PAGE_ROUTE' | 'PAYMENT_WEBVIEW_PAGE_ROUTE'>) {
  const navigation = useAppNavigation();
  useTitleTrail(params.title);
  return (
    <StatusHeight style={styles.page}>
      <WebPage
        {...pageFor(params, navigation)}
        // Hides the page's own heading where it only repeats the title. On other sites, and on pages that return a
        // result, the heading may say more.
        isTitled={
          Boolean(params.title) &&
          params.isBack === false &&
          params.url?.startsWith(getBaseSharePropertyURLBasedOnEnv())
        }
        header={
          <HeaderBar
            navigation={navigation}
            headerText={textOf(params.title)}
            callBackFunction={callBackOf(params)}
            isBackIconShow={params.isBackIconShow}
            isCrossIcon={params.isCrossIcon}
          />
        }
      />
    </StatusHeight>
  );
}

/** The card page of a commission, a plan, a deposit or a reservation. A reload in the browser loses its address. */
export const PaymentWebViewPage = ({ route: { params } = {} }: ScreenProps<'PAYMENT_WEBVIEW_PAGE_ROUTE'>) =>
  params?.url ? <WebViewPage route={{ params: { ...params, incognito: true } }} /> : <NoPayment />;

/** The number of the message at which the app gives up on a page that keeps reporting another address. */
const RELOAD_LIMIT = 10;

/** A web page under the inner pages' header, as a screen or as a widget. */
export function NewHeaderWebView({ route, ...widget }: ScreenProps<'NEW_HEADER_WEBVIEW'> & WebWidgetProps) {
  const params = { ...route?.params, ...webSource(route?.params, widget) };
  const navigation = useAppNavigation();
  useTitleTrail(params.title);
  const reloadCount = useRef(1);
  const coversOn = (message: string) => {
    if (reloadCount.current === RELOAD_LIMIT) {
      callBackOf(params)?.();
      return false;
    }
    if (message === params.url) return false;
    reloadCount.current += 1;
    return true;
  };
  return (
    <WebPage
      {...pageFor(params, navigation)}
      settling={1000}
      coversOn={device.os === 'android' ? coversOn : undefined}
      isTitled
      header={<NewHeader handleBackNav title={params.headerTitle} />}
    />
  );
}

/** The card payment of a paid insight. The back button also closes the page that opened the payment. */
export function PaymentGatewayWebView({ route: { params = {} } = {} }: ScreenProps<'paymentWebView'>) {
  const navigation = useAppNavigation();
  const leave = useEffectEvent(() => callBackOf(params)?.());
  useEffect(() => navigation.addListener('beforeRemove', () => leave()), [navigation]);
  if (!params.url) return <NoPayment />;
  return (
    <StatusHeight style={styles.page}>
      <WebPage
        {...pageFor(params, navigation)}
        isPrivate
        coversEachLoad
        header={
          <HeaderRow
            isInside
            start={<BackButtonComponent onPress={() => navigation.dispatch(StackActions.pop(2))} />}
          />
        }
      />
    </StatusHeight>
  );
}

/** A page to read, with a way to close it. */
export function WebViewHome({ route: { params = {} } = {} }: ScreenProps<'WEBVIEW_PAGE'>) {
  const navigation = useAppNavigation();
  return (
    <WebPage
      source={{ uri: params.url ?? '' }}
      header={<HeaderRow end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={navigation.goBack} />} />}
    />
  );
}

/** The licence of the marketplace (0) or that of its auctions. */
export function ZoziLicenseScreen({ route: { params = {} } = {} }: ScreenProps<'ZOZI_LICENSE_SCREEN'>) {
  const navigation = useAppNavigation();
  const licences = useApp(
    state => selectMatchMaker(state).matchmakerPropertyBannerData?.body_content?.zoziDetails,
  );
  const { busy, send } = useAnswer(getMatchmakerPropertyAllBannerData.type);
  useOnFocus(() => {
    if (!licences) send();
  });
  const uri = Number(params.param ?? 0) ? licences?.auctionPDF : licences?.selvarPDF;
  const header = (
    <HeaderRow
      title={strings('zoziLogo.licensedbyZozi')}
      end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={navigation.goBack} />}
    />
  );
  if (uri) return <WebPage isDocument source={{ uri }} header={header} />;
  return (
    <Page>
      {header}
      <View style={styles.rest}>
        {busy ? <PageLoader isLoading /> : <PageFailure onRetry={() => send()} />}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: tone.white },
  rest: { flex: 1 },
});
