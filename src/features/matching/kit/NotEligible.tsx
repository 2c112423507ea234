import { OutcomePage } from '#/components/pages/OutcomePage';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

/** Apologises for a requirement that too few brokers fit. */
export const NotEligible = ({ onPress }: { onPress: () => void }) => (
  <OutcomePage
    frame="block"
    tone="waiting"
    title={strings('lite.postRequirement.sorryForInconvenience')}
    lines={[strings('lite.postRequirement.noSufficientBrokers')]}
    buttons={[
      { text: strings('lite.postRequirement.exploreProperties'), testID: testIds.EXPLOREPROPERTY, onPress },
    ]}
  />
);
