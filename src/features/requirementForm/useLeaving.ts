import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import { useBackKey } from '#/components/pages/back';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { phoneNumberRegex } from '#/domain/people/patterns';
import { getFormDraftData } from '#/domain/requirement/form/bodies';
import { eventSource, type FormContext, getFieldCount, linkProps } from '#/domain/requirement/form/events';
import { getNewMatchmakerBannerData, selectLeavePrompt } from '#/features/banners/state/propertyBanners';
import { postAbandonedFormData, resetAbandonedFormData } from '#/features/requirements/state/posts';
import { selectSession, useIsOthers } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useAppNavigation } from '#/services/navigation';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { useAsk } from '#/state/useAsk';
import { knownValues } from './person';

const PROMPT_EVENTS: Record<string, string> = {
  complete_requirement: events.SYR_SKIPPROMT_COMPLETE_EVENT,
  prompt_close: events.SYR_SKIPPROMT_CLOSE_EVENT,
  skip: events.SYR_SKIPPROMT_SKIP_EVENT,
};

/**
 * For a user who leaves the form unfinished: saves a draft, and opens a prompt that asks them to stay. If the
 * form started with its review, "skip" in the prompt leads back to the review.
 */
export function useLeaving(read: () => FormContext, isReviewing: boolean, backToReview: () => void) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const prompt = useApp(selectLeavePrompt);
  // The prompt and the invitation banners share one field of the store. A page above the form may need an
  // invitation there, so the form loads its prompt only while it is in front.
  useAsk(useIsFocused() && !prompt && getNewMatchmakerBannerData());
  const skipSheet = useRef<SheetHandle>(null);
  /**
   * The prompt was opened, and the user has pressed none of its buttons. The content service delivers the
   * prompt: if its buttons don't work, the next press of Back must still leave the form.
   */
  const isUnanswered = useRef(false);
  const wasOnCodePage = useRef(false);
  const isPosted = useRef(false);
  const isOthers = useIsOthers();
  const savedDraft = useRef('');
  const asks = Boolean(prompt?.rawHtml) && !isReviewing;

  function saveDraft() {
    const context = read();
    const { clicked } = context;
    const values = { ...context.values, ...knownValues(store.getState()) };
    const bodyData = getFormDraftData({ ...context, values });
    const text = JSON.stringify(bodyData);
    const filled =
      clicked && getFormDraftData({ ...context, ...clicked, values: { ...values, ...clicked.values } });
    // Each draft replaces the last one, so the app saves none that only smart fill has filled in.
    if (!getFieldCount(context) || text === JSON.stringify(filled)) return;
    if (!phoneNumberRegex.test(values.mobileNumber) || text === savedDraft.current) return;
    savedDraft.current = text;
    store.dispatch(postAbandonedFormData({ bodyData }));
  }

  function onBackPress() {
    if (!asks || isUnanswered.current) return navigation.goBack();
    isUnanswered.current = true;
    saveDraft();
    trackEventName(events.SYR_SKIPPROMT_SHOWN_EVENT, {
      source: eventSource(read().origin),
      screen_type: consts.SYR,
      previous_screen: consts.SYR,
      fields_filled: getFieldCount(read()),
    });
    skipSheet.current?.open();
  }
  useBackKey(asks ? onBackPress : undefined);

  // Every way out comes here, a swipe back too.
  const runBeforeRemove = useEffectEvent(() => {
    store.dispatch(resetAbandonedFormData());
    if (isPosted.current || isOthers) return;
    saveDraft();
    if (wasOnCodePage.current) return;
    const { origin } = read();
    trackEventName(events.SYR_BACK_BUTTON, linkProps(origin), {
      source: origin.source,
      screenType: origin.screenType,
      login_status: selectSession(store.getState()).isLoginDone === true,
    });
  });
  useEffect(() => navigation.addListener('beforeRemove', () => runBeforeRemove()), [navigation]);

  return {
    prompt,
    skipSheet,
    onBackPress,
    onCodePage() {
      wasOnCodePage.current = true;
    },
    onPosting(isPosting: boolean) {
      isPosted.current = isPosting;
    },
    isPosted: () => isPosted.current,
    saveDraft,
    closeSkipSheet(action: string) {
      const event = PROMPT_EVENTS[action];
      if (!event) return;
      isUnanswered.current = false;
      const { origin } = read();
      trackEventName(event, {
        source: eventSource(origin),
        screen_name: consts.SYR,
        previous_screen: consts.SYR,
      });
      skipSheet.current?.close();
      if (action !== 'skip') return;
      if (origin.showPreviewScreen) backToReview();
      else navigation.goBack();
    },
  };
}
