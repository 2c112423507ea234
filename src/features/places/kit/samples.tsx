/*
 * Lists named example elements for the widgets of this folder, filled with one city and invented
 * counts. Counts of 0 stand beside others to show the shaded look: 320 and 0 for the cards, and 12
 * times the id for the tiles except zone 2. Zone 3 shows as chosen because no city ids are passed,
 * and two missing ids match.
 */
import { View } from 'react-native';
import { DISTRICTS, type Sample, say } from '#/components/samples';
import { largeCities } from '#/domain/places/geography';
import { NewSearchProperty } from './NewSearchProperty';
import { LocationCard, ZoneTile } from './placeCards';
import { SearchField } from './SearchField';

const nothing = () => {};
/**
 * The first large city must have `zones`, since the tiles are mapped from them.
 */
const [riyadh] = largeCities;
/**
 * Has zones but no zone name, so both `SearchField` samples show the hint.
 */
const locationInfo = { cityName: riyadh.name, cityNameAr: riyadh.ar_name, hasZone: true };
const zoneHint = say('اختر المنطقة', 'Choose a zone');
const homes = say('عقار', 'homes');

/** Ways to choose a place that no page has at present. */
export const samples: Sample[] = [
  {
    name: 'SearchField',
    element: <SearchField locationInfo={locationInfo} zoneHint={zoneHint} listSwitchButton />,
  },
  {
    name: 'SearchField: city and zone apart',
    element: <SearchField locationInfo={locationInfo} zoneHint={zoneHint} circularSearchViewEnable />,
  },
  {
    name: 'LocationCard',
    element: (
      <View>
        {[320, 0].map((property_count, i) => (
          <LocationCard
            key={property_count}
            item={{ name: DISTRICTS[i], ar_name: DISTRICTS[i], property_count }}
            countAfterText={` ${homes}`}
            onPress={nothing}
          />
        ))}
      </View>
    ),
  },
  {
    name: 'ZoneTile',
    element: (
      <View style={{ gap: 8 }}>
        {riyadh.zones.map(({ id, name, ar_name }) => (
          <ZoneTile
            key={id}
            zoneId={id}
            title={say(ar_name, name)}
            count={id === 2 ? 0 : 12 * id}
            propCount={`${id === 2 ? 0 : 12 * id} ${homes}`}
            slectedZoneId={3}
            onZoneClick={nothing}
          />
        ))}
      </View>
    ),
  },
  { name: 'NewSearchProperty', element: <NewSearchProperty />, isWide: true },
];
