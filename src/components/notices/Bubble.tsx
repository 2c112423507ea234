import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  type ColorValue,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { SilentTouch, Touch } from '#/components/buttons/Touch';
import { Live } from '#/components/notices/Live';
import { Glyph } from '#/components/pictures/Glyph';
import { OverPage } from '#/components/sheets/OverPage';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { strings } from '#/services/texts';

export type BubbleHandle = {
  open: () => void;
  close: () => void;
  toggleTooltip: () => void;
  /** For a menu: closes it and runs the action once a sheet or alert can be shown. */
  closeThen: (action: () => void) => void;
};

export type BubbleProps = {
  ref?: Ref<BubbleHandle>;
  /** The element it points at; an info icon by default, nothing when null. */
  anchor?: ReactNode;
  /** What a screen reader calls the anchor. */
  label?: string;
  text?: ReactNode;
  /** For an anchor with its own action: a press calls this instead of opening the bubble. */
  onAnchorPress?: () => void;
  onOpen?: () => void;
  onClose?: () => void;
  /** Closes it by itself after this many milliseconds. */
  lasts?: number;
  hasCross?: boolean;
  hasPointer?: boolean;
  width?: number;
  ground?: ColorValue;
  shade?: ColorValue;
  anchorStyle?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

type Box = { start: number; top: number; width: number; height: number };
type Place = { anchor: Box; room: { width: number; height: number } };

const measure = (view: View | null) =>
  new Promise<Box>(done =>
    view?.measureInWindow((start, top, width, height) => done({ start, top, width, height })),
  );

const INFO_GLYPH = <Glyph name={ICONOGRAPHY.INFORMATION} size={16} color={tone.quiet} />;

/** A tooltip beside its anchor, over the page; any press closes it. */
export function Bubble({
  ref,
  anchor = INFO_GLYPH,
  label = strings('action.information'),
  onAnchorPress,
  onOpen,
  onClose,
  lasts,
  shade = tone.clear,
  anchorStyle,
  ...rest
}: BubbleProps) {
  const own = useRef<View>(null);
  const layer = useRef<View>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [place, setPlace] = useState<Place>();

  const open = () => {
    if (isOpen) return;
    setIsOpen(true);
    onOpen?.();
  };
  const close = () => {
    if (!isOpen) return;
    setIsOpen(false);
    setPlace(undefined);
    onClose?.();
  };
  // iOS can't present the next modal until this one is dismissed, so the action waits for `onDismiss`.
  const [waiting, setWaiting] = useState<{ action: () => void }>();
  const finish = (action: () => void) => {
    setWaiting(undefined);
    close();
    action();
  };
  const closeThen = (action: () => void) => (device.os === 'ios' ? setWaiting({ action }) : finish(action));
  useImperativeHandle(ref, () => ({ open, close, closeThen, toggleTooltip: isOpen ? close : open }));

  /** The layer is measured too, as on some phones it doesn't start at the window's origin. */
  const find = async () => {
    const [at, room] = await Promise.all([measure(own.current), measure(layer.current)]);
    const before = at.start - room.start;
    setPlace({
      anchor: {
        ...at,
        start: isRTL() ? room.width - before - at.width : before,
        top: at.top - room.top,
      },
      room,
    });
  };

  return (
    <>
      <View ref={own} collapsable={false} style={[styles.anchor, anchorStyle]}>
        {anchor && !onAnchorPress ? (
          <Touch aria-label={label} aria-expanded={isOpen} onPress={open}>
            {anchor}
          </Touch>
        ) : (
          anchor
        )}
      </View>
      {isOpen ? (
        <OverPage
          transparent
          closesWhenLeft
          aria-label={label}
          visible={!waiting}
          onClose={close}
          onDismiss={waiting && (() => finish(waiting.action))}
        >
          <View
            ref={layer}
            collapsable={false}
            onLayout={find}
            style={[styles.layer, { backgroundColor: shade }]}
          >
            <SilentTouch onPress={close} style={StyleSheet.absoluteFill} />
            {place ? (
              <>
                {/* The anchor lies below this layer: a press on it still counts. */}
                {onAnchorPress ? (
                  <Pressable
                    accessible={false}
                    tabIndex={-1}
                    onPress={() => {
                      close();
                      onAnchorPress();
                    }}
                    style={[styles.over, place.anchor]}
                  />
                ) : null}
                <Words {...rest} {...place} close={close} lasts={lasts} />
              </>
            ) : null}
          </View>
        </OverPage>
      ) : null}
    </>
  );
}

type WordsProps = Pick<
  BubbleProps,
  'text' | 'width' | 'ground' | 'hasCross' | 'hasPointer' | 'boxStyle' | 'textStyle' | 'lasts'
> &
  Place & { close: () => void };

function Words({
  text,
  width = 290,
  ground = tone.quiet,
  hasCross,
  hasPointer = true,
  boxStyle,
  textStyle,
  lasts,
  anchor,
  room,
  close,
}: WordsProps) {
  const [size, setSize] = useState<{ width: number; height: number }>();
  const end = useEffectEvent(close);
  useEffect(() => {
    if (!lasts) return;
    const timer = setTimeout(() => end(), lasts);
    return () => clearTimeout(timer);
  }, [lasts]);

  const isAbove = !!size && anchor.top - size.height - GAP > SIDE;
  const centre = anchor.start + anchor.width / 2;
  const most = room.width - 2 * SIDE;
  const start = size
    ? Math.min(Math.max(centre - size.width / 2, SIDE), room.width - SIDE - size.width)
    : SIDE;
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={[
        styles.box,
        { maxWidth: Math.min(width, most), backgroundColor: ground, start },
        { opacity: size ? 1 : 0, transitionDuration: useReducedMotion() ? 0 : 200 },
        isAbove ? { bottom: room.height - anchor.top + GAP } : { top: anchor.top + anchor.height + GAP },
        boxStyle,
      ]}
    >
      {hasPointer ? (
        <View
          style={[
            styles.pointer,
            { backgroundColor: ground, start: centre - start - POINTER / 2 },
            isAbove ? { bottom: -POINTER / 2 } : { top: -POINTER / 2 },
          ]}
        />
      ) : null}
      <Live says={undefined} style={styles.words}>
        {typeof text === 'string' ? <Text style={[styles.text, textStyle]}>{text}</Text> : text}
      </Live>
      {hasCross ? (
        <Touch aria-label={strings('app.close')} onPress={close} style={styles.cross}>
          <Glyph name={ICONOGRAPHY.CLOSE} size={10} color={tone.white} />
        </Touch>
      ) : null}
    </Animated.View>
  );
}

/** Between the anchor and the bubble, and between the bubble and the sides. */
const GAP = 10;
const SIDE = 12;
const POINTER = 12;

const styles = StyleSheet.create({
  anchor: { alignSelf: 'flex-start', flexShrink: 1 },
  layer: { flex: 1 },
  over: { position: 'absolute' },
  box: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 10,
    transitionProperty: 'opacity',
  },
  pointer: {
    position: 'absolute',
    width: POINTER,
    height: POINTER,
    borderRadius: 2,
    transform: [{ rotate: '45deg' }],
  },
  // Rows of a menu answer over its whole width.
  words: { flexGrow: 1, flexShrink: 1 },
  text: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeSmallRegular(),
    lineHeight: 20,
    color: tone.white,
  },
  cross: { padding: 5 },
});
