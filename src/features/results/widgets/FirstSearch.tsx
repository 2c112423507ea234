import { useEffect } from 'react';
import { Contained } from '#/components/pages/Contained';
import { selectPrefersMap } from '#/features/search/state/view';
import { selectSession } from '#/features/session/selectors';
import { useApp } from '#/state/actions';
import { useResults } from '../useResults';

/** Asks for the first results before there are pages: the answer is under way while those are drawn. */
export function FirstSearch({ onAsked }: { onAsked: () => void }) {
  const isFirstRun = useApp(state => selectSession(state).isOnBoardingScreenRender);
  const isMap = useApp(selectPrefersMap);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, after the question
  useEffect(onAsked, []);
  // A search that can't be made fails where the pages show it.
  return isFirstRun || isMap ? null : (
    <Contained fallback={() => null}>
      <Question />
    </Contained>
  );
}

/** The list of results finds its search asked for. */
function Question() {
  useResults();
  return null;
}
