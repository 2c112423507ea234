import { type Sample, say } from '#/components/samples';
import { PdfViewer } from './PdfViewer';

const files = [{ entityId: 100_006, name: 'brochure-1.pdf' }];

export const samples: Sample[] = [
  {
    name: 'PdfViewer',
    element: <PdfViewer text={say('كتيّب المشروع', 'Brochure')} brochure={files} masterPlan={files} />,
  },
];
