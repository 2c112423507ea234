import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getFormattedPhoneNumber } from '#/domain/reservation/texts';
import { isRTL } from '#/platform/direction';
import { copy } from '#/platform/phone';
import { trackEventName } from '#/services/analytics';
import { leftToRight } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { makeCall, openWhastApp } from '#/services/phone';
import { strings } from '#/services/texts';

type SupportPanelProps = {
  /** The support line's number. */
  enquires: string;
  enquiryHeading?: string;
  enquiryTime?: string;
  whatsAppNumber?: string;
};

const track = (call_type: string) =>
  trackEventName(events.CONTACT_SUPPORT, { call_type, page_type: events.HELP_SUPPORT_PAGE });

/** The support line with its hours, and buttons to call or write. */
export function SupportPanel({ enquires, enquiryHeading, enquiryTime, whatsAppNumber }: SupportPanelProps) {
  const onPressCall = () => {
    copy(enquires);
    makeCall(enquires);
    track(consts.CALL);
  };
  const onPressWhatsApp = () => {
    openWhastApp(
      whatsAppNumber,
      strings('auctionWallet.supportWhatsappText'),
      isRTL() ? consts.AR : consts.EN,
    );
    track(consts.WHATSAPP);
  };
  return (
    <View style={styles.panel}>
      <View style={styles.words}>
        {enquiryHeading ? <Text style={styles.heading}>{enquiryHeading}</Text> : null}
        <View style={styles.line}>
          <Text style={styles.number}>{leftToRight(getFormattedPhoneNumber(enquires))}</Text>
          {enquiryTime ? <Text style={styles.time}>{`(${enquiryTime})`}</Text> : null}
        </View>
      </View>
      {whatsAppNumber ? (
        <Press
          look="green"
          icon={ICONOGRAPHY.WHATSAPP}
          aria-label={strings('action.whatsApp')}
          style={styles.button}
          onPress={onPressWhatsApp}
        />
      ) : null}
      <Press
        look="filled"
        icon={ICONOGRAPHY.CALL}
        aria-label={strings('action.call')}
        style={styles.button}
        onPress={onPressCall}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 16,
    borderRadius: 16,
    backgroundColor: tone.page,
  },
  words: { flex: 1, gap: 2 },
  heading: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 6 },
  number: fonts.fontFamilyMedium(),
  time: { color: tone.quiet },
  button: { width: 48, minHeight: 40, paddingHorizontal: 0 },
});
