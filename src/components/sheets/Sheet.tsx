import { NavigationContext } from '@react-navigation/native';
import {
  createContext,
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useState,
} from 'react';
import { Modal, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Banner } from '#/components/notices/Banner';
import { useCloseOnBack } from '#/components/pages/back';
import { Glyph } from '#/components/pictures/Glyph';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { KeyboardRoom } from '#/platform/keyboard';
import { RootView } from '#/platform/RootView';
import { strings } from '#/services/texts';

export type SheetHandle = { open: () => void; close: () => void };

export type SheetProps = {
  ref?: Ref<SheetHandle>;
  /** In points, at most the window's; as high as its content when left out. */
  height?: number;
  /** Stands at the top, beside a button that closes the sheet. Without it the content brings its own way out. */
  title?: string | null;
  /** What a screen reader calls a sheet without a title. */
  label?: string;
  onShow?: () => void;
  onHide?: () => void;
  /** The ways to leave it without an answer; all are open unless told otherwise. */
  closesOnDrag?: boolean;
  closesOnShade?: boolean;
  closesOnBack?: boolean;
  /** The bar by which it can be dragged; without one it still can. */
  hasGrip?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};

type Player = { show: () => void; hide: () => void };
/** A page shows one sheet at a time, and so does each sheet over itself. */
type Turn = { now?: Player; next?: Player; isLeaving?: boolean };
const Turns = createContext<Turn>({});
/** True inside a sheet, which keeps its content clear of the keyboard and the system bar. */
export const InSheet = createContext(false);

function leave(turn: Turn, sheet: Player) {
  if (turn.next === sheet) turn.next = undefined;
  if (turn.now !== sheet || turn.isLeaving) return;
  turn.isLeaving = true;
  sheet.hide();
}

function enter(turn: Turn, sheet: Player) {
  const { now, isLeaving } = turn;
  if (now === sheet && !isLeaving) return;
  if (now) {
    turn.next = sheet;
    if (!isLeaving) leave(turn, now);
  } else {
    turn.now = sheet;
    sheet.show();
  }
}

function pass(turn: Turn, sheet: Player) {
  if (turn.now !== sheet) return;
  const { next } = turn;
  Object.assign(turn, { now: undefined, next: undefined, isLeaving: false });
  if (next) enter(turn, next);
}

/**
 * A panel that slides up over the page: `open` and `close` by reference. Its content exists only while it is open.
 * A sheet that is asked for while another shows waits until that one has gone; one inside another lies over it.
 */
export function Sheet({ ref, onShow, onHide, ...rest }: SheetProps) {
  const turn = use(Turns);
  const navigation = use(NavigationContext);
  const [face, setFace] = useState<'closed' | 'open' | 'closing' | 'gone'>('closed');
  // Each opening is a new panel, also when one follows at once on the last.
  const [times, setTimes] = useState(0);
  const [player] = useState<Player>({
    show: () => {
      setTimes(times => times + 1);
      setFace('open');
    },
    hide: () => setFace('closing'),
  });
  const close = () => leave(turn, player);
  useImperativeHandle(ref, () => ({ open: () => enter(turn, player), close }));
  // A page that is left takes its sheet along, whether it ends or is covered.
  useEffect(
    () => () => {
      leave(turn, player);
      pass(turn, player);
    },
    [turn, player],
  );
  useEffect(() => navigation?.addListener('blur', () => leave(turn, player)), [navigation, turn, player]);

  const end = () => {
    setFace('closed');
    onHide?.();
    pass(turn, player);
  };
  return face === 'closed' ? null : (
    <Panel
      key={times}
      {...rest}
      face={face}
      onShown={onShow}
      // The system of this phone shows no next window before it has removed the last one.
      onSunk={() => (device.os === 'ios' ? setFace('gone') : end())}
      onGone={end}
      close={close}
    />
  );
}

type PanelProps = Omit<SheetProps, 'ref' | 'onShow' | 'onHide'> & {
  face: 'open' | 'closing' | 'gone';
  onShown?: () => void;
  onSunk: () => void;
  onGone: () => void;
  close: () => void;
};

function Panel({
  face,
  onShown,
  onSunk,
  onGone,
  close,
  height,
  title,
  label,
  closesOnDrag = true,
  closesOnShade = true,
  closesOnBack = true,
  hasGrip = closesOnDrag,
  style,
  testID,
  children,
}: PanelProps) {
  const [turn] = useState<Turn>({});
  const isStill = useReducedMotion();
  const size = useSharedValue(0);
  // How far it is below its place.
  const depth = useSharedValue(device.size.height);
  const sink = useAnimatedStyle(() => ({ transform: [{ translateY: depth.get() }] }));
  const fade = useAnimatedStyle(() => ({ opacity: size.get() && 1 - Math.min(depth.get() / size.get(), 1) }));

  const isOpen = face === 'open';
  const onBack = () => {
    if (closesOnBack) close();
  };
  useCloseOnBack(isOpen ? onBack : undefined);
  const finish = useEffectEvent(() => (isOpen ? onShown?.() : onSunk()));
  useEffect(() => {
    if (!isOpen) depth.set(withTiming(size.get(), { duration: CLOSING, easing: Easing.in(Easing.quad) }));
    const timer = setTimeout(() => finish(), isStill ? 0 : isOpen ? OPENING : CLOSING);
    return () => clearTimeout(timer);
  }, [isOpen, isStill, depth, size]);

  const rise = (height: number) => {
    if (!size.get()) {
      depth.set(height);
      depth.set(withTiming(0, { duration: OPENING, easing: Easing.out(Easing.cubic) }));
    }
    size.set(height);
  };
  const drag = Gesture.Pan()
    .enabled(closesOnDrag)
    .hitSlop({ top: 0, height: GRIP })
    .activeOffsetY(8)
    .onUpdate(({ translationY }) => depth.set(Math.max(translationY, 0)))
    .onEnd(({ translationY, velocityY }) => {
      if (velocityY > 800 || translationY > size.get() / 3) scheduleOnRN(close);
      else depth.set(withTiming(0, { duration: CLOSING }));
    });

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={face !== 'gone'}
      aria-label={title ?? label}
      onRequestClose={onBack}
      onDismiss={face === 'gone' ? onGone : undefined}
    >
      <Turns value={turn}>
        <RootView>
          <Animated.View
            aria-hidden
            testID="sheetShade"
            onStartShouldSetResponder={() => closesOnShade}
            onResponderRelease={close}
            style={[styles.shade, fade]}
          />
          <KeyboardRoom style={styles.room}>
            <GestureDetector gesture={drag} userSelect="auto">
              <Animated.View
                accessibilityViewIsModal
                onAccessibilityEscape={closesOnBack ? close : undefined}
                testID={testID}
                onLayout={({ nativeEvent }) => rise(nativeEvent.layout.height)}
                style={[styles.panel, { height }, style, sink]}
              >
                {hasGrip ? <View aria-hidden style={styles.grip} /> : null}
                {title ? <SheetHead title={title} onClose={close} /> : null}
                <View style={[styles.content, height ? styles.filled : undefined]}>
                  <InSheet value>{children}</InSheet>
                </View>
              </Animated.View>
            </GestureDetector>
          </KeyboardRoom>
          {isOpen ? <Banner /> : null}
        </RootView>
      </Turns>
    </Modal>
  );
}

/** The title of a sheet and the button that closes it. */
export const SheetHead = ({ title, onClose }: { title: string; onClose: () => void }) => (
  <View style={styles.head}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Touch aria-label={strings('app.close')} onPress={onClose} style={styles.close}>
      <Glyph name={ICONOGRAPHY.CLOSE} size={12} color={tone.quiet} />
    </Touch>
  </View>
);

const OPENING = 260;
const CLOSING = 200;
/** A drag that closes the sheet starts in this strip along its top. */
const GRIP = 64;

const styles = StyleSheet.create({
  shade: { ...StyleSheet.absoluteFill, backgroundColor: faded(tone.ink, 0.45) },
  room: {
    flex: 1,
    justifyContent: 'flex-end',
    paddingTop: device.insets.top + 12,
    pointerEvents: 'box-none',
  },
  panel: {
    maxHeight: '100%',
    paddingBottom: device.insets.bottom,
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
    overflow: 'hidden',
    backgroundColor: tone.white,
  },
  grip: {
    alignSelf: 'center',
    width: 36,
    height: 4,
    marginTop: 8,
    marginBottom: 4,
    borderRadius: 2,
    backgroundColor: tone.edge,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56, paddingHorizontal: 16 },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeExtraLarge(),
    flex: 1,
    color: tone.ink,
    userSelect: 'none',
  },
  close: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.page,
  },
  content: { flexShrink: 1 },
  filled: { flexGrow: 1 },
});
