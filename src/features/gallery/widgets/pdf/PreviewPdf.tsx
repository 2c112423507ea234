import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { PageLoader } from '#/components/pages/WebPage';
import { OverPage } from '#/components/sheets/OverPage';
import { tone } from '#/components/theme/colors';
import { PdfFrame } from '#/platform/PdfFrame';
import { strings, type TextKey } from '#/services/texts';

type PreviewPdfProps = {
  isVisible: boolean;
  uriPreview: string;
  /** Shows only the page `pagePreview`, not the whole document. */
  singlePage?: boolean;
  pagePreview?: number;
  title?: TextKey;
  closeDoc: () => void;
};

/** A PDF over the whole screen. */
export const PreviewPdf = (props: PreviewPdfProps) => (props.isVisible ? <Preview {...props} /> : null);

function Preview({ uriPreview, singlePage, pagePreview, title, closeDoc }: PreviewPdfProps) {
  const [isLoading, setIsLoading] = useState(!singlePage);
  return (
    <OverPage animationType="slide" onClose={closeDoc}>
      <HeaderRow
        title={title && strings(title)}
        end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={closeDoc} />}
      />
      <View style={styles.document}>
        <PdfFrame
          address={uriPreview}
          isSingle={singlePage}
          page={singlePage ? pagePreview : 1}
          onLoaded={() => setIsLoading(false)}
          onFailed={() => setIsLoading(false)}
          style={styles.document}
        />
        <PageLoader isLoading={isLoading} />
      </View>
    </OverPage>
  );
}

const styles = StyleSheet.create({
  document: { flex: 1, backgroundColor: tone.page },
});
