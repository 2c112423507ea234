import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { files } from '#/components/assets/files';
import { again } from '#/components/buttons/again';
import { ListPage, type ListPageProps, type Pages } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Picture } from '#/components/pictures/Picture';
import type { LongListHandle } from '#/platform/listTypes';
import { strings } from '#/services/texts';
import { useRetry } from '../useRetry';
import { ResultsPlaceholder } from './ResultsPlaceholder';

type ResultListProps<Row> = Omit<ListPageProps<Row>, 'ref' | 'pages' | 'loading' | 'empty' | 'failure'> & {
  /** `busy` and `failed` concern the first page, `busyMore` and `failedMore` a later one. */
  results: Pages<Row> & { rows: readonly Row[]; failed: boolean; busyMore?: boolean; failedMore?: boolean };
  /** The head invites to a requirement when there are none. */
  isInvited: boolean;
};

/** A list of search results with its placeholder and failure. The head says that there are none, with a picture below. */
export function ResultList<Row>({ results, isInvited, ...props }: ResultListProps<Row>) {
  const { rows, busy, busyMore, failed, failedMore, ended, more } = results;
  const retry = useRetry(results);
  const list = useRef<LongListHandle>(null);
  const isEmpty = !rows.length;
  useEffect(() => {
    // Another search starts from the top.
    if (isEmpty) list.current?.toStart();
  }, [isEmpty]);

  return (
    <ListPage
      {...props}
      ref={list}
      pages={{
        rows,
        busy: Boolean(busy || busyMore),
        failed: failed || failedMore,
        ended,
        more,
        restart: retry,
      }}
      loading={<Loading />}
      failure={<Failure onRetry={failed ? retry : more} />}
      // The invitation has one of its own.
      empty={isInvited ? null : <Picture source={files.nothing} fit="contain" style={styles.nothing} />}
      gap={0}
      contentStyle={styles.content}
    />
  );
}

/** A component of its own, so that the placeholder's shapes are made only if it shows. */
const Loading = () => <ResultsPlaceholder />;

const Failure = ({ onRetry }: { onRetry: () => void }) => (
  <OutcomePage
    frame="block"
    tone="problem"
    picture={files.wrong}
    title={strings('somethingWrong.title')}
    lines={[strings('somethingWrong.description')]}
    buttons={[{ ...again(onRetry), look: 'outlined' }]}
    style={styles.failure}
  />
);

const styles = StyleSheet.create({
  // The last home ends above the buttons that lie over the list.
  content: { paddingBottom: 100 },
  failure: { flexGrow: 1, justifyContent: 'center' },
  nothing: { width: 200, height: 150, marginTop: 32, alignSelf: 'center' },
});
