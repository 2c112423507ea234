import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { showBanner } from '#/components/notices/Banner';
import { Notice } from '#/components/notices/Notice';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { calcDistance } from '#/domain/places/geography';
import type { BasicSection, LocationSection } from '#/domain/posting/sections';
import { API_KEY_PROPERTY_LOCATION } from '#/domain/posting/steps';
import { DEFAULT_POINT } from '#/features/maps/location';
import { usePickedPoint } from '#/features/maps/usePickedPoint';
import { ExpandMapLocation } from '#/features/maps/widgets/picker/ExpandMapLocation';
import { MapBoxMapComponent } from '#/features/maps/widgets/picker/MapBoxMapComponent';
import { SearchLocationInput } from '#/features/maps/widgets/search/SearchLocationInput';
import { afterAwake } from '#/platform/awake';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { events } from '#/services/names/events';
import type { Place } from '#/services/placeService/client';
import { useCurrentScreen } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

import { type OpenStep, useStep } from '../../useStep';
import { StepFrame } from '../../widgets/form/StepFrame';
import type { StepProps } from '../stepProps';
import { useListingArea } from './useListingArea';

/** Places the listing: the user moves the map under the pin, or searches for a place. */
export function PropertyLocation(props: StepProps) {
  const basics = useApp(state => state.postPropertyReducer.propertyBasicDetails);
  const step = useStep({ name: 'location' }, props);
  return step.isRead ? <Picker step={step} basics={basics ?? undefined} /> : <StepFrame step={step} />;
}

/** In kilometres; no district lies so far from the rest of its city. */
const FAR = 50;
/** The longest time that Next waits for an address, in milliseconds. */
const SHORTLY = 3000;

function Picker({ step, basics }: { step: OpenStep<'location'>; basics?: BasicSection }) {
  const typed = step.typed as LocationSection | undefined;
  const { placed = {}, section = {} } = step;
  const hasMoved = placed.cityId && !same(placed.cityId, basics?.cityId);
  const old = placed.lat ? placed : section;
  const { lat, long, address, exactLocation: wasExact } = typed ?? (hasMoved ? {} : old);
  const { point, name, isNaming, retry, zoom, hold, follow } = usePickedPoint(
    lat && long ? { point: [long, lat], name: address } : undefined,
  );
  const [exactLocation, setExactLocation] = useState(Boolean(wasExact));
  const [isEnlarged, setIsEnlarged] = useState(false);
  const screen = useCurrentScreen();
  const area = useListingArea(basics);
  const isFar = point && area !== DEFAULT_POINT && calcDistance(point[1], point[0], area[1], area[0]) > FAR;

  // Whoever leaves before placing it anew would find it in the old city, or never be asked again. Who returns to the old
  // city, having left it by a slip, finds it where it was.
  const [isLeftBehind] = useState(() => Boolean(section.lat && (hasMoved || placed.lat)));
  const canFollow = isLeftBehind && area !== DEFAULT_POINT;
  const bringAlong = useEffectEvent(() => {
    step.onPlaced?.({ ...old, cityId: placed.cityId });
    const centre = { address: '', lat: area[1], long: area[0], exactLocation: false };
    step.save(hasMoved ? centre : place, { ok() {}, failed() {} });
  });
  useEffect(() => {
    if (canFollow) bringAlong();
  }, [canFollow]);

  const noteSearch = (place: Place) => {
    setExactLocation(true);
    trackEventName(events.PP_LOCATION_SEARCHED, {
      address: place.name ?? '',
      Previous_screen: screen,
      Screen_Name: API_KEY_PROPERTY_LOCATION,
    });
  };
  const place = { address: name, lat: point?.[1], long: point?.[0], exactLocation };
  const [begun] = useState(point);
  const keep = useEffectEvent(() => {
    if (point !== begun) step.keepTyped(place);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever another place is picked
  useEffect(() => keep(), [point, name]);
  /** Next was pressed before the address had come. */
  const [isDue, setIsDue] = useState(false);
  const save = useEffectEvent(() => {
    setIsDue(false);
    step.save(place, {
      ok() {
        step.onPlaced?.({ cityId: basics?.cityId });
        step.finish();
      },
    });
    trackEventName(events.PP_PROP_LOCATION_EVENT, { Location: name });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another point needs its own address
  useEffect(() => {
    if (!isDue) return;
    if (isNaming) return afterAwake(SHORTLY, () => save());
    save();
  }, [isDue, isNaming, point]);
  // Whoever goes back meanwhile has taken that press back.
  useEffect(() => () => setIsDue(false), []);
  const next = () => {
    if (!place.lat || !place.long) {
      showBanner({ title: strings('postProperty.form.locationError'), autoHide: true, hideOnPress: true });
      return;
    }
    retry();
    setIsDue(true);
  };

  return (
    <StepFrame step={step} scrolls={false} onNext={next} footer={{ isbuttonloader: isDue }}>
      {isFar ? (
        <Notice look="warning" isUrgent text={strings('postProperty.field.farPin')} style={styles.far} />
      ) : (
        <Text style={styles.hint}>{strings('postProperty.field.locationHint')}</Text>
      )}
      <MapBoxMapComponent cityName={name} centerCordinates={point ?? area} handlelocationCords={follow}>
        <RoundButton
          look="disc"
          source={ICONOGRAPHY.ENLARGE}
          label={strings('postProperty.field.enlargeMap')}
          size={44}
          iconSize={16}
          color={tone.white}
          turns
          onPress={() => setIsEnlarged(true)}
          style={styles.enlarge}
        />
        <SearchLocationInput
          cityName={name}
          near={area}
          onPlace={place => {
            hold(place);
            noteSearch(place);
          }}
        />
      </MapBoxMapComponent>
      <ExpandMapLocation
        visible={isEnlarged}
        // What nobody has chosen can't be confirmed.
        location={point && { lat: point[1], lng: point[0] }}
        addressText={name}
        area={area}
        zoom={zoom}
        onPress={() => setIsEnlarged(false)}
        onSearched={noteSearch}
        // A point that is confirmed before its address has arrived needs another look-up.
        confirmLocation={(to, text) =>
          text ? hold({ point: [to.lng, to.lat], name: text }) : follow([to.lng, to.lat])
        }
      />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  far: { marginHorizontal: 16, marginVertical: 12 },
  hint: { ...fontSize.fontSizeRegular(), paddingHorizontal: 16, paddingVertical: 12, color: tone.quiet },
  enlarge: { position: 'absolute', end: 16, bottom: 40, backgroundColor: tone.ink },
});
