import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Badge } from '#/components/notices/Badge';
import { DetailSection } from '#/components/pages/DetailSection';
import { fontSize, fonts } from '#/components/theme/theme';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import type { DetailLister } from '#/domain/listing/detailRecord';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { fieldOf } from '#/services/names/fields';
import type { EventParams } from '#/services/names/params';
import { makeCall, openWhastApp, phoneOf } from '#/services/phone';
import { isRTL, strings } from '#/services/texts';

type ManagedByProps = {
  /** Who holds the auction. */
  managedBy?: DetailLister;
  phoneNumber?: string;
  /** Without one, the chat is with `phoneNumber`. */
  whatsAppNumber?: string;
  callingNumber?: string;
  /** What a chat begins with. */
  message: string;
  /** Which auction or group it is, for the chat's event. */
  ids: EventParams;
};

/** Who holds an auction or a group of them, and how to reach them. */
export function ManagedByZoziWidget({ managedBy = {}, message, ids, ...numbers }: ManagedByProps) {
  const phone = phoneOf(numbers.phoneNumber, managedBy.phoneNumberCountryCode);
  const chat = (phoneOf(numbers.whatsAppNumber, managedBy.whatsAppNumberCountryCode) ?? phone)?.dialled;
  const dialled = (phoneOf(numbers.callingNumber, managedBy.phoneNumberCountryCode) ?? phone)?.dialled;
  const role = isRTL() ? managedBy.arUserRole : managedBy.enUserRole;
  const name = fieldOf(managedBy, ['managedBy', 'managedByName', isRTL() ? 'arName' : 'enName', 'name']);
  const onWhatsApp = () => {
    openWhastApp(chat, message, isRTL() ? consts.AR : consts.EN);
    trackEventName(events.WHATSAPP_CHAT_CLICKED, { ...ids, screen_type: events.ZARUVA_GDP });
  };
  if (!role && !name && !chat && !dialled) return null;
  return (
    <DetailSection testID="managedBy" title={strings('zaruva.managedBy')}>
      {name || role ? (
        <View style={styles.row}>
          {name ? <Text style={styles.name}>{name}</Text> : null}
          {role ? <Badge text={role} /> : null}
        </View>
      ) : null}
      {managedBy.falLicenseNumber ? (
        <Facts rows={[{ label: strings('zozi.falLicenseNo'), value: managedBy.falLicenseNumber }]} />
      ) : null}
      <AuctionContactLayout
        onWhatsApp={chat ? onWhatsApp : undefined}
        onCallUs={dialled ? () => makeCall(dialled) : undefined}
      />
    </DetailSection>
  );
}

type ContactProps = { onCallUs?: () => void; onWhatsApp?: () => void };

/** A chat and a call, each where there is a number for it. */
const AuctionContactLayout = ({ onCallUs, onWhatsApp }: ContactProps) => (
  <View style={styles.buttons}>
    {onWhatsApp ? (
      <Press
        look="green"
        testID="whatsAppBtn"
        icon={ICONOGRAPHY.WHATSAPP}
        text={strings('zaruva.whatsApp')}
        onPress={onWhatsApp}
        style={styles.button}
      />
    ) : null}
    {onCallUs ? (
      <Press
        look="soft"
        testID="callBtn"
        icon={ICONOGRAPHY.CALL}
        text={strings('zaruva.callus')}
        onPress={onCallUs}
        style={styles.button}
      />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  name: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), flexShrink: 1 },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { flex: 1 },
});
