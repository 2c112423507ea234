import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page } from '#/components/pages/Page';
import { WebPage } from '#/components/pages/WebPage';
import { isPdf, listedDocuments } from '#/domain/listing/galleryFiles';
import { listingEvent } from '#/domain/listing/listing';
import { ContactLayout } from '#/features/leads/widgets/ContactLayout';
import type { BlockProps } from '#/features/listings/openListing';
import { DetailHeader } from '#/features/listings/widgets/header/DetailHeader';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { gridParams, listingOf } from '../useGallery';
import { DarkPage, NoMedia } from '../widgets/DarkPage';
import { FloorImages } from '../widgets/FloorImages';
import { MediaGrid } from '../widgets/grid/MediaGrid';
import { TabStrip } from '../widgets/TabStrip';

function Sections({ listing }: BlockProps) {
  const { view, record, place } = listing;
  const navigation = useAppNavigation();
  const [selectedItem, setSelectedItem] = useState('gallery');
  const galleryFiles = record.propertyFiles?.gallery ?? [];
  const { floorPlan, brochure } = listedDocuments(view, record);
  const sections = (
    [
      ['360View', record.external360Link],
      ['floorPlan', floorPlan],
      ['gallery', undefined],
      ['brochure', brochure],
    ] as const
  )
    .filter(([keys, directUrl]) => (keys === 'gallery' ? galleryFiles.length : directUrl))
    .map(([keys, directUrl]) => ({ keys, directUrl, title: strings(`bigGallery.${keys}`) }));
  const current = sections.find(({ keys }) => keys === selectedItem);
  const uri = current?.directUrl;

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each listing and opener
  useEffect(() => {
    trackEventName(
      place.screen === consts.INTERNATIONAL_PAGE
        ? events.GALLERY_OPEN_INTERNATIONAL_PROP_DETAILS_EVENT
        : events.GALLERY_OPEN_PROP_DETAILS_EVENT,
      listingEvent(view),
      { property_id: view.id, district_id: view.info.districId ?? view.info.districtId },
    );
  }, [view.id, place.screen]);

  const open = (selectedIndex: number) =>
    navigation.navigate(routes.PROPERTY_BIG_GALLERY_ROUTE, { ...gridParams(listing), selectedIndex });

  return (
    <Page testID="gridGallery">
      <DetailHeader listing={listing} />
      {sections.length ? (
        <TabStrip tabs={sections} current={current} onChoose={({ keys }) => setSelectedItem(keys)} />
      ) : null}
      <View style={styles.body}>
        {!uri ? (
          <MediaGrid view={view} galleryFiles={galleryFiles} onOpen={open} />
        ) : selectedItem === '360View' || isPdf(uri) ? (
          <WebPage
            key={uri}
            source={{ uri }}
            title={current.title}
            isDocument={selectedItem !== '360View'}
            isForeign={selectedItem === '360View'}
          />
        ) : (
          <DarkPage testID="documentImage">
            <FloorImages key={uri} address={uri} />
          </DarkPage>
        )}
      </View>
      {view.kind === 'auction' ? null : <ContactLayout listing={listing} />}
    </Page>
  );
}

/** A listing's media as a scrolling grid, with its 360° view and documents as further tabs. */
export function GridGallery({ route }: ScreenProps<'PROPERTY_GRID_GALLERY_ROUTE'>) {
  const { data, ...rest } = route?.params ?? {};
  return data ? <Sections listing={listingOf({ data, ...rest })} /> : <NoMedia />;
}

const styles = StyleSheet.create({ body: { flex: 1 } });
