import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import { strings } from '#/services/texts';
import { OutcomePage } from './OutcomePage';

// biome-ignore lint/suspicious/noExplicitAny: each page knows its own parameters
type Page = ComponentType<any>;

/**
 * A page whose code is fetched when it is first opened: what the first screen doesn't need keeps nobody waiting.
 * `later(() => import('#/components/screens/MorePage'), 'MorePage')`
 */
export function later<Name extends string>(load: () => Promise<Record<Name, Page>>, name: Name) {
  let held: Page | undefined;
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each page, when its feature is put together
  return function Later(props: object) {
    const [Page, setPage] = useState(() => held);
    const [hasFailed, setHasFailed] = useState(false);
    useEffect(() => {
      if (Page || hasFailed) return;
      load().then(
        found => {
          held = found[name];
          setPage(() => held);
        },
        () => setHasFailed(true),
      );
    }, [Page, hasFailed]);

    if (Page) return <Page {...props} />;
    return (
      <View style={{ flex: 1 }}>
        {hasFailed ? (
          <OutcomePage
            frame="block"
            tone="problem"
            title={strings('app.somethingWentWrong')}
            buttons={[{ text: strings('app.retry'), onPress: () => setHasFailed(false) }]}
          />
        ) : null}
      </View>
    );
  };
}
