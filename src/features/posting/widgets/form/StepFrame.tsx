import { createContext, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { PageBody } from '#/components/pages/Page';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';
import type { OpenStep } from '../../useStep';
import { FORM_GAP } from '../fields/field';
import { FormPending } from './FormPending';
import { type FooterProps, PostPropertyFooter } from './PostPropertyFooter';

/** The blocks that show an error. */
export const WrongBlocks = createContext<Set<View> | undefined>(undefined);

/** `attempt` submits, then scrolls to the first `StepBlock` below `WrongBlocks` that shows an error. */
export function useScrollToError(submit?: () => unknown) {
  const scroll = useRef<ScrollView>(null);
  const [wrong] = useState(() => new Set<View>());
  const [attempts, setAttempts] = useState(0);
  useEffect(() => {
    if (!attempts || !wrong.size) return;
    // Measured now, because browsers report no layout for a block that has only moved.
    const tops = [...wrong].map(block => new Promise<number>(done => block.measure((_x, y) => done(y))));
    Promise.all(tops).then(all => scroll.current?.scrollTo({ y: Math.max(Math.min(...all) - 16, 0) }));
  }, [attempts, wrong]);
  const attempt = async () => {
    await submit?.();
    setAttempts(count => count + 1);
  };
  return { scroll, wrong, attempt };
}

type StepFrameProps = {
  step: Omit<OpenStep, 'section'>;
  onNext?: () => unknown;
  /** Off for a step that fills its room itself, as the map does. */
  scrolls?: boolean;
  footer?: FooterProps;
  children?: ReactNode;
};

/** A step's scrolling body and its footer. Until the stored section is read it shows a spinner or the failure. */
export function StepFrame({ step, onNext, scrolls = true, footer, children }: StepFrameProps) {
  const { scroll, wrong, attempt } = useScrollToError(onNext);

  return (
    <>
      {!step.isRead ? (
        <FormPending hasFailed={step.hasFailed} retry={step.retry} />
      ) : scrolls ? (
        <PageBody ref={scroll} style={styles.body}>
          <WrongBlocks value={wrong}>{children}</WrongBlocks>
        </PageBody>
      ) : (
        <View style={styles.room}>{children}</View>
      )}
      <PostPropertyFooter
        isEditModeOn={step.isEditModeOn}
        isBackBtnRequired={Boolean(step.activeStep)}
        forwardBtnText={step.isLast ? strings('postProperty.form.submit') : undefined}
        onBackBtnPress={step.goback}
        onNextBtnPress={attempt}
        {...footer}
        disableBackBtn={step.isSaving || footer?.disableBackBtn}
        disableNextBtn={!step.isRead || footer?.disableNextBtn}
        isbuttonloader={step.isSaving || footer?.isbuttonloader}
      />
    </>
  );
}

/** A direct child of a form's scrolling body; submitting scrolls to the first block that `isWrong`. */
export function StepBlock({ isWrong, children }: { isWrong?: boolean | string; children?: ReactNode }) {
  const wrong = use(WrongBlocks);
  const view = useRef<View>(null);
  useEffect(() => {
    const block = view.current;
    if (!isWrong || !block) return;
    wrong?.add(block);
    return () => {
      wrong?.delete(block);
    };
  }, [isWrong, wrong]);
  return (
    <View ref={view} collapsable={false} style={styles.block}>
      {children}
    </View>
  );
}

/** Names the questions that follow. */
export const StepHeading = ({ text }: { text: string }) => (
  <Text role="heading" style={styles.heading}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  room: { flex: 1 },
  body: { gap: FORM_GAP, paddingBottom: 120 },
  block: { gap: FORM_GAP },
  heading: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeLarge(),
    marginTop: 8,
    marginBottom: 12 - FORM_GAP,
  },
});
