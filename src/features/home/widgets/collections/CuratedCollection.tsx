import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { Touch } from '#/components/buttons/Touch';
import { Rail } from '#/components/lists/Rail';
import { Picture } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import {
  type Collection,
  collectionLocation,
  collectionSearch,
  collectionTitle,
} from '#/domain/search/collections';
import { CuratedCollectionSkeleton } from '#/features/abroad/widgets/placeholders';
import { useOpenSearch } from '#/features/results/useOpenSearch';
import { selectRegions, selectSearch } from '#/features/search/selectors';
import { updateLocation } from '#/features/search/state/context';
import { useWindowWidth } from '#/platform/windowSize';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { useAsk } from '#/state/useAsk';
import { fetchCuratedCollectionData, selectCollections } from '../../state/collections';

/** Ready-made searches, each as a tall picture. */
export function CuratedCollection({ headerText }: { headerText: string }) {
  const { curatedList = [], isFetching } = useApp(selectCollections);
  const width = Math.round(0.7 * useWindowWidth());
  useAsk(fetchCuratedCollectionData());
  if (!curatedList.length) return isFetching ? <CuratedCollectionSkeleton /> : null;
  return (
    <Rail
      title={headerText}
      items={curatedList}
      keyOf={({ id }, index) => id ?? index}
      draw={collection => <Poster collection={collection} width={width} />}
    />
  );
}

function Poster({ collection, width }: { collection: Collection; width: number }) {
  const store = useStore() as AppStore;
  const openSearch = useOpenSearch();
  const { id, title, image, cityId, categ, propertyTypeData } = collection;
  const { what, city } = collectionTitle(collection);
  const open = () => {
    const state = store.getState();
    const cities = selectRegions(state);
    const { locationInfo } = selectSearch(state);
    if (locationInfo) store.dispatch(updateLocation(collectionLocation(collection, locationInfo, cities)));
    openSearch(collectionSearch(collection, cities));
    trackEventName(events.LISTING_CARD_CLICKED_EVENT, {
      screen_name: events.HOME_SCREEN,
      property_id: id,
      city_id: cityId,
      service: categ,
      property_type: propertyTypeData,
      property_category: consts.DOMESTIC,
      tab_name: categ,
      city: title,
    });
  };
  return (
    <Touch
      role="link"
      aria-label={title || strings('action.open')}
      isLarge
      onPress={open}
      style={[styles.poster, { width, height: width / 0.72 }]}
    >
      <Picture source={image} fit="cover" style={styles.picture} />
      <LinearGradient colors={[faded(tone.ink, 0), faded(tone.ink, 0.85)]} style={styles.shade} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.what}>
          {what}
        </Text>
        {city ? (
          <Text numberOfLines={1} style={styles.city}>
            {`${strings('app.in')} ${city}`}
          </Text>
        ) : null}
      </View>
    </Touch>
  );
}

const styles = StyleSheet.create({
  poster: { borderRadius: 16, overflow: 'hidden', backgroundColor: tone.mist },
  picture: { width: '100%', height: '100%' },
  shade: { position: 'absolute', bottom: 0, start: 0, end: 0, height: 155, pointerEvents: 'none' },
  words: { position: 'absolute', bottom: 0, start: 0, end: 0, padding: 16 },
  what: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), color: tone.white },
  city: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraLarge(), color: tone.white },
});
