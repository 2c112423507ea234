import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { again } from '#/components/buttons/again';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { tone } from '#/components/theme/colors';
import { strings } from '#/services/texts';

/** Stands in place of a form until what it needs is loaded: a spinner, or the failure with a retry. */
export function FormPending({ hasFailed, retry }: { hasFailed?: boolean; retry?: () => void }) {
  return (
    <View style={styles.room}>
      {hasFailed ? (
        <OutcomePage
          tone="problem"
          frame="body"
          title={strings('app.somethingWentWrong')}
          buttons={[again(() => retry?.())]}
        />
      ) : (
        <ActivityIndicator size="large" color={tone.accent} aria-label={strings('app.loading')} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ room: { flex: 1, justifyContent: 'center' } });
