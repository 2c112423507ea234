import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { again } from '#/components/buttons/again';
import { SearchTextField } from '#/components/fields/SearchBox';
import { Loader } from '#/components/notices/Loader';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { strings } from '#/services/texts';

type Props = {
  placeholder: string;
  text: string;
  onText: (text: string) => void;
  autoFocus?: boolean;
  source: { isRead: boolean; hasFailed: boolean; retry: () => void };
  /** The list, shown once its source has loaded. */
  children: ReactNode;
};

/** A search field above a list of places, with the list's loading and failed states. */
export const ListSearch = ({ placeholder, text, onText, autoFocus, source, children }: Props) => (
  <>
    <SearchTextField
      autoFocus={autoFocus}
      placeholder={placeholder}
      maxLength={40}
      value={text}
      onChangeText={onText}
      style={styles.field}
    />
    <View style={styles.list}>
      {source.isRead ? (
        children
      ) : source.hasFailed ? (
        <OutcomePage
          frame="body"
          tone="problem"
          title={strings('app.somethingWentWrong')}
          buttons={[again(source.retry)]}
        />
      ) : (
        <Loader isLoading />
      )}
    </View>
  </>
);

const styles = StyleSheet.create({
  field: { marginHorizontal: 16, marginVertical: 8 },
  list: { flex: 1 },
});
