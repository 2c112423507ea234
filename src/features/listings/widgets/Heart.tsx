/*
 * Draws a heart over a listing's picture that shows whether the listing is saved and switches that
 * state when pressed. The saved state and its setter come from a shared hook, which is also given
 * the wording and the analytics to use; this component keeps no state of its own. The caller may
 * replace the event names, add parameters or be told of each press.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { faded, tone } from '#/components/theme/colors';
import type { ListingView } from '#/domain/listing/listing';
import { itemOf } from '#/domain/listing/marks';
import { useSaved } from '#/features/saved/useSaved';
import { events } from '#/services/names/events';
import { type EventParams, params } from '#/services/names/params';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { type CardOrigin, cardEvent } from '../place';

type HeartProps = {
  view: ListingView;
  place: CardOrigin;
  /**
   * Counts from 0; left out, it is reported as 0.
   */
  index?: number;
  /** The analytics events to send; `null` sends none. */
  eventNames?: { save: string; unsave: string } | null;
  eventParams?: EventParams;
  /** Announces a project with the same words as a property. */
  isPlain?: boolean;
  onToggle?: () => void;
};

const USUAL_EVENTS = { save: events.SAVE_PROP, unsave: events.UNSAVE_PROP };

/** Saves a listing from the corner of its picture. */
export function Heart({
  view,
  place,
  index,
  eventNames = USUAL_EVENTS,
  eventParams,
  isPlain,
  onToggle,
}: HeartProps) {
  // The order of the spreads matters: the position is set after the card's own parameters and so
  // wins over one among them, and the caller's `eventParams` come last and can replace any of
  // these.
  const { saved, set } = useSaved(itemOf(view), {
    texts: isPlain ? 'property' : view.kind,
    events: eventNames
      ? {
          ...eventNames,
          // Here positions count from 0.
          params: () => ({
            ...cardEvent(view, place),
            [params.PREVIOUS_SCREEN]: place.previous,
            [params.CARD_POSITION]: index ?? 0,
            ...eventParams,
          }),
        }
      : undefined,
  });
  return (
    <Touch
      testID={testIds.virediroHeartIcon}
      aria-label={strings(saved ? 'action.saved' : 'action.save')}
      aria-selected={saved}
      isLarge
      onPress={() => {
        // Passes the state wanted, not a toggle. `onToggle` follows at once, without waiting for
        // an outcome of the change.
        set(!saved);
        onToggle?.();
      }}
      style={styles.corner}
    >
      <View style={styles.circle}>
        <Glyph
          name={saved ? ICONOGRAPHY.HEART_FILL : ICONOGRAPHY.HEART}
          size={18}
          color={saved ? tone.red : tone.ink}
        />
      </View>
    </Touch>
  );
}

/**
 * The touch area is 44 wide and the visible circle 34, so the circle starts 11 from the edges: 6
 * of offset and 5 of centring. `end` moves the heart to the other side in right-to-left layouts.
 */
const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: 6,
    end: 6,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circle: {
    width: 34,
    height: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: faded(tone.white, 0.92),
  },
});
