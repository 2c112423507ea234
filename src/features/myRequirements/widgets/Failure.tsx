import { again } from '#/components/buttons/again';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { strings } from '#/services/texts';

export const Failure = ({ title, onRetry }: { title?: string; onRetry: () => void }) => (
  <OutcomePage
    frame="block"
    tone="problem"
    title={title ?? strings('app.somethingWentWrong')}
    buttons={[again(onRetry)]}
  />
);
