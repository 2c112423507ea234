import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { SnackBar } from '#/components/notices/SnackBar';
import { useBackKey } from '#/components/pages/back';
import { isAtHome, isSelfManaged } from '#/domain/listing/contact';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { viewOf } from '#/features/listings/place';
import { CARD_FRAME } from '#/features/listings/widgets/cardFrame';
import { CardClose, RAISED_CARD } from '#/features/listings/widgets/lying/LyingCard';
import { SinglePropSkeleton } from '#/features/listings/widgets/placeholders';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { EventParams } from '#/services/names/params';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { type Body, resetSingleCompound, resetSingleProperty } from '../state/map';
import type { PropertyMarkerFeature } from '../state/pins';
import { MapBoxSinglePropertyCard, MapSinglePropertyCard } from './mapCards';

type Props = {
  pin: PropertyMarkerFeature;
  purpose: string;
  cardEventData?: EventParams;
  onClose: () => void;
};

/** Loads the listing of one pin and shows its card, never that of an earlier pin. Key it by the pin. */
export function PinCard({ pin, ...card }: Props) {
  const { id, propIdentityTypeId } = pin.properties;
  const isProject = same(propIdentityTypeId, consts.PROPERTY_COMPOUND_TYPE_ID);
  const dispatch = useAppDispatch();
  const record = useApp(({ mapReducer }) =>
    isProject ? mapReducer.singleCompData : mapReducer.singlePropData,
  );
  // Before the way from the map to its list, which was there first.
  useBackKey(card.onClose);

  const failed = () => {
    SnackBar(strings('app.error'), 4, strings('srp_map.cardFailed'), true);
    card.onClose();
  };
  const then = { failed, ok: ({ data }: Body<ListingRecord>) => same(data?.id, id) || failed() };
  const property = useAnswer('SINGLE_PROP_REQUEST', then);
  const project = useAnswer('SINGLE_COMP_REQUEST', then);
  const load = useEffectEvent(() => {
    if (isProject) project.send({ data: { propertyId: id } });
    else property.send({ data: { id } });
    return () => dispatch(isProject ? resetSingleCompound() : resetSingleProperty());
  });
  useEffect(() => {
    const forget = load();
    return () => void forget();
  }, []);

  if (same(record?.id, id)) {
    const item = record as ListingRecord;
    const view = viewOf(item);
    const Card = isSelfManaged(view) && isAtHome(view) ? MapSinglePropertyCard : MapBoxSinglePropertyCard;
    return <Card item={item} {...card} />;
  }
  return (
    <View style={styles.raised}>
      <View style={CARD_FRAME}>
        <SinglePropSkeleton />
      </View>
      <CardClose closeProperty={card.onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  raised: { ...RAISED_CARD, alignSelf: 'stretch' },
});
