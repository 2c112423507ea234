import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { drawQuestions } from '#/platform/phone';
import type { Question } from '#/platform/phoneTypes';
import { Dialog } from './Dialog';

/** Renders the dialogs of `ask` in browsers, which have no native alert. Mounted once, above all pages. */
export function Questions() {
  const [waiting, setWaiting] = useState<Question[]>([]);
  useEffect(() => drawQuestions(question => setWaiting(all => [...all, question])), []);
  const [question] = waiting;
  const answer = (then?: () => void) => {
    setWaiting(([, ...later]) => later);
    then?.();
  };
  const cancel = question?.buttons.find(({ style }) => style === 'cancel');
  const dismiss = () => cancel && answer(cancel.onPress);
  if (!question) return null;

  const { title, text, buttons } = question;
  return (
    <Dialog label={title} onClose={dismiss}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {text ? <Text style={styles.text}>{text}</Text> : null}
      <View style={styles.buttons}>
        {buttons.map(({ text: label, style, onPress }) => (
          <Press
            key={label}
            look={style === 'destructive' ? 'danger' : style === 'cancel' ? 'plain' : 'soft'}
            text={label}
            onPress={() => answer(onPress)}
            style={styles.button}
          />
        ))}
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  text: { ...fontSize.fontSizeRegular(), lineHeight: 22, color: tone.quiet },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
  button: { flexGrow: 1 },
});
