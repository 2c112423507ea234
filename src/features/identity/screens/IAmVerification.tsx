import { useEffect, useEffectEvent } from 'react';
import { NewHeader } from '#/components/headers/NewHeader';
import { WebPage, type WebWidgetProps, webSource } from '#/components/pages/WebPage';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useTitleTrail } from '#/services/useTitleTrail';

type Props = ScreenProps<'EWALLET_I_AM_VERIFICATION_ROUTE'> & WebWidgetProps & { showHeader?: boolean };

/** The national single sign-on as a web page, which hands its result to the opener and closes. */
export function IAmVerification({ route, showHeader = true, ...widget }: Props) {
  const { title, callBackFunction } = route?.params ?? {};
  const { url, pdfEnable, incognito } = webSource(route?.params, widget);
  const navigation = useAppNavigation();
  useTitleTrail(title);
  const leave = useEffectEvent(() => callBackFunction?.());
  useEffect(() => navigation.addListener('beforeRemove', () => leave()), [navigation]);
  return (
    <WebPage
      source={{ uri: url }}
      isDocument={pdfEnable}
      isPrivate={incognito}
      header={showHeader ? <NewHeader handleBackNav /> : null}
      coversEachLoad
      loadingText={strings('EWallet.iamVerficationTitle')}
      loadingSubText={strings('EWallet.iamVerificationSubTitle')}
      returns="data"
      onResult={result => {
        callBackFunction?.(result);
        navigation.goBack();
      }}
    />
  );
}
