import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PickList } from '#/components/choices/PickList';
import { type City, locationTypes, returnSaudiRegionSelected } from '#/domain/places/places';
import { projectCitySections } from '#/domain/places/projectCities';
import { selectTotalCities } from '#/features/search/selectors';
import { getTotalCities } from '#/features/search/state/cities';
import { useSearchCopy } from '#/features/search/state/copies';
import { isProjectFilterChanged } from '#/features/search/state/projects';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { Awaited } from '../Awaited';
import { CityPicker } from './CityPicker';

type Props = {
  openSearchByIdModal: boolean;
  setOpenSearchByIdModal?: (isOpen: boolean) => void;
  /** The page's name in analytics events. */
  screenName?: string;
};

/** The city picker of the projects tab. */
export const ProjectMasterplanLocationModal = ({ openSearchByIdModal, ...props }: Props) =>
  openSearchByIdModal ? <ProjectCities {...props} /> : null;

function ProjectCities({ setOpenSearchByIdModal, screenName = '' }: Omit<Props, 'openSearchByIdModal'>) {
  const dispatch = useAppDispatch();
  const { places, purpose, category, apply } = useSearchCopy('projects');
  const cities = useTotalCities(purpose);
  const screen = { [params.SCREEN_TYPE]: screenName, previous_screen: screenName };
  const close = () => setOpenSearchByIdModal?.(false);

  const back = () => {
    close();
    const [first] = places;
    trackEventName(events.SEARCH_BACK_EVENT, screen, {
      city: first?.city ?? '',
      city_id: first?.cityId ?? '',
    });
  };
  const pick = (text: string, city?: City) => {
    for (const name of [events.PP_SEARCH_EVENT, events.CITY_DROPDOWN_CLICKED])
      trackEventName(name, screen, {
        search_keyword: text,
        search_type: 'City',
        search_result_clicked: city?.title ?? strings('search.allSaudi'),
        search_result_displayed: city?.compoundCount ?? 0,
        service: purpose,
        popular_city: city?.popular,
        city: city?.city,
        city_id: city?.cityId,
        [events.SEARCH_FROM]: events.FROM_PROJECT,
      });
    dispatch(isProjectFilterChanged(true));
    const title = city?.city ?? city?.title ?? '';
    apply({
      places: city
        ? [{ locationType: locationTypes.CITY, ...city, title, srpTitle: title }]
        : returnSaudiRegionSelected(),
    });
    close();
  };

  return (
    <CityPicker hint={strings('postProperty.form.SearchCity')} onClose={close} onBack={back}>
      {text => (
        <View style={[styles.list, !cities.found && styles.waiting]}>
          <Awaited list={cities}>
            {found => (
              <PickList
                sections={projectCitySections(found, category, text)}
                find={text}
                onPick={({ city }) => pick(text, city)}
              />
            )}
          </Awaited>
        </View>
      )}
    </CityPicker>
  );
}

/** Requests the cities anew, as their counts depend on the purpose; the held ones show meanwhile. */
function useTotalCities(propertyFor: string) {
  const found = useApp(selectTotalCities);
  const [hasEnded, setHasEnded] = useState(false);
  const end = () => setHasEnded(true);
  const { send } = useAnswer(getTotalCities.type, { ok: end, failed: end });
  const retry = () => {
    setHasEnded(false);
    send({ data: { param: { propertyFor } } });
  };
  const load = useEffectEvent(retry);
  useEffect(() => load(), []);
  return { found, hasFailed: hasEnded && !found, retry };
}

const styles = StyleSheet.create({ list: { flex: 1 }, waiting: { padding: 16 } });
