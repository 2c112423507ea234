import { StyleSheet } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { ListingView } from '#/domain/listing/listing';
import { RevampUnitDetailEvents } from '#/domain/listing/pageEvents';
import { statusEvent } from '#/domain/reservation/reservation';
import type { UnitStatus } from '#/domain/reservation/texts';
import { useDoor } from '#/features/session/useDoor';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';

/** The foot of a unit that is reserved, sold or rented. Its holder gets a link to their bookings. */
export function ReserveUnitTextPage({ view, text, isOwn }: UnitStatus & { view: ListingView }) {
  const go = useDoor();
  const goToBookings = () => {
    const unit = RevampUnitDetailEvents(view.record, consts.UDP_PAGE, view.parent ?? '');
    trackEventName(events.MY_BOOKINGS_CLICK, unit, statusEvent(view.info));
    go('bookings', { tabIndex: 1 });
  };
  return (
    <PageFoot style={styles.strip}>
      <Text style={styles.text}>{text}</Text>
      {isOwn ? (
        <Press look="soft" text={strings('unitReserved.goToMyBookings')} onPress={goToBookings} />
      ) : null}
    </PageFoot>
  );
}

const styles = StyleSheet.create({
  strip: { backgroundColor: tone.page },
  text: { ...fonts.fontFamilyMedium(), textAlign: 'center' },
});
