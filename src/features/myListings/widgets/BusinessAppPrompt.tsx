import { selectUsesBusinessApp } from '#/features/posting/selectors';
import { PromptBox } from '#/features/posting/widgets/businessApp/PromptBox';
import { selectResults } from '#/features/results/selectors';
import { hideBusinessPrompt, markBusinessPromptSeen } from '#/features/results/state/results';
import { selectAppConfig } from '#/features/session/selectors';
import { openAddress } from '#/platform/phone';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { PromptPopup } from './header/strips';

/**
 * Offers the business app to brokers and developers: once in a box over the page, then in a strip until that is
 * closed. The strip gives way to a more urgent one.
 */
export function BusinessAppPrompt({ hidesStrip }: { hidesStrip: boolean }) {
  const dispatch = useAppDispatch();
  const isOffered = useApp(state => selectUsesBusinessApp(state) && !selectResults(state).hideSoftPrompt);
  const isFirst = useApp(state => selectResults(state).isModalfirst === 1);
  const address = useApp(state => selectAppConfig(state).appConfig?.commonSelvarBusinessUrl);
  if (!isOffered || !address) return null;

  const download = () => openAddress(address);
  if (isFirst)
    return (
      <PromptBox onDownloadAppPress={download} onContinuePress={() => dispatch(markBusinessPromptSeen())} />
    );
  return hidesStrip ? null : (
    <PromptPopup
      msg={strings('postProperty.promptScreen.manageInBusinessApp')}
      onDownloadPress={download}
      onClose={() => dispatch(hideBusinessPrompt())}
    />
  );
}
