import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { recordErrorToSentry } from '#/services/monitoring';
import { strings } from '#/services/texts';

type Props = {
  /** A function is called inside the boundary, so that its own errors are caught too. */
  children: ReactNode | (() => ReactNode);
  /** What is shown, such as a row's record. When it changes, as in a recycled row, the children render again. */
  of?: unknown;
  /** Replaces the usual message with its retry button. */
  fallback?: (retry: () => void) => ReactNode;
};
type State = { of: unknown; hasFailed: boolean };

/** An error boundary for a page, a row or a block: a render error is reported, and only this part shows a failure. */
export class Contained extends Component<Props, State> {
  override state: State = { of: this.props.of, hasFailed: false };

  static getDerivedStateFromProps({ of }: Props, state: State) {
    return Object.is(of, state.of) ? null : { of, hasFailed: false };
  }

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    recordErrorToSentry(error);
  }

  retry = () => this.setState({ hasFailed: false });

  override render() {
    const { children, fallback } = this.props;
    if (this.state.hasFailed) return fallback ? fallback(this.retry) : <Failure onRetry={this.retry} />;
    return typeof children === 'function' ? <Drawn draw={children} /> : children;
  }
}

const Drawn = ({ draw }: { draw: () => ReactNode }) => draw();

const Failure = ({ onRetry }: { onRetry: () => void }) => (
  <View testID="failedPart" style={styles.failure}>
    <Text style={styles.text}>{strings('app.somethingWentWrong')}</Text>
    <Press text={strings('app.retry')} onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  failure: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 4, padding: 16 },
  text: { textAlign: 'center', color: tone.quiet },
});
