/*
 * Builds the list of named samples that the kit page shows for content components: tags, menus,
 * notices, pagers, lists, uploads and dividers. The fixtures and sample elements are created once,
 * when the module loads, so wording from say and the base time are fixed from then on. Several
 * fixtures feed more than one sample, and editing one changes each sample that reads it. Where a
 * component leaves its state to the caller, a small wrapper holds that state and passes changes
 * back. Spread loops add one sample per variant for the outcome pages and the list states, with
 * the variant in the sample's name.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuctionThanku } from '#/components/assets/drawings';
import { files } from '#/components/assets/files';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { PickList } from '#/components/choices/PickList';
import { Field } from '#/components/fields/Field';
import { ImageRenderWidget, type TileFile } from '#/components/fields/upload/ImageRenderWidget';
import { UploadImageDocWidget } from '#/components/fields/upload/UploadImageDocWidget';
import { Tabs } from '#/components/headers/Tabs';
import { CommonCarousel, DotContainer, PaginationDotWidget } from '#/components/lists/CommonCarousel';
import { ListPage } from '#/components/lists/ListPage';
import { Menu } from '#/components/lists/Menu';
import { Pager } from '#/components/lists/Pager';
import { PromoBanner } from '#/components/lists/PromoBanner';
import { Rail } from '#/components/lists/Rail';
import { Badge } from '#/components/notices/Badge';
import { Notice } from '#/components/notices/Notice';
import { useCountdown } from '#/components/pages/clocks';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { BlurBackground } from '#/components/pictures/BlurBackground';
import { GradientCircle } from '#/components/pictures/GradientCircle';
import { Picture } from '#/components/pictures/Picture';
import { VideoComponent } from '#/components/pictures/VideoComponent';
import { DISTRICTS, HOME, LONG, type Sample, say } from '#/components/samples';
import { tone } from '#/components/theme/colors';
import { DashedLine } from '#/components/words/DashedLine';
import { ComponentDivider, Divider } from '#/components/words/Divider';
import { Facts } from '#/components/words/Facts';
import { Fold } from '#/components/words/Fold';
import { PrivacyAndTermCondition } from '#/components/words/PrivacyAndTermCondition';
import { RichText } from '#/components/words/RichText';
import { Text } from '#/components/words/Text';
import {
  ImageTitleSubTitle,
  PropertyItem,
  ShareApp,
  TextImage,
  VirtualizedScrollView,
} from '#/components/wrappers/contents';
import { CommonEmptyView, NoPropertyView } from '#/components/wrappers/emptyViews';
import {
  BadgeIcon,
  FeaturedPlusTagComp,
  FeaturedTag,
  NewVerifiedTag,
  VerifiedTag,
} from '#/components/wrappers/tags';

/**
 * The fixed heights matter as much as the looks. Scrolling content needs a bounded parent, so
 * window gives the lists 420 and clips the rest, tall gives outcome pages that fill their parent
 * 620, and low gives 90 to the scroll view and to the vertical dashed line, which has no length of
 * its own here. The absolute badge uses start instead of left, so it changes sides with the layout
 * direction.
 */
const styles = StyleSheet.create({
  stack: { gap: 12 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  padded: { padding: 16 },
  ground: { padding: 12, borderRadius: 16, backgroundColor: tone.accentLine },
  window: { height: 420, overflow: 'hidden', backgroundColor: tone.page },
  tall: { height: 620 },
  low: { height: 90 },
  placeholder: { height: 150, borderRadius: 16, backgroundColor: tone.mist },
  head: { padding: 12 },
  filled: { alignSelf: 'stretch' },
  slide: { marginHorizontal: 4, borderRadius: 16, overflow: 'hidden' },
  card: {
    width: 200,
    borderWidth: 1,
    borderRadius: 16,
    overflow: 'hidden',
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  cardText: { padding: 12 },
  over: { position: 'absolute', top: 16, start: 16 },
});

/**
 * Order counts here, because samples address these pictures by position. The pager that starts at
 * 2 opens on files.auctions, the third entry, the second carousel takes the first three through
 * slice(0, 3), and the dot widget with activeIndex 3 marks the fourth of six. Adding or moving a
 * picture shifts what those samples show.
 */
const PHOTOS = [files.homes, files.districts, files.auctions, files.plans, files.matching, files.deals];
/**
 * Shared handler for samples that must receive a callback but have nothing to do with it. In the
 * list samples it stands for both more and restart, so asking for another page or a retry leaves
 * the rows and flags as they were.
 */
const noop = () => {};

/**
 * The source is a number because React Native's bundler turns a local image into a numeric asset
 * id, so a web address does not fit this type. Width follows the parent and only the height is
 * set, 200 unless the caller says otherwise, so the parent must have a width. The tint behind the
 * picture shows wherever the image has not painted.
 */
const Photo = ({ source, height = 200 }: { source: number; height?: number }) => (
  <Picture source={source} style={{ width: '100%', height, backgroundColor: tone.accentTint }} />
);

/**
 * The card sets its own width of 200, since items in a horizontal row cannot take a percentage of
 * the row's content. Its photo then fills that width at a height of 110, and the card's hidden
 * overflow cuts the photo to the rounded corners. Each card has the same picture, so only the name
 * tells them apart.
 */
const Card = ({ name }: { name: string }) => (
  <View style={styles.card}>
    <Photo source={files.homes} height={110} />
    <Text style={styles.cardText}>{name}</Text>
  </View>
);

/**
 * Keeps the file list for two widgets that do not know each other: the upload button reports a
 * press, the tiles report an index, and both changes go through the one array held here. No picker
 * opens and nothing is sent; a press simply adds a made-up entry.
 */
function Files() {
  // One entry for each tile condition used here: no state, sending and failed. No timer or request
  // moves them on, so the sending tile stays that way until it is removed.
  const [held, setHeld] = useState<TileFile[]>([
    { name: 'deed.pdf' },
    { name: 'plan.pdf', state: 'sending' },
    { name: 'licence.pdf', state: 'failed' },
  ]);
  // Both handlers build a new array, because React skips the update when it gets the same
  // reference back. Removal goes by position and not by name, since names repeat: after one upload
  // the list is deed, plan, licence, deed, and removing index 3 drops the last deed and keeps the
  // first. Filtering by name would drop both.
  return (
    <>
      <UploadImageDocWidget uploadDoc={() => setHeld([...held, { name: 'deed.pdf' }])} />
      <ImageRenderWidget
        data={held}
        onRemove={index => setHeld(held.filter((_, place) => place !== index))}
      />
    </>
  );
}

/**
 * Gives the countdown hook a component to live in, as hooks cannot be called from the plain sample
 * objects below.
 */
function Clock() {
  // The initialiser function runs on the first render only, which pins the end at 90,000 ms, or 90
  // seconds, after mounting. Computed in the body instead, the end would move forward on every
  // tick and the countdown would never get there. Mounting the sample again starts a fresh 90
  // seconds.
  const [until] = useState(() => Date.now() + 90_000);
  // The hook call sits inside the JSX but still runs on every render, without a condition, so the
  // order of hooks stays stable. It must not move behind a branch.
  return <Text>{useCountdown(until)}</Text>;
}

/**
 * One string drives both halves: typing changes it, the list searches by it, and picking a row
 * writes that row's text back into the field. After a pick the list therefore searches for the
 * full name that was picked.
 */
function Search() {
  // Starts with a few letters already typed, so the list opens with a search under way instead of
  // with an empty query.
  const [typed, setTyped] = useState(say('ال', 'al'));
  // Row ids are the positions in DISTRICTS, so the constant chosen value of 2 marks the third
  // district, and reordering DISTRICTS moves the mark to another name. Picking a row changes only
  // the text and leaves the mark where it is. The window style bounds the height that the list can
  // scroll in.
  return (
    <View style={[styles.window, styles.padded]}>
      <Field value={typed} onChangeText={setTyped} label={say('الحي', 'District')} />
      <PickList
        find={typed}
        chosen={[2]}
        onPick={({ text }) => setTyped(text)}
        sections={[
          {
            title: say('أحياء الرياض', 'Districts of Riyadh'),
            rows: DISTRICTS.map((text, id) => ({
              id,
              text,
              icon: ICONOGRAPHY.MAP_MARKER,
              more: say('الرياض', 'Riyadh'),
            })),
          },
        ]}
      />
    </View>
  );
}

/**
 * The conditions that a paged list can be shown in. The sample loop at the end of the list spells
 * out the same five words, so a new face has to be added there too before it appears on the page.
 */
type Face = 'full' | 'busy' | 'empty' | 'failed' | 'stuck';
/**
 * Turns one word into the rows and flags of a paged source. Full has rows and is busy, as when a
 * further page is loading; busy has the flag but no rows, as on a first load; empty has neither
 * rows nor flags; failed has no rows and an error; stuck has rows and an error, as when a later
 * page fails. Rows are keyed by their own text, so names in DISTRICTS must be unique. The insert's
 * test holds for index 0 alone, which gives one gold badge per list.
 */
const List = ({ face }: { face: Face }) => (
  <View style={styles.window}>
    <ListPage
      pages={{
        rows: face === 'full' || face === 'stuck' ? DISTRICTS : [],
        busy: face === 'busy' || face === 'full',
        failed: face === 'failed' || face === 'stuck',
        more: noop,
        restart: noop,
      }}
      keyOf={name => name}
      draw={name => <Notice text={name} />}
      head={<Text style={styles.head}>{say('نتائج البحث', 'Results')}</Text>}
      loading={<View style={styles.placeholder} />}
      empty={
        <OutcomePage
          frame="block"
          tone="empty"
          picture={files.nothing}
          title={say('لا توجد نتائج', 'No results')}
        />
      }
      inserts={[
        { when: (_, index) => index === 0, draw: () => <Badge look="gold" text={say('مميّز', 'Featured')} /> },
      ]}
    />
  </View>
);

/**
 * Both languages carry the same set of tags, a heading, a paragraph, bold text, a link and a
 * two-item list, so the renderer meets the same structure whichever wording is used. Keep the two
 * in step when adding a tag.
 */
const MARKUP = say(
  '<h3>عن العقار</h3><p>فيلا <b>حديثة</b> على شارعين، <a href="https://selvar.example">التفاصيل</a>.</p><ul><li>خمس غرف نوم</li><li>مسبح</li></ul>',
  '<h3>About the home</h3><p>A <b>new</b> villa on two streets, <a href="https://selvar.example">see more</a>.</p><ul><li>Five bedrooms</li><li>A pool</li></ul>',
);
/**
 * Feeds the row, card and tile menus alike, so the three can be compared on equal data. Between
 * them the entries cover a numeric badge, a text badge, a second line of text, a disabled entry
 * and a dangerous one. The disabled entry has no onPress, so a menu must cope with a missing
 * handler. Ids must stay unique.
 */
const ENTRIES = [
  { id: 1, icon: ICONOGRAPHY.SAVEDPROPERTIES, title: say('المحفوظات', 'Saved'), badge: 12, onPress: noop },
  {
    id: 2,
    icon: ICONOGRAPHY.Wallet,
    title: say('المحفظة', 'E-wallet'),
    text: say('الرصيد والعمليات', 'Balance and payments'),
    onPress: noop,
  },
  {
    id: 3,
    icon: ICONOGRAPHY.BANK,
    title: say('التمويل', 'Financing'),
    badge: say('قريبًا', 'Soon'),
    isOff: true,
  },
  { id: 4, icon: ICONOGRAPHY.LOGOUT, title: say('تسجيل الخروج', 'Sign out'), isDanger: true, onPress: noop },
];

/**
 * Shown both as lines and as a grid. The rows differ on purpose in their optional parts: one sets
 * copies, one has an icon, and the others have a label and value alone, so both layouts are seen
 * with uneven rows.
 */
const FACTS = [
  { label: say('رقم الترخيص', 'Licence number'), value: '7200 184 553', copies: true },
  { label: say('صالح حتى', 'Valid until'), value: say('14 مارس 2027', '14 Mar 2027') },
  { label: say('المساحة', 'Size'), value: say('420 م²', '420 m²'), icon: ICONOGRAPHY.LAND_AREA },
  { label: say('بلا قيمة', 'Without a value'), value: '' },
];

/**
 * Read once at load and used as the middle point of the GradientCircle period. That period starts
 * 3e6 ms (50 minutes) earlier and ends 6e6 ms (100 minutes) later, so 50 of its 150 minutes, one
 * third, have passed at load. The share grows if the sample is opened later, because the base does
 * not move.
 */
const now = Date.now();
/**
 * The carousels hand their renderer an object with the entry under item, while Pager hands its
 * draw function the entry itself; this adapter unwraps it. Being defined outside any component, it
 * keeps the same identity across renders.
 */
const slide = ({ item }: { item: number }) => <Photo source={item} />;

/** What pages are made of, for the kit page alone. */
export const samples: Sample[] = [
  {
    name: 'Badges and tags',
    element: (
      <View style={[styles.wrap, styles.ground]}>
        <Badge look="green" text={say('موثّق', 'Verified')} tick />
        <Badge look="accent" text={say('جديد', 'New')} />
        <Badge look="red" text={say('مرفوض', 'Rejected')} />
        <Badge text={say('مسودة', 'Draft')} />
        <Badge look="dark" text={say('مباشر', 'Live')} />
        <VerifiedTag />
        <NewVerifiedTag hideVerifiedIcon />
        <VerifiedTag isFeatured title={say('مميّز', 'Featured')} hideVerifiedIcon />
        <FeaturedTag />
        <FeaturedPlusTagComp />
        <BadgeIcon iconSource={<Picture source={ICONOGRAPHY.NOTIFICATION_BELL} size={24} />} count={3} />
        <BadgeIcon iconSource={<Picture source={ICONOGRAPHY.NOTIFICATION_BELL} size={24} />} count={128} />
      </View>
    ),
  },
  {
    name: 'GradientCircle',
    element: <GradientCircle radius={60} data={{ startDate: now - 3e6, endDate: now + 6e6 }} />,
  },
  { name: 'useCountdown', element: <Clock /> },
  {
    name: 'Tabs',
    isWide: true,
    element: (
      <Tabs
        tabs={[
          { id: 'live', title: say('مباشر', 'Live'), draw: () => <Text style={styles.padded}>{HOME}</Text> },
          {
            id: 'next',
            title: say('قادم', 'Upcoming'),
            // Each tab passes a function and not a finished element, so its body is built only
            // when Tabs calls it. The three bodies differ, which makes a switch between tabs
            // visible.
            draw: () => <Text style={styles.padded}>{LONG}</Text>,
          },
          { id: 'past', title: say('منتهٍ', 'Ended'), draw: () => <Text style={styles.padded}>0</Text> },
        ]}
      />
    ),
  },
  { name: 'Menu row', element: <Menu rows={ENTRIES} /> },
  { name: 'Menu card', element: <Menu rows={ENTRIES} as="card" /> },
  { name: 'Menu tile', element: <Menu rows={ENTRIES} as="tile" /> },
  {
    name: 'Notice',
    element: (
      <View style={styles.stack}>
        <Notice text={LONG} />
        <Notice look="good" title={say('تم التحقق', 'Verified')} text={HOME} />
        <Notice
          look="warning"
          text={say('ينتهي الإعلان بعد 3 أيام.', 'The listing expires in 3 days.')}
          action={{ text: say('تجديد', 'Renew'), onPress: noop }}
        />
        <Notice look="problem" title={say('المزاد غير متاح', 'Auction unavailable')} text={HOME} />
      </View>
    ),
  },
  ...(['success', 'failure', 'waiting', 'empty', 'problem'] as const).map(face => ({
    name: `OutcomePage ${face}`,
    isWide: true,
    element: (
      <OutcomePage
        frame={face === 'empty' || face === 'problem' ? 'block' : 'sheet'}
        {...(face === 'empty' ? { tone: face, picture: files.nothing } : { tone: face })}
        title={say('عنوان يقول ما حدث', 'A title that says what happened')}
        lines={[say('جملة واحدة عما يلي ذلك.', 'One sentence about what comes next.')]}
        buttons={[
          { text: say('متابعة', 'Continue') },
          ...(face === 'failure' ? [{ text: say('إلغاء', 'Cancel') }] : []),
        ]}
      />
    ),
  })),
  {
    name: 'CommonEmptyView',
    isWide: true,
    element: (
      <View style={styles.tall}>
        <CommonEmptyView
          noMargin
          title={say('لا توجد حجوزات', 'No bookings yet')}
          subTitle={say('هنا تظهر قطع الأراضي التي تحجزها.', 'The plots that you book are kept here.')}
        />
      </View>
    ),
  },
  {
    name: 'NoPropertyView',
    isWide: true,
    element: <NoPropertyView title={say('لا توجد نتائج', 'No results')} />,
  },
  {
    name: 'OutcomePage body',
    isWide: true,
    element: (
      <View style={styles.tall}>
        <OutcomePage
          frame="body"
          tone="empty"
          picture={files.saved}
          title={say('لا توجد محفوظات بعد', 'Nothing saved yet')}
          buttons={[{ text: say('تصفّح العقارات', 'Explore homes') }]}
        />
      </View>
    ),
  },
  {
    name: 'OutcomePage page',
    isWide: true,
    element: (
      <View style={styles.tall}>
        <OutcomePage
          tone="success"
          title={say('تم الدفع', 'Payment received')}
          lines={[
            <Facts
              key="facts"
              style={styles.filled}
              rows={[{ label: say('المبلغ', 'Amount'), value: say('2,000 ر.س', '2,000 SAR') }]}
            />,
          ]}
          buttons={[{ text: say('إعلاناتي', 'My listings') }]}
          onClose={noop}
        />
      </View>
    ),
  },
  {
    name: 'Pager dots',
    isWide: true,
    element: <Pager items={PHOTOS} draw={photo => <Photo source={photo} />} />,
  },
  {
    name: 'Pager number, from the third',
    isWide: true,
    element: <Pager items={PHOTOS} start={2} counter="number" draw={photo => <Photo source={photo} />} />,
  },
  {
    name: 'Pager with neighbours',
    isWide: true,
    element: (
      <Pager
        items={PHOTOS}
        peek={24}
        counter="none"
        draw={photo => (
          <View style={styles.slide}>
            <Photo source={photo} />
          </View>
        )}
      />
    ),
  },
  {
    name: 'CommonCarousel',
    element: (
      <View style={styles.stack}>
        <CommonCarousel
          carouselData={PHOTOS}
          carouselRenderItem={slide}
          customSliderWidth={320}
          isPaginationShow={false}
          isNewPaginationShow
        />
        <CommonCarousel
          carouselData={PHOTOS.slice(0, 3)}
          carouselRenderItem={slide}
          customSliderWidth={320}
          customItemWidth={260}
          showInstaDots
          isPaginationShow={false}
        />
        <View style={[styles.wrap, styles.ground]}>
          <PaginationDotWidget data={PHOTOS} activeIndex={3} />
          <DotContainer curPage={0} maxPage={9} />
          <DotContainer curPage={5} maxPage={9} />
          <DotContainer curPage={1} maxPage={3} />
        </View>
      </View>
    ),
  },
  {
    name: 'Rail',
    isWide: true,
    element: (
      <Rail
        title={say('عقارات مختارة لك', 'Picked for you')}
        items={DISTRICTS}
        draw={name => <Card name={name} />}
        seeAll={noop}
      />
    ),
  },
  {
    name: 'Rail loading',
    isWide: true,
    element: (
      <Rail
        title={say('مشاريع رائجة', 'Trending projects')}
        draw={() => null}
        loading={<View style={styles.placeholder} />}
      />
    ),
  },
  ...(['full', 'busy', 'empty', 'failed', 'stuck'] as const).map(face => ({
    name: `ListPage ${face}`,
    isWide: true,
    element: <List face={face} />,
  })),
  { name: 'PickList', element: <Search /> },
  { name: 'Facts line', element: <Facts rows={FACTS} /> },
  { name: 'Facts grid', element: <Facts rows={FACTS} as="grid" /> },
  { name: 'Fold text', element: <Fold text={LONG} limit={80} /> },
  {
    name: 'Fold rows, the rest in a sheet',
    element: (
      <Fold
        limit={3}
        more="sheet"
        title={say('الأحياء', 'Districts')}
        rows={DISTRICTS.map(name => <ChoiceRow key={name} mark="check" label={name} chosen />)}
      />
    ),
  },
  { name: 'RichText', element: <RichText markup={MARKUP} /> },
  { name: 'Upload', element: <Files /> },
  {
    name: 'PromoBanner',
    element: <PromoBanner picture={files.homes} ratio={2.2} label={HOME} onPress={noop} />,
  },
  {
    name: 'PropertyItem',
    element: (
      <View>
        <PropertyItem
          propertyTitle={HOME}
          propertyDesc={say('أضف إعلانك', 'Add your listing')}
          onPress={noop}
        />
        <PropertyItem
          isCustomIcon
          image={ICONOGRAPHY.AUCTION_FILLED}
          propertyTitle={say('المزادات', 'Auctions')}
          propertyDesc={say('قريبًا', 'Coming soon')}
          isComingSoon
        />
      </View>
    ),
  },
  { name: 'TextImage', isWide: true, element: <TextImage /> },
  {
    name: 'ImageTitleSubTitle',
    isWide: true,
    element: (
      <ImageTitleSubTitle
        image={<AuctionThanku />}
        title={say('شكرًا لك', 'Thank you')}
        subtitle={HOME}
        description={LONG}
        isShowCross
      />
    ),
  },
  { name: 'ShareApp', element: <ShareApp /> },
  { name: 'PrivacyAndTermCondition', element: <PrivacyAndTermCondition /> },
  {
    name: 'VirtualizedScrollView',
    element: (
      <View style={styles.low}>
        <VirtualizedScrollView>
          <Text>{LONG.repeat(6)}</Text>
        </VirtualizedScrollView>
      </View>
    ),
  },
  {
    name: 'Lines',
    element: (
      <View style={styles.stack}>
        <Divider />
        <ComponentDivider />
        <DashedLine />
        <DashedLine dashGap={0} />
        <View style={styles.low}>
          <DashedLine axis="vertical" dashColor={tone.accent} />
        </View>
      </View>
    ),
  },
  {
    name: 'BlurBackground',
    element: (
      <View>
        <Photo source={files.homes} height={120} />
        <BlurBackground>
          <Badge look="dark" text={say('مموّه', 'Blurred')} style={styles.over} />
        </BlurBackground>
      </View>
    ),
  },
  { name: 'VideoComponent', element: <VideoComponent url="aqz-KE-bpKQ" height={190} /> },
];
