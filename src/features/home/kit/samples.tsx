import { useState } from 'react';
import { Press } from '#/components/buttons/Press';
import { type Sample, say } from '#/components/samples';
import { CityZoneSearchModal } from '../widgets/places/CityZoneSearchModal';

function OlderSearch() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Press look="soft" text={say('البحث في مدينة', 'Search in a city')} onPress={() => setIsOpen(true)} />
      {isOpen ? <CityZoneSearchModal onClose={() => setIsOpen(false)} /> : null}
    </>
  );
}

export const samples: Sample[] = [
  { name: 'CityZoneSearchModal: without the new search', element: <OlderSearch /> },
];
