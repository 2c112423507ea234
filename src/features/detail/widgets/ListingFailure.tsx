import { files } from '#/components/assets/files';
import { again } from '#/components/buttons/again';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { strings } from '#/services/texts';
import type { Failure } from '../useOpenListing';

type ListingFailureProps = { failure: Failure; onRetry: () => void; onBack: () => void };

/** In place of a listing that doesn't exist or didn't load. */
export function ListingFailure({ failure, onRetry, onBack }: ListingFailureProps) {
  const back = { text: strings('detailPage.keepLooking'), onPress: onBack };
  if (failure === 'error')
    return (
      <OutcomePage
        tone="problem"
        title={strings('detailPage.failed')}
        lines={[strings('detailPage.failedHint')]}
        buttons={[again(onRetry), back]}
      />
    );
  return (
    <OutcomePage
      tone="empty"
      picture={files.missing}
      title={strings(`detailPage.${failure}`)}
      lines={[strings(`detailPage.${failure}Hint`)]}
      buttons={[back]}
    />
  );
}
