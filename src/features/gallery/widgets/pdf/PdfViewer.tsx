import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { RoundButton } from '#/components/buttons/RoundButton';
import { Menu } from '#/components/lists/Menu';
import { DetailSection } from '#/components/pages/DetailSection';
import { PageLoader } from '#/components/pages/WebPage';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import type { Id } from '#/domain/listing/listingRecord';
import { getPdfUrl } from '#/domain/listing/media';
import { PdfFrame } from '#/platform/PdfFrame';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { downloadPdf, saveAndTell } from '../../files';
import { PreviewPdf } from './PreviewPdf';

type Files = readonly { entityId: Id; name: string }[];
type PdfViewerProps = { text?: string; brochure?: Files; masterPlan?: Files };

const firstAddress = (folder: string, [file]: Files = []) =>
  file && getPdfUrl(file.entityId, folder, file.name, true);

/** A project's brochure page by page, and downloads of it and of the master plan. */
export function PdfViewer({ text, brochure, masterPlan }: PdfViewerProps) {
  const brochureAddress = firstAddress(consts.PDF_TYPE_BROCHURE, brochure);
  const planAddress = firstAddress(consts.PDF_TYPE_FLOOR_PLANS, masterPlan);
  return (
    <DetailSection title={text}>
      {brochureAddress ? (
        <>
          <Brochure key={brochureAddress} address={brochureAddress} />
          <Press
            look="outlined"
            icon={ICONOGRAPHY.DOWNLOAD}
            text={strings('compound.downloadBrochure')}
            onPress={() => downloadPdf(brochureAddress)}
          />
        </>
      ) : null}
      {planAddress ? (
        <Menu
          as="card"
          rows={[
            {
              id: 'masterPlan',
              title: strings('compound.masterPlan'),
              text: strings('compound.masterPlanText'),
              end: <Picture source={ICONOGRAPHY.DOWNLOAD} size={22} tint={tone.accent} />,
              onPress: () => saveAndTell(planAddress, 'masterPlan.pdf', 'compound.downloadMasterPlan'),
            },
          ]}
        />
      ) : null}
    </DetailSection>
  );
}

function Brochure({ address }: { address: string }) {
  /** Undefined while loading; 0 after a failure. */
  const [count, setCount] = useState<number>();
  const [page, setPage] = useState(1);
  const [isVisible, setIsVisible] = useState(false);
  return (
    <View style={styles.frame}>
      <PdfFrame
        address={address}
        page={page}
        isSideways
        onLoaded={setCount}
        onFailed={() => setCount(0)}
        onPage={setPage}
        onPress={tapped => {
          setPage(tapped);
          setIsVisible(true);
        }}
        style={styles.pages}
      />
      {count && page > 1 ? (
        <RoundButton
          look="disc"
          size={32}
          source={ICONOGRAPHY.CHEVRONLEFT}
          turns
          label={strings('action.previous')}
          style={[styles.turn, styles.previous]}
          onPress={() => setPage(page - 1)}
        />
      ) : null}
      {count && page < count ? (
        <RoundButton
          look="disc"
          size={32}
          source={ICONOGRAPHY.CHEVRONRIGHT}
          turns
          label={strings('action.next')}
          style={[styles.turn, styles.next]}
          onPress={() => setPage(page + 1)}
        />
      ) : null}
      <PageLoader isLoading={count === undefined} />
      <PreviewPdf
        singlePage
        isVisible={isVisible}
        uriPreview={address}
        pagePreview={page}
        closeDoc={() => setIsVisible(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: 300, overflow: 'hidden', borderRadius: 16 },
  pages: { flex: 1, backgroundColor: tone.page },
  turn: { position: 'absolute', top: 134 },
  previous: { start: 10 },
  next: { end: 10 },
});
