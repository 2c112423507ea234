import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageFailure, PageLoader } from '#/components/pages/WebPage';
import { tone } from '#/components/theme/colors';
import type { PdfFrameProps } from '#/platform/frames';
import { PdfFrame } from '#/platform/PdfFrame';

/** A PDF, one page a screen, with a loader and a retry. */
export function PdfPages({ onLoaded, ...frame }: PdfFrameProps) {
  const [face, setFace] = useState<'loading' | 'shown' | 'failed'>('loading');
  if (face === 'failed') return <PageFailure onRetry={() => setFace('loading')} />;
  return (
    <View style={styles.pages}>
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
      <PageLoader isLoading={face === 'loading'} isDark />
    </View>
  );
}

const styles = StyleSheet.create({ pages: { flex: 1, backgroundColor: tone.ink } });
