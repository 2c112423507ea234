import { NavigationContext } from '@react-navigation/native';
import {
  Activity,
  createContext,
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type Text as NativeText, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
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
import { RoundButton } from '#/components/buttons/RoundButton';
import { FieldOrder } from '#/components/fields/order';
import { WithBanners } from '#/components/notices/Banner';
import { useBackKey } from '#/components/pages/back';
import { TapShield } from '#/components/pages/TapShield';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { dismissKeyboard, KeyboardRoom } from '#/platform/keyboard';
import { Modal } from '#/platform/Modal';
import { RootView } from '#/platform/RootView';
import { useBus } from '#/services/bus';

export type SheetHandle = { open: () => void; close: () => void };

export type SheetProps = {
  ref?: Ref<SheetHandle>;
  /** In points, capped by the window; fits the content by default. */
  height?: number;
  /** Shown at the top beside a close button. Without it the content must offer a way to close. */
  title?: string | null;
  /** What a screen reader calls a sheet without a title. */
  label?: string;
  onShow?: () => void;
  onHide?: () => void;
  /** The ways to dismiss it; all are on by default. */
  closesOnDrag?: boolean;
  closesOnShade?: boolean;
  closesOnBack?: boolean;
  /** Nothing was typed in it so far, so a tap beside it closes it although the keyboard is up. */
  isUntouched?: boolean;
  /** Shows the drag handle; dragging works without it too. */
  hasGrip?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};

type Player = { show: () => void; hide: () => void };
/** The queue of one level (the page, or a sheet with sheets inside): one sheet shows at a time. */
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

/** Makes room for others without closing. */
function yieldTurn(turn: Turn, sheet: Player) {
  if (turn.next === sheet) turn.next = undefined;
  pass(turn, sheet);
}

/**
 * A bottom sheet, opened and closed through its ref. Its content is mounted only while it is open.
 * Opening one closes the current sheet first; a sheet rendered inside another opens on top of it.
 */
export function Sheet({ ref, onShow, onHide, ...rest }: SheetProps) {
  const turn = use(Turns);
  const navigation = use(NavigationContext);
  /** A sheet inside another comes and goes with that one. */
  const isInner = use(InSheet);
  // `times` is the panel's key, so that reopening at once still mounts a fresh one.
  const [{ face, times }, setPanel] = useState<{ face: Face; times: number }>({ face: 'closed', times: 0 });
  const setFace = (face: Face) => setPanel(({ times }) => ({ face, times }));
  /** Whoever has to sign in again meanwhile, or follows a link, finds the open sheet as it was. */
  const [isAway, setIsAway] = useState(false);
  const [player] = useState<Player>({
    show: () => setPanel(held => (held.face === 'open' ? held : { face: 'open', times: held.times + 1 })),
    hide: () => setFace('closing'),
  });

  const end = () => {
    setFace('closed');
    onHide?.();
    pass(turn, player);
  };
  const isLeft = () => navigation?.isFocused() === false;
  const isCovered = () => !isInner && isLeft();
  const close = () => {
    setPanel(held => (held.face === 'due' ? { ...held, face: 'closed' } : held));
    if (isAway) end();
    else leave(turn, player);
  };
  const open = () => {
    if (!isCovered()) return enter(turn, player);
    // The page in front is still closing it.
    if (turn.now === player) end();
    setPanel(held => (held.face === 'open' ? held : { ...held, face: 'due' }));
  };
  useImperativeHandle(ref, () => ({ open, close }));

  const comeBack = useEffectEvent(() => {
    if (face !== 'open' && face !== 'due') return;
    if (!isCovered()) enter(turn, player);
    else if (face === 'open') setIsAway(true);
  });
  useEffect(() => {
    if (!isAway) comeBack();
    // Its page ends here, or is out of sight for a while.
    return () => yieldTurn(turn, player);
  }, [isAway, turn, player]);
  useBus('SIGN_IN_AGAIN', () => {
    if (face === 'open' && !isInner && navigation?.isFocused()) setIsAway(true);
  });
  /** A link is about to cover the page. */
  const isLinked = useRef(false);
  useBus('LINK_OPENS', () => {
    isLinked.current = !isLeft();
    queueMicrotask(() => {
      if (isLeft()) return;
      // It leads to this very page, perhaps to its other side: then the sheet is out of sight already.
      isLinked.current = false;
      if (turn.now === player) leave(turn, player);
      else if (face === 'open') end();
    });
  });
  const depart = useEffectEvent(() => {
    if (!isLinked.current || face !== 'open') leave(turn, player);
    else if (!isInner) setIsAway(true);
    isLinked.current = false;
  });
  useEffect(() => navigation?.addListener('blur', () => depart()), [navigation]);
  const arrive = useEffectEvent(() => {
    setIsAway(false);
    if (face === 'due') enter(turn, player);
  });
  useEffect(() => navigation?.addListener('focus', () => arrive()), [navigation]);

  return face === 'closed' || face === 'due' ? null : (
    <Activity mode={isAway ? 'hidden' : 'visible'}>
      <Panel
        key={times}
        {...rest}
        face={face}
        onShown={onShow}
        // iOS can't present the next modal until this one is dismissed, so wait for `onDismiss`.
        onSunk={() => (device.os === 'ios' ? setFace('gone') : end())}
        onGone={end}
        close={close}
      />
    </Activity>
  );
}

/** `due`: a covered page has opened it, so it waits until that is in front. */
type Face = 'closed' | 'due' | 'open' | 'closing' | 'gone';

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
  isUntouched,
  hasGrip = closesOnDrag,
  style,
  testID,
  children,
}: PanelProps) {
  const [turn] = useState<Turn>({});
  const isStill = useReducedMotion();
  const size = useSharedValue(0);
  // The panel's downward offset from its open position.
  const depth = useSharedValue(device.size.height);
  const sink = useAnimatedStyle(() => ({ transform: [{ translateY: depth.get() }] }));
  const fade = useAnimatedStyle(() => ({ opacity: size.get() && 1 - Math.min(depth.get() / size.get(), 1) }));

  const isOpen = face === 'open';
  const wasShown = useRef(false);
  const onBack = () => {
    if (closesOnBack) close();
  };
  useBackKey(isOpen ? onBack : undefined);
  const finish = useEffectEvent(() => {
    if (!isOpen) return onSunk();
    if (!wasShown.current) onShown?.();
    wasShown.current = true;
  });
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
    .withTestId('sheetDrag')
    .enabled(closesOnDrag)
    .hitSlop({ top: 0, height: GRIP })
    .activeOffsetY(8)
    .onUpdate(({ translationY }) => depth.set(Math.max(translationY, 0)))
    .onEnd(({ translationY, velocityY }) => {
      // A quick stroke closes it, and a drag that would come to rest far enough down: who draws it back up again keeps it.
      if (velocityY > 800 || translationY + velocityY / 5 > size.get() / 3) scheduleOnRN(close);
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
            // Whoever types taps here to put the keyboard away, and must not lose what they have typed.
            onResponderRelease={() => (dismissKeyboard() && !isUntouched) || close()}
            style={[styles.shade, fade]}
          />
          <WithBanners isLeaving={!isOpen}>
            <KeyboardRoom style={styles.room}>
              <GestureDetector gesture={drag} userSelect="auto">
                <Animated.View
                  accessibilityViewIsModal
                  testID={testID}
                  onLayout={({ nativeEvent }) => rise(nativeEvent.layout.height)}
                  style={[styles.panel, { height }, style, sink]}
                >
                  {hasGrip ? <View aria-hidden style={styles.grip} /> : null}
                  {title ? <SheetHead title={title} onClose={close} /> : null}
                  <View style={[styles.content, height ? styles.filled : undefined]}>
                    <InSheet value>
                      <FieldOrder>{children}</FieldOrder>
                    </InSheet>
                  </View>
                </Animated.View>
              </GestureDetector>
            </KeyboardRoom>
          </WithBanners>
          <TapShield key={face} />
        </RootView>
      </Turns>
    </Modal>
  );
}

type SheetHeadProps = { ref?: Ref<NativeText>; title: string; onClose: () => void };

/** The title of a sheet and the button that closes it. */
export const SheetHead = ({ ref, title, onClose }: SheetHeadProps) => (
  <View style={styles.head}>
    <Text ref={ref} role="heading" style={styles.title}>
      {title}
    </Text>
    <RoundButton source={ICONOGRAPHY.CLOSE} onPress={onClose} />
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
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeExtraLarge(),
    flex: 1,
    color: tone.ink,
    userSelect: 'none',
  },
  content: { flexShrink: 1 },
  filled: { flexGrow: 1 },
});
