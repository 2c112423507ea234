import { useEffect, useEffectEvent } from 'react';
import { NewHeader } from '#/components/headers/NewHeader';
import { WebPage } from '#/components/pages/WebPage';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useTitleTrail } from '#/services/useTitleTrail';

/** The national single sign-on as a web page, which hands its result to the opener and closes. */
export function IAmVerification({ route }: ScreenProps<'EWALLET_I_AM_VERIFICATION_ROUTE'>) {
  const { url = '', title, callBackFunction, pdfEnable, incognito } = route?.params ?? {};
  const navigation = useAppNavigation();
  useTitleTrail(title);
  const leave = useEffectEvent(() => callBackFunction?.());
  useEffect(() => navigation.addListener('beforeRemove', () => leave()), [navigation]);
  return (
    <WebPage
      source={{ uri: url }}
      isDocument={pdfEnable}
      isPrivate={incognito}
      header={<NewHeader handleBackNav />}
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
