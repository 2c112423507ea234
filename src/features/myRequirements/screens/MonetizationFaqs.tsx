/*
 * Shows the premium plan's questions as cards that open and close on a press. The content is read
 * from the store and requested on focus when it isn't there. Without it the page shows a skeleton
 * while the request runs, and otherwise a failure with a retry. Closing is tracked with the
 * `source` and `request_id` the route brought, then goes back.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { SimpleCustomHeader } from '#/components/headers/SimpleCustomHeader';
import { Page, PageBody } from '#/components/pages/Page';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { getMatchmakerAllFaqs, selectPremium } from '#/features/requirements/state/plan';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';
import { Failure } from '../widgets/Failure';
import { looks } from '../widgets/looks';
import { BrokersSkeleton } from '../widgets/placeholders';

/** Questions and answers about the premium plan, from the content service. */
export function MonetizationFaqs({ route }: ScreenProps<'MONETIZATION_FAQS'>) {
  const navigation = useAppNavigation();
  // Undefined as soon as one level is missing, which the rest of the screen reads as not loaded:
  // the header gets no title and the focus handler asks for the content.
  const faqs = useApp(state => selectPremium(state).matchmakerFaqsData?.body_content?.matchmakerFaqs);
  const { send, busy } = useAnswer(getMatchmakerAllFaqs.type);
  // Content already held is shown again without a request, while a visit after a failure asks
  // anew.
  useOnFocus(() => faqs || send());
  const close = () => {
    trackEventName(events.MM_FAQ_CLOSED, {
      source: route?.params?.source,
      request_id: route?.params?.request_id,
    });
    navigation.goBack();
  };
  return (
    <Page testID={testIds.FAQS}>
      <SimpleCustomHeader isPlain title={faqs?.contentTitle} onClose={close} />
      <PageBody isLast style={looks.section}>
        {faqs ? (
          <Text style={looks.note}>{faqs.contentDescription}</Text>
        ) : busy ? (
          <BrokersSkeleton />
        ) : (
          <Failure onRetry={send} />
        )}
        {faqs?.entityValue?.entity_value?.map(({ title, description }, index) => (
          <FaqsComponent key={title ?? index} question={title} answer={description} />
        ))}
      </PageBody>
    </Page>
  );
}

/**
 * Each card keeps its own state, so several answers can stand open at once and opening one leaves
 * the others alone.
 */
function FaqsComponent({ question, answer }: { question?: string; answer?: string }) {
  const [expanded, setExpanded] = useState(false);
  // An entry without a title gives no card. The return stands after `useState`, because a hook
  // must run on every render of its component.
  if (!question) return null;
  return (
    <Touch
      testID={testIds.CARDCLICK}
      isLarge
      fade={0.7}
      aria-expanded={expanded}
      onPress={() => setExpanded(!expanded)}
      style={looks.card}
    >
      <View style={looks.row}>
        <Text testID={testIds.QUESCLICK} style={[looks.title, looks.fill]}>
          {question}
        </Text>
        <Glyph name={expanded ? ICONOGRAPHY.MINUS : ICONOGRAPHY.PLUS} size={16} color={tone.accent} />
      </View>
      {expanded ? <Text style={looks.note}>{answer}</Text> : null}
    </Touch>
  );
}
