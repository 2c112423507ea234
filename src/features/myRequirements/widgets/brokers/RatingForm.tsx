import { Press } from '#/components/buttons/Press';
import { Chips } from '#/components/choices/Chips';
import { Field } from '#/components/fields/Field';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { toggled } from '#/domain/requirement/closing';
import { selectRatingReasons } from '#/features/requirements/state/feedback';
import { useTyped } from '#/platform/typed';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { looks } from '../looks';

export type Review = { reviewText: string; ratingAttributesIds: Id[] };

type RatingFormProps = { rating: number; busy: boolean; onSubmit: (review: Review) => void };

/** The reasons and the review that go with a number of stars. */
export function RatingForm({ rating, busy, onSubmit }: RatingFormProps) {
  const reasons = useApp(state => selectRatingReasons(state)?.[rating]);
  // Each number of stars has reasons of its own. The review stays when the stars change.
  const [chosen, setChosen] = useTyped<Record<number, Id[]>>('reasons', {});
  const [reviewText, setReviewText] = useTyped('review', '');
  const ratingAttributesIds = chosen[rating] ?? [];
  const heading = strings(`lite.postRequirement.rate_textstar${rating < 4 ? 3 : rating === 4 ? 4 : 5}`);
  return (
    <>
      <Text style={looks.title}>{heading}</Text>
      {reasons?.length ? (
        <Chips
          label={heading}
          options={reasons.map(({ id, name = '' }) => ({ id, text: name }))}
          chosen={ratingAttributesIds}
          onChoose={({ id }) => setChosen({ ...chosen, [rating]: toggled(ratingAttributesIds, id) })}
        />
      ) : null}
      <Field
        multiline
        placeholder={strings('lite.postRequirement.rating_placeholder')}
        value={reviewText}
        onChangeText={setReviewText}
      />
      <Press
        look="filled"
        text={strings('lite.postRequirement.submit')}
        busy={busy}
        onPress={() => onSubmit({ reviewText, ratingAttributesIds })}
      />
    </>
  );
}
