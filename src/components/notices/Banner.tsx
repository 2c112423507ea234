import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { FadeInUp, FadeOutUp } from 'react-native-reanimated';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { pagesMoved, Touch } from '#/components/buttons/Touch';
import { HEADER_HEIGHT } from '#/components/headers/HeaderRow';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { afterAwake } from '#/platform/awake';
import { device } from '#/platform/device';
import { isOpen, useForeground } from '#/platform/life';
import { strings } from '#/services/texts';
import { announce, PER_LETTER } from './Live';

export type BannerRecord = {
  title?: ReactNode;
  text?: string;
  /** "problem" by default. */
  kind?: keyof typeof GROUNDS;
  /** A glyph before the lines. */
  icon?: string;
  /** Uses the alternative background, with a bottom border. */
  strong?: boolean;
  bottomLine?: boolean;
  /** Hides after this many milliseconds, or three seconds if `true`; a long text stays until it can be read. */
  autoHide?: boolean | number;
  hideOnPress?: boolean;
  closeIcon?: boolean;
  /** Called when the user closes the message. */
  onClose?: () => void;
  /** Drawn below the two lines. */
  content?: () => ReactNode;
  /**
   * For news that may come together: adds a card below those that show already. If one of them has the same title, only
   * its text changes.
   */
  joins?: boolean;
  /** Moves the pages down instead of covering their headers: for a message that lasts. */
  pushesPage?: boolean;
  ground?: ColorValue;
  titleStyle?: StyleProp<TextStyle>;
  boxStyle?: StyleProp<ViewStyle>;
};

type Shown = BannerRecord & {
  id: number;
  /** Stops the timer that hides the message. */
  hiding?: () => void;
  /** Cancels the announcement of the message, if VoiceOver has not received it yet. */
  hush?: () => void;
  /** The message has appeared before, so it isn't animated when a sheet opens or a newer message goes. */
  wasDrawn?: boolean;
};

const SHORTEST = 3000;
let count = 0;
/** The stack of messages: the newest shows, and hiding it reveals the one below. */
let shown: readonly Shown[] = [];
const watchers = new Set<() => void>();

const draw = () => {
  for (const watcher of watchers) watcher();
};

const wordsOf = ({ title, text }: BannerRecord) =>
  [title, text].filter(said => typeof said === 'string' && said).join('. ');

/**
 * Hides a message after the time that people need to read it. This time begins when the message is drawn, because the
 * phone may be busy for seconds before. It begins anew when the user comes back to the app: else they might miss what has
 * become of their last press.
 */
function passTime(id: number, isAnew = false) {
  const banner = shown.find(banner => banner.id === id);
  if (!banner?.autoHide || (banner.hiding && !isAnew)) return;
  const time = banner.autoHide === true ? SHORTEST : banner.autoHide;
  banner.hiding?.();
  banner.hiding = afterAwake(Math.max(time, wordsOf(banner).length * PER_LETTER), () => {
    if (isOpen()) hideBanner(id);
  });
}

/** Shows a message at the top of the screen and gives its id. */
export function showBanner(record: BannerRecord): number {
  const { joins, pushesPage, title, text, autoHide } = record;
  // When the session has ended, a dialog says so already and offers to sign in.
  if ([title, text].includes(strings('login.signedOut'))) return 0;
  const same = joins ? shown.find(other => other.joins && other.title === title) : undefined;
  const id = same?.id ?? ++count;
  same?.hiding?.();
  same?.hush?.();
  // When news changes, the screen reader should say only the latest text.
  const hush = announce(wordsOf(record), same ? 'latest' : 'next');
  // A new message replaces those that would hide by themselves, unless it shows in another place.
  const stays = (other: Shown) => pushesPage || (joins && other.joins) || !other.autoHide;
  // News may come many times a second: the card that shows stays, and only its text is drawn again.
  if (same) Object.assign(same, { text, autoHide, hiding: undefined, hush });
  else shown = [...shown.filter(stays), { ...record, id, hush }];
  // The page first draws the change that the news is about. The news is drawn in a later task.
  if (joins) setTimeout(draw);
  else draw();
  if (pushesPage) pagesMoved();
  if (same) passTime(id);
  return id;
}

/** Says that there is no connection, until the caller hides the message or the user closes it. */
export const showOfflineBanner = () =>
  showBanner({
    title: strings('app.nointernet'),
    text: strings('app.nointernetDesc'),
    closeIcon: true,
    pushesPage: true,
  });

/** Hides one message, or without an id the one that shows. */
export function hideBanner(id = shown.at(-1)?.id) {
  const gone = shown.find(banner => banner.id === id);
  if (!gone) return;
  shown = shown.filter(banner => banner !== gone);
  draw();
  if (gone.pushesPage) pagesMoved();
}

const follow = (watcher: () => void) => {
  watchers.add(watcher);
  return () => {
    watchers.delete(watcher);
  };
};

/** The mounted `Banner`s: one at the root and one in each open sheet. Only the newest shows the message. */
let places: readonly object[] = [];

export function Banner() {
  const [place] = useState({});
  useEffect(() => {
    places = [...places, place];
    draw();
    return () => {
      places = places.filter(other => other !== place);
      draw();
    };
  }, [place]);
  const list = useSyncExternalStore(follow, () => (places.at(-1) === place ? shown : NONE));
  const covering = list.filter(banner => !banner.pushesPage);
  const top = covering.at(-1);
  if (!top?.joins) return top ? <Message key={top.id} {...top} /> : null;
  return (
    <View style={styles.pile}>
      {covering
        .filter(({ joins }) => joins)
        .map(banner => (
          <Message key={banner.id} {...banner} />
        ))}
    </View>
  );
}
const NONE: readonly Shown[] = [];

function PushingBanner() {
  const top = useSyncExternalStore(follow, () => shown.filter(banner => banner.pushesPage).at(-1));
  return top ? <Message key={top.id} {...top} /> : null;
}

/**
 * Wraps the pages, and each layer that lies over all pages. The newest message with `pushesPage` moves the content down,
 * and the other messages show below it. A layer that is closing (`isLeaving`) leaves those others to the layer beneath.
 */
export const WithBanners = ({ isLeaving, children }: { isLeaving?: boolean; children: ReactNode }) => (
  <>
    <PushingBanner />
    <View style={styles.below}>
      {children}
      {isLeaving ? null : <Banner />}
    </View>
  </>
);

const GROUNDS = {
  success: { plain: tone.greenTint, strong: tone.greenTint, line: tone.green, ink: tone.greenDeep },
  problem: { plain: tone.redTint, strong: tone.goldTint, line: tone.gold, ink: tone.ink },
  warning: { plain: tone.goldTint, strong: tone.goldTint, line: tone.gold, ink: tone.ink },
  news: { plain: tone.ink, strong: tone.ink, line: tone.ink, ink: tone.white },
};

/**
 * The text of a message. When it changes, only this component is drawn again, not the animated card around it, which the
 * phone measures each time.
 */
function Line({ id, ink }: { id: number; ink: string }) {
  const text = useSyncExternalStore(follow, () => shown.find(banner => banner.id === id)?.text);
  return text ? <Text style={[styles.text, { color: ink }]}>{text}</Text> : null;
}

/** The animation of a new message. The first call loads the animations: a page that expects many calls it early. */
export const arrival = () => FadeInUp.duration(220);

function Message({
  id,
  kind = 'problem',
  icon,
  joins,
  strong,
  bottomLine,
  hideOnPress,
  closeIcon,
  onClose,
  autoHide,
  pushesPage,
  wasDrawn,
  ...rest
}: Shown) {
  const { title, content, ground, titleStyle, boxStyle } = rest;
  const look = GROUNDS[kind];
  const line = bottomLine ? tone.green : strong ? look.line : undefined;
  const hide = () => {
    hideBanner(id);
    onClose?.();
  };
  /** A few words in passing, such as that a home was saved, cover little, and taps go through to the page. */
  const isShort = autoHide && !joins && !hideOnPress && !closeIcon && !content;
  const [isNew] = useState(!wasDrawn);
  // The screen reader should not say a lasting message again with each sheet. It says a passing one again, because a sheet
  // that opens or closes may have interrupted it.
  const isLive = isNew || !pushesPage;
  useEffect(() => {
    const banner = shown.find(banner => banner.id === id);
    if (banner) banner.wasDrawn = true;
    passTime(id);
  }, [id]);
  useForeground(() => passTime(id, true));
  return (
    <Animated.View
      entering={isNew ? arrival() : undefined}
      // In browsers a copy of the message would fade out, and the screen reader would take it for a new message.
      exiting={device.os === 'web' ? undefined : FadeOutUp.duration(180)}
      testID={autoHide ? 'passingBanner' : 'banner'}
      // biome-ignore lint/plugin: `showBanner` has iPhones say it
      role={isLive ? 'alert' : undefined}
      aria-live={isLive ? 'polite' : undefined}
      style={[
        styles.box,
        pushesPage ? styles.pushing : styles.card,
        joins || pushesPage ? undefined : styles.alone,
        isShort ? styles.short : undefined,
        { backgroundColor: ground ?? (strong ? look.strong : look.plain) },
        line ? { borderBottomWidth: 1, borderColor: line } : undefined,
        boxStyle,
      ]}
    >
      {icon ? <Glyph name={icon} size={22} color={look.ink} /> : null}
      <Touch fade={1} style={styles.lines} onPress={hideOnPress ? hide : null}>
        {typeof title === 'string' && title ? (
          <Text style={[styles.title, { color: look.ink }, titleStyle]}>{title}</Text>
        ) : (
          title || null
        )}
        <Line id={id} ink={look.ink} />
        {content?.()}
      </Touch>
      {closeIcon ? (
        <Touch style={styles.close} onPress={hide} aria-label={strings('app.close')}>
          <Glyph name={ICONOGRAPHY.CLOSE} size={14} color={look.ink} />
        </Touch>
      ) : null}
    </Animated.View>
  );
}

const SHADOW = '0 8px 24px rgba(22, 26, 51, 0.16)';

const styles = StyleSheet.create({
  below: { flex: 1, pointerEvents: 'box-none' },
  pile: {
    position: 'absolute',
    top: device.insets.top + 8,
    start: 16,
    end: 16,
    gap: 8,
    pointerEvents: 'box-none',
  },
  card: { paddingTop: 14, borderRadius: 16, boxShadow: SHADOW },
  // The page's header stays free.
  alone: {
    position: 'absolute',
    top: device.insets.top + HEADER_HEIGHT + 8,
    start: 16,
    end: 16,
    overflow: 'hidden',
  },
  short: { start: 'auto', end: 'auto', alignSelf: 'center', maxWidth: '92%', pointerEvents: 'none' },
  // Pages leave room for the status bar. The banner overlaps that room, which would otherwise show as a gap.
  pushing: {
    zIndex: 1,
    paddingTop: device.insets.top + 14,
    marginBottom: -Math.max(device.insets.top - 10, 0),
  },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: 14,
  },
  lines: { flexGrow: 1, flexShrink: 1, gap: 2 },
  title: { ...fontSize.fontSizeMedium(), ...fonts.fontFamilyBold() },
  text: { ...fontSize.fontSizeSmallRegular(), ...fonts.fontFamilyRegular() },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginEnd: -12 },
});
