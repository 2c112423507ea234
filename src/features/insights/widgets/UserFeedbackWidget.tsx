/*
 * Lets the user like or dislike a valuation, and keeps the choice in local state as well as in the
 * Redux store. The stored choice is read when the widget mounts; after that, local state drives
 * the pills. Each tap updates that state, dispatches the new choice and sends an analytics event,
 * which is the only use made of the prices.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';
import {
  FEEDBACK_DISLIKE,
  FEEDBACK_LIKE,
  type Feedback,
  giveFeedback,
  isPropertyExisting,
  selectFeedback,
} from '../state/feedback';

type UserFeedbackProps = {
  title: string;
  propertyId: Id;
  propIdentityTypeId?: Id;
  // For the analytics event.
  propValPrice?: number;
  lowerBoundPrice: number;
  upperBoundPrice: number;
};

/**
 * `state` is also the React key and the last part of the label's text key under userFeedback, so
 * each value needs a text there. Both pills draw the LIKE glyph; the dislike one is turned by 180
 * degrees.
 */
const PILLS = [
  {
    state: FEEDBACK_LIKE,
    ink: tone.green,
    look: { borderColor: tone.green, backgroundColor: tone.greenTint },
  },
  { state: FEEDBACK_DISLIKE, ink: tone.red, look: { borderColor: tone.red, backgroundColor: tone.redTint } },
] as const;

/** Like and dislike for a valuation; a second tap takes the choice back. */
export function UserFeedbackWidget({
  title,
  propertyId,
  propIdentityTypeId = '',
  ...prices
}: UserFeedbackProps) {
  // The store is read directly, without a subscription, so feedback changed elsewhere does not
  // redraw a mounted widget.
  const store = useStore() as AppStore;
  // The function runs on the first render only, so a mounted widget belongs to one property; give
  // it a new key to show another. With no stored entry the value is undefined and neither pill is
  // selected.
  const [chosen, setChosen] = useState(
    () => isPropertyExisting(selectFeedback(store.getState()), propertyId)?.feedbackState,
  );
  const choose = (state: Feedback['feedbackState']) => {
    // A tap on the chosen pill yields null, which withdraws the choice. A tap on dislike while
    // like is chosen switches straight over, with one dispatch and one 'selected' event.
    const feedbackState = state === chosen ? null : state;
    setChosen(feedbackState);
    store.dispatch(giveFeedback({ propId: propertyId, propIdentityTypeId, feedbackState }));
    // A withdrawn choice is reported too, with a null action and 'unselected'.
    trackEventName(events.PV_FEEDBACK, {
      action: feedbackState,
      property_price: prices.propValPrice,
      user_action: feedbackState ? 'selected' : 'unselected',
      price_range: { min: prices.lowerBoundPrice, max: prices.upperBoundPrice },
    });
  };
  // The chosen pill's `look` comes after the base style in the array, so its border and background
  // colours win.
  return (
    <View testID={testIds.userFeedbackContainer} style={styles.strip}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <View testID={testIds.feedbackPill} style={styles.pills}>
        {PILLS.map(({ state, ink, look }) => (
          <Touch
            key={state}
            aria-label={strings(`userFeedback.${state}`)}
            aria-selected={state === chosen}
            fade={0.7}
            onPress={() => choose(state)}
            style={[styles.pill, state === chosen && look]}
          >
            <Glyph
              name={ICONOGRAPHY.LIKE}
              size={20}
              color={state === chosen ? ink : tone.quiet}
              style={state === FEEDBACK_DISLIKE && styles.down}
            />
          </Touch>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: tone.page,
  },
  title: { ...fontSize.fontSizeSmallRegular(), flex: 1 },
  pills: { flexDirection: 'row', gap: 6 },
  pill: {
    width: 52,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  down: { transform: [{ rotate: '180deg' }] },
});
