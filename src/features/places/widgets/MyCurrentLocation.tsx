import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Keyboard, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { hideBanner, showBanner } from '#/components/notices/Banner';
import { failureText } from '#/components/notices/outcomes';
import { Glyph } from '#/components/pictures/Glyph';
import { PreciseLocationPopup } from '#/components/sheets/PreciseLocationPopup';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Place } from '#/domain/places/places';
import { searchTrackEvent } from '#/features/search/events';
import { useSearchCopy } from '#/features/search/state/copies';
import { findDistrictCurrentLocation } from '#/features/search/state/placeSearch';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { findPosition } from '#/services/position';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';

type MyCurrentLocationProps = {
  /** The page that the search was opened from. */
  parentScreen?: string;
  /** The district around the phone; whoever asked decides what to do with it. */
  onFound: (place: Place) => void;
  style?: StyleProp<ViewStyle>;
};

const READING_TIME = 5000;

/** Finds the district that the phone is in. */
export function MyCurrentLocation({ parentScreen = '', onFound, style }: MyCurrentLocationProps) {
  const sheet = useRef<SheetHandle>(null);
  const [isLocating, setIsLocating] = useState(false);
  const { purpose: service } = useSearchCopy('results');
  const previous_screen = useApp(state => state.postPropertyReducer.screenData.Current_Screen);

  const refusal = useRef(0);
  const { send, busy } = useAnswer(findDistrictCurrentLocation.type, {
    ok: ({ data }) => data && onFound(data),
    failed: error => {
      refusal.current = showBanner({
        title: failureText(error),
        autoHide: READING_TIME,
        closeIcon: true,
      });
    },
  });

  // Reading the place takes a while; who has left the page by then wants no answer.
  const isHere = useRef(false);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);

  const locate = async () => {
    searchTrackEvent({ currentLoc: true, previous_screen });
    Keyboard.dismiss();
    hideBanner(refusal.current);
    setIsLocating(true);
    const access = await findPosition(point => {
      if (!point || !isHere.current) return;
      const currentGeoLocation = { lat: point.latitude, lon: point.longitude };
      send({ data: { bodyData: { currentGeoLocation } } });
    }, locate);
    setIsLocating(false);
    trackEventName(events.CURRENT_LOCATION_POPUP, {
      permission_status: access === 'granted' ? consts.PERMISSION_GRANTED : consts.PERMISSION_DENIED,
      service,
      screen_type: consts.SEARCH_PAGE,
      previous_screen: parentScreen,
    });
    if (access === 'blocked') sheet.current?.open();
  };

  const isBusy = isLocating || busy;
  return (
    <>
      <Touch fade={0.7} disabled={isBusy} aria-busy={isBusy} onPress={locate} style={[styles.row, style]}>
        <Glyph name={ICONOGRAPHY.LOCATE} size={20} color={tone.accent} />
        <Text style={styles.text}>{strings('searchRevamp.useMyLocation')}</Text>
        {isBusy ? <ActivityIndicator size="small" color={tone.accent} /> : null}
      </Touch>
      <PreciseLocationPopup ref={sheet} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), flex: 1, color: tone.accent },
});
