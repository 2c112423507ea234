/*
 * Lays out a question in a sheet, with a picture above it, a No and a Yes button below, and
 * optional content under the buttons. It keeps no state and never closes itself: the callers close
 * it through the ref they pass in and decide what an answer means.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { PageBody } from '#/components/pages/Page';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { Sheet, type SheetProps } from '#/components/sheets/Sheet';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

/**
 * `ref` and `onHide` go to the sheet untouched.
 */
type Props = Pick<SheetProps, 'ref' | 'onHide'> & {
  picture: PictureSource;
  question: string;
  /** Yes shows a spinner and ignores taps; No stays enabled. */
  showLoading?: boolean;
  /**
   * Neither answer hides the sheet, so the handler must close it, at once or when its request has
   * ended.
   */
  onYes: () => void;
  onNo: () => void;
  /**
   * Shown below the buttons, for a note that adds to the question.
   */
  children?: ReactNode;
};

/**
 * The question serves twice, as the visible heading and as the sheet's label.
 */
export const YesNoSheet = ({ picture, question, showLoading, onYes, onNo, children, ...sheet }: Props) => (
  <Sheet {...sheet} label={question}>
    <PageBody>
      <View style={styles.top}>
        <Picture source={picture} size={64} />
        <Text role="heading" style={styles.question}>
          {question}
        </Text>
      </View>
      <View style={styles.buttons}>
        <Press look="outlined" text={strings('postProperty.form.no')} onPress={onNo} style={styles.half} />
        <Press
          look="filled"
          text={strings('postProperty.form.yes')}
          busy={showLoading}
          onPress={onYes}
          style={styles.half}
        />
      </View>
      {children}
    </PageBody>
  </Sheet>
);

const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: 16 },
  question: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
