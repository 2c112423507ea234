import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageFailure, PageLoader } from '#/components/pages/WebPage';
import { tone } from '#/components/theme/colors';
import type { PdfFrameProps } from '#/platform/frames';
import { PdfFrame } from '#/platform/PdfFrame';
import { TOP_BAR } from '../TopDescription';

/** A PDF below the title bar, one page a screen, with a loader and a retry. */
export function PdfPages({ onLoaded, ...frame }: PdfFrameProps) {
  const [face, setFace] = useState<'loading' | 'shown' | 'failed'>('loading');
  return (
    <View style={styles.belowBar}>
      {face === 'failed' ? (
        <PageFailure onRetry={() => setFace('loading')} />
      ) : (
        <PdfFrame
          {...frame}
          isSideways
          onLoaded={count => {
            setFace('shown');
            onLoaded?.(count);
          }}
          onFailed={() => setFace('failed')}
          style={styles.pages}
        />
      )}
      <PageLoader isLoading={face === 'loading'} isDark />
    </View>
  );
}

const styles = StyleSheet.create({
  belowBar: { flex: 1, marginTop: TOP_BAR },
  pages: { flex: 1, backgroundColor: tone.ink },
});
