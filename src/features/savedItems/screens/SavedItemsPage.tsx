import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { OutcomePage } from '#/components/pages/OutcomePage';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import type { routes } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';
import { useScreenTrail } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { type Marked, useMarked } from '../useMarked';
import { useWaysOut } from '../useWaysOut';
import { MarkedListings, PlanRows } from '../widgets/lists';
import { ConnectBroker, SavedPropertyBanner } from '../widgets/requirementEntries';
import { TwoTabs } from '../widgets/TwoTabs';

const isHomeForSale = ({ propertyInfo, projectInfo }: ListingRecord) =>
  propertyInfo?.propertyFor === consts.PROPERTY_BUY && !projectInfo;

/** Everything that the person has saved. */
export const SavedItemsPage = ({ route }: ScreenProps<'SAVED_ITEMS_PAGE_ROUTE'>) => {
  const { auctionsTab, params: told } = route?.params ?? {};
  return (
    <SavedItems
      startsOnPlans={auctionsTab || Boolean(told?.tabIndex)}
      previousScreen={told?.previousScreen}
    />
  );
};

export const FavoritePage = ({ route }: ScreenProps<typeof routes.FAVORITE_PAGE_ROUTE>) => (
  <SavedItems previousScreen={route?.params?.params?.sourcePage} />
);

type SavedItemsProps = { startsOnPlans?: boolean; previousScreen?: string };

function SavedItems({ startsOnPlans, previousScreen }: SavedItemsProps) {
  const { listings, plans } = useMarked('saved');
  useScreenTrail(events.SAVED_ITEMS, previous => {
    trackEventName(events.MYPROFILE_SAVEDITEMS_REACHED, {
      Previous_screen: previous,
      Screen_name: events.SAVED_ITEMS,
    });
    trackEventName(events.SAVEDITEMS_REACHED, {
      [params.PREVIOUS_SCREEN]: consts.HOME,
      [params.SCREEN_TYPE]: consts.SAVEDITEMS,
    });
  });
  return (
    <TwoTabs
      title={strings('savedItems.title')}
      counts={[listings.rows?.length ?? 0, plans.rows?.length ?? 0]}
      startsOnPlans={startsOnPlans}
      draw={{
        listings: () => <FavPropertiesView pages={listings} previousScreen={previousScreen} />,
        plans: () => <FavMuhakatatView pages={plans} />,
      }}
    />
  );
}

type ViewProps = { pages: Marked['listings']; previousScreen?: string };

function FavPropertiesView({ pages, previousScreen }: ViewProps) {
  const { homes } = useWaysOut();
  return (
    <MarkedListings
      pages={pages}
      screen={consts.FAVORITE_PAGE}
      previous={previousScreen}
      inserts={[
        {
          when: (row, index) => index === 0 && isHomeForSale(row),
          draw: row => <SavedPropertyBanner firstSavedProperty={row} />,
        },
      ]}
      empty={
        <View testID="empty" style={styles.empty}>
          <OutcomePage
            frame="block"
            tone="empty"
            picture={files.saved}
            title={strings('favourite.noFavTitle')}
            lines={[strings('favourite.noFavSubTitle')]}
            buttons={[{ ...homes, look: 'outlined' }]}
          />
          <ConnectBroker />
        </View>
      }
    />
  );
}

function FavMuhakatatView({ pages }: ViewProps) {
  const { plans } = useWaysOut();
  return (
    <PlanRows
      pages={pages}
      screen={consts.FAVORITE}
      empty={
        <OutcomePage
          frame="body"
          tone="empty"
          picture={files.saved}
          title={strings('favourite.noMuhakatatFavTitle')}
          buttons={[plans]}
        />
      }
    />
  );
}

const styles = StyleSheet.create({ empty: { gap: 16 } });
