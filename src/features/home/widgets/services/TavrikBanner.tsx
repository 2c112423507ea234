import { useStore } from 'react-redux';
import { PromoBanner } from '#/components/lists/PromoBanner';
import { countryItem, openStored } from '#/domain/search/recentSearches';
import { usePropertyBanners } from '#/features/banners/usePropertyBanners';
import { useOpenSearch } from '#/features/results/useOpenSearch';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';
import { selectHome } from '../../state/home';

/** The valuation banner; a tap searches as the person searched last, else for homes in the whole country. */
export function TavrikBanner() {
  const store = useStore() as AppStore;
  const openSearch = useOpenSearch();
  const picture = usePropertyBanners()?.body_content?.tavrik?.homePageImage;
  const open = () => {
    const last = selectHome(store.getState()).popularSearchData?.recentSearches?.[0];
    openSearch(openStored(last ?? countryItem('home.countryName', 'home.buy')));
  };
  return (
    <PromoBanner
      picture={picture}
      ratio={375 / 180}
      label={strings('homeRevamp.valuationBanner')}
      event={[events.BANNER_CLICKED_EVENT, { banner_type: 'tavrik', screen_type: events.HOME_SCREEN }]}
      onPress={open}
      style={{ marginHorizontal: 16 }}
    />
  );
}
