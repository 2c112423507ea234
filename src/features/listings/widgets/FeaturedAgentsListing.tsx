/*
 * Draws a rail of promoted agents and lets a person call or write to one straight from the card.
 * The list sizes the cards and reports which one is seen; each card gets its two handlers from the
 * contact hook and hands them to the buttons. A tap must pass the repeat check and the number
 * check before a lead is built and the call or chat begins, and its analytics come last.
 * Impressions take the sign-in state from a prop, while taps read it from the store.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Rail } from '#/components/lists/Rail';
import { SnackBar } from '#/components/notices/SnackBar';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TAGS } from '#/domain/listing/listing';
import type { Id, Lister } from '#/domain/listing/listingRecord';
import { selectSearchFacts } from '#/features/banners/searchFacts';
import { saveVisitedPropertyToServer } from '#/features/saved/state/actions';
import { selectSession } from '#/features/session/selectors';
import { useWindowWidth } from '#/platform/windowSize';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useAppNavigation } from '#/services/navigation';
import { handleContactClick, phoneOf } from '#/services/phone';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';
import { isNewTap, leadOf, signInFor, type Way } from '../useContact';
import { ContactButtons } from './ContactButtons';
import { CustomTag } from './tags';

export type Agent = Lister & { id: Id; brandName?: string; propertyCount?: number };

/**
 * The first event of each pair goes out for a tap that passes both checks, the second just for a
 * signed-in user, who needs no sign-in first.
 */
const EVENTS = {
  call: [events.F_AGENT_CARD_CALL, events.F_AGENT_CARD_CALL_REDIRECTED],
  whatsApp: [events.F_AGENT_CARD_WHATSAPP_CLICK, events.F_AGENT_CARD_WHATSAPP_REDIRECTED],
} as const;

/**
 * Positions count from 1 here: the card at index 0 is reported as position 1.
 */
const agentEvent = ({ id, fullName }: Agent, index: number, login_status: boolean) => ({
  agent_name: fullName,
  agent_id: id,
  agent_card_position: index + 1,
  screen_type: consts.SRP_LIST_PAGE,
  login_status,
});

/** The two ways to an agent: a lead about the person and not about a listing, and no marks. */
function useAgentContact(agent: Agent, index: number) {
  // The store is read inside the tap and not through a selector, so a card does not render again
  // when the session or the search changes, yet a tap still sees their latest state.
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const reach = (way: Way) => {
    // The word 'agent' keeps the key apart from a listing's: agent 17 gives 'call,agent,17', a
    // listing with that id 'call,17'. The way is part of the key too, so a call followed at once
    // by a chat counts as two taps.
    if (!isNewTap(way, 'agent', agent.id)) return;
    const { id, phone, phoneNumberCountryCode, fullName } = agent;
    const { isLoginDone = false } = selectSession(store.getState());
    // An empty purpose falls back to PROPERTY_BUY in the lead below.
    const { purpose } = selectSearchFacts(store.getState());
    // Comes after the repeat check, so a quick second tap does not show the message again. Without
    // a number no lead is saved and no event is sent.
    if (!phoneOf(phone)) {
      SnackBar(strings('app.error'), 4, strings('propertyInfo.noNumber'), true);
      return;
    }
    // Both ways count as a call, and lead to the same number.
    const lead = {
      ...leadOf(id, consts.LEAD_FEATURED_AGENT, consts.SRP_LIST_PAGE, consts.CALL),
      contactType: purpose || consts.PROPERTY_BUY,
    };
    // For a guest nothing is saved at this point; the record below carries the same lead fields on
    // to the contact handler.
    if (isLoginDone) store.dispatch(saveVisitedPropertyToServer({ leadData: lead }));
    // `signInFor` sets one of its two flags by the way tapped. As `lead_type` is a call for both,
    // those flags are what tells a chat from a call in this record.
    const record = {
      ...lead,
      ...signInFor(way),
      contactNum: phone,
      phoneNumberCountryCode,
      ownerName: fullName,
      message: strings('postProperty.item.featureAgentWhatsappMessage'),
      loginType: consts.FEATURED_AGENT,
      login_type: consts.FEATURED_AGENT,
      lead_type: consts.CALL,
      login_initiation_screen: consts.SRP_LIST_PAGE,
    };
    handleContactClick(isLoginDone, record, navigation);
    const [click, gone] = EVENTS[way];
    const event = agentEvent(agent, index, isLoginDone);
    trackEventName(click, event);
    if (isLoginDone) trackEventName(gone, event);
  };
  return { call: () => reach('call'), whatsApp: () => reach('whatsApp') };
}

type FeatureAgentCardProps = { agent: Agent; index: number; width: number };

function FeatureAgentCard({ agent, index, width }: FeatureAgentCardProps) {
  const onPress = useAgentContact(agent, index);
  // `whatsApp` decides just whether the chat button is shown; the number handed on is `phone`. A
  // missing count is shown as 0.
  const { companyName, brandName, fullName, propertyCount = 0, whatsApp } = agent;
  return (
    <View style={[styles.card, { width }]}>
      <CustomTag type={TAGS.FEATURED_PLUS} title={strings('postProperty.item.featureAgent')} />
      <Text numberOfLines={2} style={styles.name}>
        {companyName || brandName || fullName}
      </Text>
      <View style={styles.foot}>
        <Glyph name={ICONOGRAPHY.AGENT} size={18} color={tone.quiet} />
        <Text numberOfLines={1} style={styles.count}>
          {strings('postProperty.item.propertiesPosted', { count: propertyCount })}
        </Text>
        <ContactButtons buttons={whatsApp ? ['whatsApp', 'call'] : ['call']} isBare onPress={onPress} />
      </View>
    </View>
  );
}

type FeaturedAgentsListingProps = {
  featureAgentData?: { agent?: readonly Agent[] } | null;
  isLoginDone?: boolean;
};

/** Agents who are promoted among the results. */
export function FeaturedAgentsListing({ featureAgentData, isLoginDone = false }: FeaturedAgentsListingProps) {
  const agents = featureAgentData?.agent ?? [];
  // Several cards are narrower than a single one: in a window 400 wide, two or more agents get
  // cards of 312, a lone agent one of 364.
  const width = Math.round(useWindowWidth() * (agents.length > 1 ? 0.78 : 0.91));
  // The index comes from outside, so one that has no agent is passed over without an event.
  const seen = (index: number) => {
    const agent = agents[index];
    if (agent) trackEventName(events.F_AGENT_CARD_IMPR, agentEvent(agent, index, isLoginDone));
  };
  const first = agents[0]?.id;
  // Reads the current agents and sign-in state when it runs, without making them dependencies:
  // signing in does not report the first card a second time.
  const start = useEffectEvent(() => seen(0));
  // Reports the first card when the list arrives and again when another agent takes first place. A
  // new array with the same first id sends nothing, nor does an empty list.
  useEffect(() => {
    if (first !== undefined) start();
  }, [first]);
  return (
    <Rail
      title={
        <View style={styles.head}>
          <Glyph name={ICONOGRAPHY.FEATURED_AGENT_BADGE} size={22} color={tone.gold} />
          <Text role="heading" style={styles.title}>
            {strings('postProperty.item.popularAgents')}
          </Text>
        </View>
      }
      items={agents}
      keyOf={({ id }) => id}
      draw={(agent, index) => <FeatureAgentCard agent={agent} index={index} width={width} />}
      onSeen={seen}
      style={styles.band}
    />
  );
}

const styles = StyleSheet.create({
  band: { paddingVertical: 20, marginBottom: 12, backgroundColor: tone.goldTint },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, flexShrink: 1 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), flexShrink: 1, color: tone.ink },
  card: {
    flexGrow: 1,
    gap: 8,
    padding: 14,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: tone.goldLine,
    backgroundColor: tone.white,
  },
  name: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  foot: { marginTop: 'auto', flexDirection: 'row', alignItems: 'center', gap: 6 },
  count: { ...fontSize.fontSizeSmallRegular(), flex: 1, color: tone.quiet },
});
