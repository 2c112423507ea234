import { files } from '#/components/assets/files';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

/** Stands in place of the premium plan where that cannot be bought. */
export const NotEligibleForPlan = ({ busy, onPress }: { busy?: boolean; onPress: () => void }) => (
  <OutcomePage
    frame="block"
    tone="empty"
    testID={testIds.EXPLORE}
    picture={files.browse}
    title={strings('lite.postRequirement.inelgibleHeadTxt')}
    lines={[strings('lite.postRequirement.inelgibleSubTxt')]}
    buttons={[
      {
        text: strings('lite.postRequirement.explore_Properties'),
        testID: testIds.EXPLORECTA,
        busy,
        onPress: () => onPress(),
      },
    ]}
  />
);
