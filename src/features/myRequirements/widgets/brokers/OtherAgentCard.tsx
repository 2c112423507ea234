import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { Rail } from '#/components/lists/Rail';
import type { Id } from '#/domain/listing/listingRecord';
import { useWindowWidth } from '#/platform/windowSize';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { testIds } from '#/services/names/testIds';
import type { HeldBrokers } from '../../useRequirement';
import { BrokerCard, type ContactWay } from './BrokerCard';

const WAYS = {
  call: { event: events.SYR_MATCH_CALL_CLICKED_EVENT, reloadAfter: 1000 },
  whatsApp: { event: events.SYR_MATCH_WHATSAPP_CLICKED_EVENT, reloadAfter: 500 },
};

type OtherAgentCardProps = { requirementId: Id; brokers: HeldBrokers; city?: string };

/** A requirement's brokers in a carousel as wide as the window. */
export function OtherAgentCard({ requirementId, brokers, city }: OtherAgentCardProps) {
  const windowWidth = useWindowWidth();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const contacted = (way: ContactWay, agentId?: Id) => {
    trackEventName(WAYS[way].event, {
      previous_screen: consts.SYR_FORM_SUCCESS,
      screen_name: consts.SYR_MATCHES,
      request_id: requirementId,
      Advertiser_ID: agentId,
    });
    clearTimeout(timer.current);
    timer.current = setTimeout(() => brokers.reload(), WAYS[way].reloadAfter);
  };
  return (
    <View testID={testIds.AGENTS}>
      <Rail
        items={brokers.data}
        keyOf={({ agentId }, index) => agentId ?? index}
        draw={broker => (
          <BrokerCard
            broker={broker}
            requirementId={requirementId}
            city={city}
            width={brokers.data?.length === 1 ? windowWidth - 32 : windowWidth * 0.86}
            onContact={way => contacted(way, broker.agentId)}
          />
        )}
      />
    </View>
  );
}
