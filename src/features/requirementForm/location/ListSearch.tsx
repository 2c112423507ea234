import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { again } from '#/components/buttons/again';
import { Field } from '#/components/fields/Field';
import { Loader } from '#/components/notices/Loader';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { strings } from '#/services/texts';

type Props = {
  placeholder: string;
  text: string;
  onText: (text: string) => void;
  source: { isRead: boolean; hasFailed: boolean; retry: () => void };
  /** The list, shown once its source has loaded. */
  children: ReactNode;
};

/** A search field above a list of places, with the list's loading and failed states. */
export const ListSearch = ({ placeholder, text, onText, source, children }: Props) => (
  <>
    <Field
      look="above"
      aria-label={placeholder}
      placeholder={placeholder}
      start={<Glyph name={ICONOGRAPHY.SEARCH_NEW} size={20} color={tone.quiet} />}
      maxLength={40}
      autoCorrect={false}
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
