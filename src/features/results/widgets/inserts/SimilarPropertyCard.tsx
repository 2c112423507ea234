import { StyleSheet, View } from 'react-native';
import { Rail } from '#/components/lists/Rail';
import { tone } from '#/components/theme/colors';
import { listingEvent } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { viewOf } from '#/features/listings/place';
import { fetchSimilerPropertiesForSRP } from '#/features/listings/state/similar';
import { ListingCard } from '#/features/listings/widgets/ListingCard';
import { isRTL } from '#/platform/direction';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { isHeld } from '#/state/answersSlice';

const MOST = consts.MIN_PERSONALIZE_COUNT;
const PLACE = { screen: consts.SRP_LIST_PAGE, previous: consts.SRP_LIST_PAGE };

/** "Similar property in" where there is only one; Arabic says it in the same way for any number. */
const headOf = (count: number, district = '') => {
  const head = strings('homeRevamp.similarProperties');
  return `${count === 1 ? head.replace(/(propert)ies/i, '$1y') : head} ${district}`.trim();
};

type SimilarPropertyCardProps = {
  /** The place of the row in the list, and its listing. */
  _index: number;
  itemData: ListingRecord;
};

/** Homes like the one that was opened last; they show under its card only. */
export function SimilarPropertyCard({ _index, itemData }: SimilarPropertyCardProps) {
  const homes = useApp(state => {
    const { propertyCardSrpIndex, similarPropertyForSrpData } = state.propertyListReducer;
    // After another search, another listing stands in its place.
    const isAsked =
      propertyCardSrpIndex === _index && isHeld(state, fetchSimilerPropertiesForSRP.type, itemData.id);
    return isAsked ? similarPropertyForSrpData.properties : undefined;
  });
  return homes?.length ? <Similar itemData={itemData} homes={homes} /> : null;
}

type SimilarProps = { itemData: ListingRecord; homes: readonly ListingRecord[] };

function Similar({ homes, itemData }: SimilarProps) {
  const navigation = useAppNavigation();
  const view = viewOf(itemData);
  const seeAll = () => {
    navigation.navigate(routes.EXPAND_LIST_VIEW, {
      heading: strings('detailCarousal.similerProperty'),
      data: homes,
      screenName: routes.EXPAND_LIST_VIEW,
    });
    trackEventName(events.SIMILAR_SECTION_SEEALL_CLICKED, {
      [params.SCREEN_TYPE]: consts.SRP_LIST_PAGE,
      [params.PREVIOUS_SCREEN]: consts.HOME_SCREEN_PAGE,
      ...listingEvent(view),
    });
  };
  return (
    <View style={styles.section}>
      <View style={styles.pointer} />
      <Rail
        title={headOf(homes.length, view.info.district)}
        items={homes.slice(0, MOST)}
        keyOf={({ id }, index) => `${id}-${index}`}
        seeAll={homes.length > MOST ? seeAll : null}
        draw={(home, index) => (
          <ListingCard
            view={viewOf(home)}
            look="similar"
            place={PLACE}
            index={index}
            isAlone={homes.length === 1}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    marginBottom: 16,
    paddingVertical: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  /** Points at the card above. */
  pointer: {
    position: 'absolute',
    top: -8,
    start: 44,
    width: 15,
    height: 15,
    borderTopWidth: 1,
    borderStartWidth: 1,
    borderColor: tone.line,
    backgroundColor: tone.white,
    // The corner between its two lines is the upper one in both directions.
    transform: [{ rotate: isRTL() ? '-45deg' : '45deg' }],
  },
});
