import { StyleSheet, View } from 'react-native';
import { PickList, type PickRow } from '#/components/choices/PickList';
import { showBanner } from '#/components/notices/Banner';
import type { City } from '#/domain/places/places';
import { Awaited } from '#/features/places/widgets/Awaited';
import { CityPicker } from '#/features/places/widgets/cities/CityPicker';
import { selectSession } from '#/features/session/selectors';
import { updateAuctionLocation } from '#/features/session/state/user';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAuctionCities, useFoundCities } from './useAuctionCities';

type Row = PickRow & { city?: City };

const WHOLE_COUNTRY = 'country';
const NOTICE_TIME = 2000;
const hasAuctions = ({ propertyCount = 0 }: City) => propertyCount > 0;

function sectionsOf(cities: readonly City[], hasCounts: boolean) {
  const rowOf =
    (section: string) =>
    (city: City): Row => ({
      id: `${section} ${city.cityId}`,
      text: city.title,
      end: hasCounts ? String(city.auctionCount || strings('auctionList.noProperty')) : undefined,
      city,
    });
  const popular = cities
    .filter(city => city.popular)
    .sort((one, other) => Number(one.cityId) - Number(other.cityId));
  return {
    country: { rows: [{ id: WHOLE_COUNTRY, text: strings('auctionList.allOfSaudi') }] as Row[] },
    popular: { title: strings('auctionList.popularCity'), rows: popular.map(rowOf('popular')) },
    all: { title: strings('auctionList.allCity'), rows: cities.map(rowOf('all')) },
  };
}

type Props = {
  onClose: () => void;
  /** The counts are of all sellers and statuses, so they are left out while only some are looked at. */
  hasCounts: boolean;
};

/** Chooses the city whose auctions are listed. */
export const AutoSearch = ({ onClose, hasCounts }: Props) => (
  <CityPicker hint={strings('auctionList.searchCity')} onClose={onClose}>
    {text => <Cities text={text} onClose={onClose} hasCounts={hasCounts} />}
  </CityPicker>
);

function Cities({ text, onClose, hasCounts }: Props & { text: string }) {
  const dispatch = useAppDispatch();
  const cities = useAuctionCities();
  const found = useFoundCities(text);
  const chosen = useApp(state => selectSession(state).auctionLocationInfo?.cityId);
  const pick = ({ text: title, city }: Row) => {
    trackEventName(events.AUCTION_SEARCH_CLICKED_EVENT, {
      search_keyword: text,
      search_result_clicked: title,
      search_result_displayed: city?.auctionCount,
    });
    if (city && !hasAuctions(city))
      return showBanner({
        title: strings('auctionList.noAuctionsIn', { city: title }),
        autoHide: NOTICE_TIME,
      });
    dispatch(updateAuctionLocation({ cityName: title, cityNameAr: title, cityId: city?.cityId ?? '' }));
    onClose();
  };
  return (
    <View style={[styles.list, !cities.found && styles.waiting]}>
      <Awaited list={cities}>
        {all => {
          // Until the server has found something for the text, the cities known already are searched.
          const sections = sectionsOf((text.trim() && found) || all, hasCounts);
          return (
            <PickList
              sections={
                text.trim()
                  ? [{ rows: sections.all.rows, isFound: Boolean(found) }]
                  : [sections.country, sections.popular, sections.all]
              }
              find={text}
              chosen={[chosen ? `all ${chosen}` : WHOLE_COUNTRY]}
              onPick={pick}
            />
          );
        }}
      </Awaited>
    </View>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 }, waiting: { padding: 16 } });
