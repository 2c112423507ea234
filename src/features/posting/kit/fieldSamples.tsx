import { useState } from 'react';
import { DISTRICTS, type Sample } from '#/components/samples';
import { ZOZI_WIDGET_ID } from '#/domain/posting/description';
import { strings } from '#/services/texts';
import { PropertyVerficationCard } from '../steps/verification/PropertyVerficationCard';
import { RadioButton } from '../widgets/fields/RadioButton';
import { SelectionWidget } from '../widgets/fields/SelectionWidget';
import { SelectionWidgetImageUpload } from './SelectionWidgetImageUpload';
import { type ProofOption, SelectionWidgetNumber } from './SelectionWidgetNumber';

function NumberCard() {
  const [options, setOptions] = useState<ProofOption[]>([{ type: ZOZI_WIDGET_ID }]);
  const title = strings('postProperty.form.zoziAuthNo');
  return (
    <SelectionWidgetNumber
      title={title}
      widgetState={options}
      setWidgetState={setOptions}
      onChangeInput={() => {}}
    />
  );
}

function UploadCard() {
  const [documents, setDocuments] = useState([{ name: 'deed.pdf' }]);
  return (
    <SelectionWidgetImageUpload
      title={strings('postProperty.form.uploadDocs')}
      desText={strings('postProperty.amenities.uploadDocDescription')}
      selectedDoc={documents}
      uploadDoc={() => setDocuments([{ name: 'deed.pdf' }, { name: 'authorisation.PDF' }])}
      onRemove={index => setDocuments(documents.filter((_, at) => at !== index))}
    />
  );
}

export const samples: Sample[] = [
  { name: 'RadioButton', element: <RadioButton /> },
  { name: 'SelectionWidget', element: <SelectionWidget title={DISTRICTS[0]} desText={DISTRICTS[1]} /> },
  { name: 'SelectionWidgetNumber', element: <NumberCard /> },
  { name: 'SelectionWidgetImageUpload', element: <UploadCard /> },
  {
    name: 'PropertyVerficationCard',
    element: <PropertyVerficationCard isCondtrained isHalt isTestament isPawned />,
  },
];
