import { createContext, type ReactNode, use, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { showFailure } from '#/components/notices/outcomes';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { PageBody } from '#/components/pages/Page';
import { Sheet, type SheetHandle, SheetHead } from '#/components/sheets/Sheet';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import type { AssignedAgent } from '#/domain/requirement/records';
import { getPillsData, shareBrokerRating } from '#/features/requirements/state/feedback';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { looks } from '../looks';
import { RatingForm, type Review } from './RatingForm';
import { Stars } from './Stars';

const REQUIREMENT_DETAIL_PAGE = 'requirement_detail_page';
const RATING_PREVIEW_SCREEN = 'Rating_preview_screen';
const RATING_DETAIL_SCREEN = 'Rating_Details_Screen';
const RATING_SUBMITTED_SCREEN = 'Rating_Submitted_Screen';

/** Opens the prompt for a broker, with this many stars filled. */
type Rate = (broker: AssignedAgent, stars: number) => void;
const Rating = createContext<Rate>(() => {});
export const useRate = () => use(Rating);

type RatingScreensProps = { requirementId: Id; onRated: () => void; children: ReactNode };

/**
 * Lets the user rate the brokers in `children`, in three sheets: the stars, the form, and the thanks once the
 * server has accepted the rating. The sheets stand outside the list of brokers, which is loaded again
 * whenever the page gains focus.
 */
export function RatingScreens({ requirementId, onRated, children }: RatingScreensProps) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const prompt = useRef<SheetHandle>(null);
  const form = useRef<SheetHandle>(null);
  const thanks = useRef<SheetHandle>(null);
  // `count` is the form's key, so that each rating starts with an empty form.
  const [{ rating, count }, setStars] = useState({ rating: 0, count: 0 });
  const [broker, setBroker] = useState<AssignedAgent>({});
  const [submitRating, setSubmitRating] = useState(0);
  const [wasRated, setWasRated] = useState(false);

  const origin = { previous_screen: REQUIREMENT_DETAIL_PAGE, request_id: requirementId };
  const track = (name: string, Rating: number, screen: Record<string, string>) =>
    trackEventName(name, origin, screen, {
      Advertiser_ID: broker.agentId,
      Rating,
      Rated_Earlier: wasRated ? consts.YES : consts.NO,
    });

  const rate: Rate = (broker, stars) => {
    setBroker(broker);
    setStars({ rating: stars, count: count + 1 });
    setWasRated(Boolean(broker.brkrRating?.ratingValue));
    dispatch(getPillsData());
    prompt.current?.open();
    trackEventName(events.RATINGS_PROMPT_SHOWN, origin, { screen_name: RATING_PREVIEW_SCREEN });
  };

  const { busy, send } = useAnswer(shareBrokerRating.type, {
    ok(_, { payload }) {
      onRated();
      // The user may be rating another broker by now.
      if (payload.data.bodyData.brokerId !== broker.agentId) return;
      form.current?.close();
      if (!navigation.isFocused()) return;
      thanks.current?.open();
      track(events.RATINGS_SUBMITTED_SCREEN, submitRating, { screen_name: RATING_SUBMITTED_SCREEN });
    },
    failed: showFailure,
  });
  const submit = (review: Review) => {
    setSubmitRating(rating);
    const rated = { entityType: consts.MM_REQUIREMENT, entityId: requirementId, brokerId: broker.agentId };
    send({ data: { bodyData: { ratingValue: rating, ...rated, ...review } } });
    track(events.RATINGS_SUBMIT_CLICKED, rating, { screen_name: RATING_DETAIL_SCREEN });
  };
  const dismiss = (sheet: SheetHandle | null, screen_name: string, stars = rating) => {
    sheet?.close();
    track(events.RATINGS_PROMPT_CLOSED, stars, { screen_name });
  };
  const choose = (stars: number, screen_type: string) => {
    setStars({ rating: stars, count });
    form.current?.open();
    track(events.RATINGS_SELECTED, stars, { screen_type });
  };

  const title = strings('lite.postRequirement.rate_Experience');
  const thanksText = strings('lite.postRequirement.thank_headtxt');
  const isBest = submitRating === 5;
  return (
    <Rating value={rate}>
      {children}
      <Sheet ref={prompt} label={title}>
        <SheetHead title={title} onClose={() => dismiss(prompt.current, RATING_PREVIEW_SCREEN)} />
        <PageBody style={looks.sheet}>
          <BrokerStars
            name={broker.name}
            rating={rating}
            onTap={stars => choose(stars, RATING_PREVIEW_SCREEN)}
          />
        </PageBody>
      </Sheet>
      <Sheet ref={form} label={title}>
        <SheetHead title={title} onClose={() => dismiss(form.current, RATING_DETAIL_SCREEN)} />
        <PageBody style={looks.sheet}>
          <BrokerStars
            name={broker.name}
            rating={rating}
            onTap={stars => choose(stars, RATING_DETAIL_SCREEN)}
          />
          <RatingForm key={count} rating={rating} busy={busy} onSubmit={submit} />
        </PageBody>
      </Sheet>
      <Sheet ref={thanks} label={thanksText}>
        <SheetHead
          title={broker.name || title}
          onClose={() => dismiss(thanks.current, RATING_SUBMITTED_SCREEN, submitRating)}
        />
        <OutcomePage
          frame="sheet"
          tone="success"
          picture={files.thanks}
          title={isBest ? strings('lite.postRequirement.awesome') : thanksText}
          lines={[isBest ? thanksText : strings('lite.postRequirement.thank_subtxt')]}
        />
      </Sheet>
    </Rating>
  );
}

type BrokerStarsProps = { name?: string; rating: number; onTap: (stars: number) => void };

const BrokerStars = ({ name, rating, onTap }: BrokerStarsProps) => (
  <View style={styles.stars}>
    <Text style={looks.note}>{name}</Text>
    <Stars filled={rating} size={32} onTap={onTap} />
  </View>
);

const styles = StyleSheet.create({ stars: { alignItems: 'center', gap: 4, paddingVertical: 8 } });
