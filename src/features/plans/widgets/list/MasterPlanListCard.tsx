import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { cardOffer } from '#/domain/listing/contact';
import { TAGS } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { planAddress, planFacts, planPrice } from '#/domain/listing/planCard';
import { ShowInterest } from '#/features/leads/widgets/PropertySchedule';
import { cardEvent, viewOf } from '#/features/listings/place';
import { cardWidth, insideOf } from '#/features/listings/preload';
import { isNewTap, useContact } from '#/features/listings/useContact';
import { CardNotice } from '#/features/listings/widgets/buttons';
import { CardPhotos } from '#/features/listings/widgets/CardPhotos';
import { ContactButtons } from '#/features/listings/widgets/ContactButtons';
import { CARD_FRAME } from '#/features/listings/widgets/cardFrame';
import { FactRow } from '#/features/listings/widgets/FactRow';
import { Heart } from '#/features/listings/widgets/Heart';
import { PriceLines } from '#/features/listings/widgets/PriceLines';
import { VirediroTags } from '#/features/listings/widgets/tags';
import { useDoor } from '#/features/session/useDoor';
import { useWindowWidth } from '#/platform/windowSize';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

const SAVE_EVENTS = { save: events.SAVE_MUHAKATAT_LIST_EVENT, unsave: events.UNSAVE_MUHAKATAT_LIST_EVENT };

type PlanCardProps = {
  item: ListingRecord;
  index: number;
  /** The list that it stands in, as events and leads know it. */
  screen?: string;
  /** Reports that the plan was opened. */
  openEvent?: string;
};

/** A plan in a list. */
export function MasterPlanListCard({
  item,
  index,
  screen = consts.MUHAKATAT_LIST,
  openEvent,
}: PlanCardProps) {
  const place = { screen, previous: screen };
  const view = viewOf(item);
  const go = useDoor();
  const width = cardWidth(useWindowWidth());
  const interestForm = useRef<SheetHandle>(null);
  const { call, whatsApp } = useContact(view, place, index);
  const { strip, notice, buttons } = cardOffer(view, 'plan');
  const eventData = cardEvent(view, place, index);
  const open = () => {
    if (!isNewTap('open', view.id)) return;
    go('listing', { view, from: consts.MUHAKATAT_LIST });
    if (openEvent) trackEventName(openEvent, eventData);
  };
  const interest = () => {
    interestForm.current?.open();
    trackEventName(events.SHOW_INTEREST_OPENED, eventData);
  };

  return (
    <View testID={testIds.masterPlanListCard} style={[styles.card, { width }]}>
      <View>
        <CardPhotos view={view} width={insideOf(width)} height={180} most={1} onPress={open} />
        <VirediroTags tags={[{ type: TAGS.MASTERPLAN, title: strings('navigation._muhakatat') }]} />
      </View>
      <View style={styles.body}>
        <Touch role="link" isLarge fade={0.8} onPress={open} style={styles.words}>
          <PriceLines prices={[planPrice(view)]} />
          {view.info.title ? (
            <Text numberOfLines={1} style={styles.title}>
              {view.info.title}
            </Text>
          ) : null}
          <FactRow facts={planFacts(view)} />
          <View style={styles.row}>
            <Glyph name={ICONOGRAPHY.MAP_MARKER} size={18} color={tone.quiet} />
            <Text style={styles.address}>{planAddress(view)}</Text>
          </View>
        </Touch>
        <View style={styles.row}>
          {strip || notice ? (
            <CardNotice text={strip ?? notice ?? ''} isGone={Boolean(strip)} />
          ) : (
            <ContactButtons buttons={buttons} onPress={{ call, whatsApp, interest }} />
          )}
        </View>
      </View>
      <Heart view={view} place={place} index={index} eventNames={SAVE_EVENTS} eventParams={eventData} />
      {buttons.includes('interest') ? (
        <ShowInterest ref={interestForm} view={view} place={place} index={index} eventData={eventData} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...CARD_FRAME, alignSelf: 'center' },
  body: { gap: 10, paddingHorizontal: 14, paddingVertical: 12 },
  words: { gap: 8 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  address: { ...fontSize.fontSizeRegular(), flex: 1, color: tone.quiet },
});
