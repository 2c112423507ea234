import { StyleSheet, View } from 'react-native';
import { PremiumCrown } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Badge } from '#/components/notices/Badge';
import { Divider } from '#/components/words/Divider';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import type { AssignedAgent } from '#/domain/requirement/records';
import { brokerMessage } from '#/domain/requirement/view';
import { agentCtaClicked } from '#/features/requirements/state/feedback';
import { consts } from '#/services/names/consts';
import { testIds } from '#/services/names/testIds';
import { makeCall, openWhastApp, phoneOf } from '#/services/phone';
import { getLocale, strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import { looks } from '../looks';
import { useRate } from './RatingScreens';
import { Stars } from './Stars';

export type ContactWay = 'call' | 'whatsApp';

type BrokerCardProps = {
  broker: AssignedAgent;
  requirementId: Id;
  /** The requirement's city, for the WhatsApp greeting. */
  city?: string;
  /** In a sideways row, where all cards keep room for the same lines. */
  width?: number;
  /** The dialler or the chat has been opened. */
  onContact?: (way: ContactWay) => void;
  /** The server has recorded the contact. */
  onRecorded?: () => void;
};

/** A matched broker, to be called, messaged and rated; it stands inside `RatingScreens`. */
export function BrokerCard({ broker, requirementId, city, width, onContact, onRecorded }: BrokerCardProps) {
  const { agentId, name = '', companyName, countryCode, phoneNumber, whatsappNumber } = broker;
  const rate = useRate();
  const { send } = useAnswer(agentCtaClicked.type, { ok: () => onRecorded?.() });
  const stars = broker.brkrRating?.ratingValue ?? 0;
  const isInHouse = companyName === consts.AGENT_TYPE;
  const note = companyName === name ? '' : companyName;

  const contact = (way: ContactWay) => {
    if (way === 'call') makeCall(phoneOf(phoneNumber, countryCode)?.dialled ?? '');
    else openWhastApp(whatsappNumber, brokerMessage(name, city), getLocale());
    send({ data: { bodyData: { agentId, requirementId, actionType: consts.BROKER_CONTACTED } } });
    onContact?.(way);
  };

  return (
    <View testID={testIds.MATCHEDAGENTS} style={[looks.card, { width }]}>
      <View>
        <View style={looks.row}>
          {broker.isUnlocked ? <Crown /> : null}
          <Text numberOfLines={1} style={[looks.title, looks.fill]}>
            {name}
          </Text>
          {broker.actionType == null ? null : (
            <Badge look="green" text={strings('lite.postRequirement.contacted')} />
          )}
        </View>
        {note || width ? (
          <Text numberOfLines={1} style={[looks.note, styles.company]}>
            {isInHouse ? strings('lite.postRequirement.brevanRealty') : note}
          </Text>
        ) : null}
      </View>
      <Divider />
      <View style={looks.row}>
        <View style={styles.rating}>
          <Stars filled={stars} size={stars ? 20 : 16} onTap={count => rate(broker, stars ? count : 0)} />
          {stars ? null : (
            <Press
              isLarge
              text={strings('lite.postRequirement.rate_broker')}
              textStyle={looks.link}
              onPress={() => rate(broker, 0)}
              style={styles.rate}
            />
          )}
        </View>
        {isInHouse || !whatsappNumber ? null : (
          <Press
            look="green"
            icon={ICONOGRAPHY.WHATSAPP}
            aria-label={strings('MyRequirementDetails.chatWithBroker', { name })}
            onPress={() => contact('whatsApp')}
            style={styles.button}
          />
        )}
        {phoneNumber ? (
          <Press
            look="filled"
            icon={ICONOGRAPHY.CALL}
            aria-label={strings('MyRequirementDetails.callBroker', { name })}
            onPress={() => contact('call')}
            style={styles.button}
          />
        ) : null}
      </View>
    </View>
  );
}

/** Marks a broker whom the premium plan has unlocked. */
export const Crown = () => (
  <View accessible role="img" aria-label={strings('lite.postRequirement.premiumBroker')}>
    <PremiumCrown />
  </View>
);

const styles = StyleSheet.create({
  company: { minHeight: 22 },
  rating: { flex: 1, alignItems: 'flex-start', justifyContent: 'center', minHeight: 52, marginStart: -4 },
  rate: { paddingHorizontal: 4, paddingVertical: 2 },
  button: { minHeight: 44, paddingHorizontal: 12 },
});
