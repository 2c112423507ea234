import { isValidElement, type ReactNode, use, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { files } from '#/components/assets/files';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press, type PressProps } from '#/components/buttons/Press';
import { RoundButton } from '#/components/buttons/RoundButton';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { Live } from '#/components/notices/Live';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone as colours } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { strings } from '#/services/texts';
import { useCountdown } from './clocks';
import { InScroller } from './Page';

/** Each tone's default picture. What is empty has none: it depends on what is missing, and why. */
const PICTURES = {
  success: files.done,
  failure: files.failed,
  waiting: files.waiting,
  empty: null,
  problem: files.wrong,
};

type Face =
  | { tone: 'empty'; picture: PictureSource }
  /** The picture replaces the tone's own; null for none. */
  | { tone: Exclude<keyof typeof PICTURES, 'empty'>; picture?: PictureSource };

type Frame =
  /** All the room below a page's header. Nobody should be stuck there, so it has a button. */
  | { frame: 'body'; buttons: readonly [PressProps, ...PressProps[]] }
  /** A full page, a sheet's content, or a block within a page. */
  | { frame?: 'page' | 'sheet' | 'block'; buttons?: readonly PressProps[] };

export type OutcomePageProps = Face &
  Frame & {
    title?: string | null;
    /** Sentences and whatever else belongs below the title. */
    lines?: readonly (ReactNode | null | undefined)[];
    /** Seconds after which it closes by itself. */
    closesIn?: number;
    onClose?: () => void;
    style?: StyleProp<ViewStyle>;
    titleStyle?: StyleProp<TextStyle>;
    lineStyle?: StyleProp<TextStyle>;
    testID?: string;
  };

/** The first button is the primary one. */
const LOOKS = ['filled', 'plain'] as const;

/** A success, failure, waiting or empty view, with buttons for what to do next. */
export function OutcomePage({
  tone,
  picture = PICTURES[tone],
  title,
  lines = [],
  buttons = [],
  frame = 'page',
  closesIn,
  onClose,
  style,
  titleStyle,
  lineStyle,
  testID = tone,
}: OutcomePageProps) {
  const isInScroller = use(InScroller);
  const isBlock = frame === 'block';
  const inside = (
    <Animated.View entering={FadeIn.duration(250)} style={[styles.body, isBlock && styles.block]}>
      <Picture
        source={picture}
        fit="contain"
        style={isValidElement(picture) ? undefined : [styles.picture, isBlock && styles.smaller]}
      />
      <Live
        role={tone === 'empty' ? undefined : 'alert'}
        says={[title, ...lines].filter(words => typeof words === 'string' && words).join('. ')}
        style={styles.words}
      >
        {title ? (
          <Text role="heading" style={[styles.title, isBlock && styles.lesser, titleStyle]}>
            {title}
          </Text>
        ) : null}
        {lines.map((line, index) =>
          typeof line === 'string' && line ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: the lines keep their places
            <Text key={index} style={[styles.line, lineStyle]}>
              {line}
            </Text>
          ) : (
            // Phones crash on a string outside `Text`, even an empty one.
            line || null
          ),
        )}
      </Live>
      {closesIn ? <Closing seconds={closesIn} onClose={onClose} /> : null}
      {buttons.length ? (
        <View style={[styles.buttons, isBlock && styles.fewer]}>
          {buttons.map((button, index) => (
            <Press key={button.text} look={LOOKS[Math.min(index, 1)]} {...button} />
          ))}
        </View>
      ) : null}
    </Animated.View>
  );
  if (frame === 'body' && !isInScroller)
    return (
      <ScrollView testID={testID} style={style} contentContainerStyle={[styles.centred, styles.last]}>
        {inside}
      </ScrollView>
    );
  if (frame !== 'page')
    return (
      <View testID={testID} style={[frame === 'body' && styles.centred, style]}>
        {inside}
      </View>
    );
  return (
    <View testID={testID} style={[styles.page, style]}>
      {onClose ? (
        <HeaderRow isInside end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={onClose} />} />
      ) : null}
      <ScrollView contentContainerStyle={styles.centred}>{inside}</ScrollView>
    </View>
  );
}

function Closing({ seconds, onClose }: { seconds: number; onClose?: () => void }) {
  const [until] = useState(() => Date.now() + seconds * 1000);
  const left = useCountdown(until, onClose);
  return (
    <Text style={styles.line}>
      {strings('postProperty.item.redirectedAutomatically')}{' '}
      <Text style={styles.number}>{strings('postProperty.item.secondsLeft', { count: left })}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    paddingTop: device.insets.top,
    paddingBottom: device.insets.bottom,
    backgroundColor: colours.white,
  },
  centred: { flexGrow: 1, justifyContent: 'center' },
  last: { paddingBottom: device.insets.bottom },
  body: { alignItems: 'center', gap: 16, paddingHorizontal: 24, paddingVertical: 24 },
  block: { gap: 12 },
  picture: { width: 220, height: 165 },
  smaller: { width: 168, height: 126 },
  words: { alignItems: 'center', alignSelf: 'stretch', gap: 8 },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeExtraXLarge(),
    textAlign: 'center',
    color: colours.ink,
  },
  lesser: fontSize.fontSizeLarge(),
  line: { ...fontSize.fontSizeMedium(), lineHeight: 24, textAlign: 'center', color: colours.quiet },
  number: { ...fonts.fontFamilyBold(), color: colours.ink },
  buttons: { alignSelf: 'stretch', gap: 8, marginTop: 8 },
  fewer: { alignSelf: 'center', minWidth: 180, marginTop: 4 },
});
