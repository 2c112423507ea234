import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { Range } from '#/components/choices/Range';
import { Glyph } from '#/components/pictures/Glyph';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { fetchNearByPropertiesCount } from '#/features/listings/state/similar';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';

type RadiusProps = { propertyId: Id; kmsValue: number; onApply: (distance: number) => void };

const STOPS = flags.IS_NEW_RADIUS_NEARBY_PROPERTIES
  ? { min: 1, max: 5, step: 1 }
  : { min: 5, max: 40, step: 5 };
const inKm = (distance: number) =>
  `${distance} ${strings(distance > 1 ? 'propertyDetail.kms' : 'propertyDetail.km')}`;

/** The radius as a button, and its sheet: a slider with the number of listings that lie within it. */
export function PropertiesWithinRadius({ propertyId, kmsValue, onApply }: RadiusProps) {
  const sheet = useRef<SheetHandle>(null);
  const [distance, setDistance] = useState(kmsValue);
  const [dragged, setDragged] = useState<number>();
  const [count, setCount] = useState<number>();
  const { busy, send } = useAnswer(fetchNearByPropertiesCount.type, {
    ok: ({ data }) => setCount(data?.count),
  });
  const askCount = () => {
    const query = { property_id: propertyId, view: consts.MAP_VIEW_MOBILE, distance, pageSize: 0 };
    send({ data: { nearByPropertyData: query } });
  };
  const onDistance = useEffectEvent(askCount);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each distance has its own count
  useEffect(() => onDistance(), [distance]);

  const open = () => {
    setDistance(kmsValue);
    if (count === undefined && !busy && distance === kmsValue) askCount();
    sheet.current?.open();
  };
  const apply = () => {
    onApply(distance);
    sheet.current?.close();
  };
  const title = strings('propertyDetail.propertieswithinRadius');
  return (
    <>
      <Touch testID="radius" onPress={open} style={styles.line}>
        <Text style={styles.radius}>{strings('detailCarousal.nearbyKmArea', { count: kmsValue })}</Text>
        <Glyph name={ICONOGRAPHY.CHEVRONDOWN} size={14} color={tone.accent} />
      </Touch>
      <Sheet ref={sheet} title={title} closesOnDrag={false}>
        <View style={styles.body}>
          <Text style={styles.distance}>{inKm(dragged ?? distance)}</Text>
          <Range
            options={STOPS}
            value={[distance]}
            labels={[title]}
            tell={inKm}
            onChange={([picked]) => setDragged(picked)}
            onEnd={([picked = distance]) => {
              setDragged(undefined);
              setDistance(picked);
            }}
          />
          <Press
            look="filled"
            text={strings('propertyDetail.viewPropertiesCount', { count: count ?? 0 })}
            disabled={!count}
            onPress={apply}
          />
        </View>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  radius: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.accent },
  body: { gap: 16, padding: 16 },
  distance: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXXLarge(), textAlign: 'center' },
});
