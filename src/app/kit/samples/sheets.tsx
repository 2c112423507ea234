/*
 * Builds the samples of sheets, snack bars, tooltips and the loader, most of which need a press or
 * a bounded frame to be seen. A sheet is paired with a button by `Opened`, which owns the ref and
 * hands it to a `draw` callback together with a way to close. Snack bars have no element to mount:
 * `messages` pairs a label with a function that shows one, and the sample makes a button of each
 * pair. What has to remember a choice is a small component with its own state.
 */
import { type ReactNode, type Ref, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { Field } from '#/components/fields/Field';
import { Badge } from '#/components/notices/Badge';
import { Bubble } from '#/components/notices/Bubble';
import { Loader } from '#/components/notices/Loader';
import { HideSnackBar, SnackBar } from '#/components/notices/SnackBar';
import { ToolTipCalculator } from '#/components/notices/ToolTipCalculator';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { DISTRICTS, HOME, LONG, type Sample, say } from '#/components/samples';
import { AskSheet } from '#/components/sheets/AskSheet';
import { ListSheet } from '#/components/sheets/ListSheet';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { SlideAnimationView } from '#/components/sheets/SlideAnimationView';
import { SliderBottomSheet } from '#/components/sheets/SliderBottomSheet';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { CustomBottomSheet, FilterDropDownSheet, RBBottomSheet } from '#/components/wrappers/sheets';
import { SnackBarFloating, SnackBarSYR, SnackBarV2 } from '#/components/wrappers/snackBars';
import { CustomToolTipShare, InfoBox, InfoToolTip } from '#/components/wrappers/tooltips';
import { isRTL } from '#/platform/direction';

/**
 * `window` stands in for a screen: its fixed height and hidden overflow crop what is drawn inside.
 * The slider sample may grow to 440, which is 20 more than the 420 of the frame, and without the
 * crop it could spill over its neighbours.
 */
const styles = StyleSheet.create({
  stack: { gap: 12 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  padded: { padding: 16 },
  window: { height: 420, overflow: 'hidden', backgroundColor: tone.page },
});

/**
 * The direction is read once, when the module loads, so a later change of direction doesn't swap
 * the list. Both lists keep the same order, because `Sorts` picks its first choice by position.
 * The words themselves serve as the values that are compared, so no two in a list may be equal.
 */
const SORTS = isRTL()
  ? ['الأكثر صلة', 'الأحدث', 'الأقل سعرًا', 'الأعلى سعرًا']
  : ['Most relevant', 'Newest', 'Lowest price', 'Highest price'];
const _noop = () => {};

/** A button that opens a sheet. */
function Opened({
  name,
  draw,
}: {
  name: string;
  /**
   * Has to attach `ref` to the sheet it returns; otherwise the button and `close` reach nothing
   * and do nothing, without an error. It runs on each render of `Opened` and not on the press, so
   * the sheet is mounted along with its button, and the press merely calls `open()` on the handle.
   * Being a plain callback and no component, it shouldn't call hooks itself.
   */
  draw: (ref: Ref<SheetHandle>, close: () => void) => ReactNode;
}) {
  // Null until the sheet has mounted, hence the `?.` in both callbacks. They read `current` when
  // they are called, so they find the handle though they were made before it existed.
  const sheet = useRef<SheetHandle>(null);
  return (
    <>
      <Press look="soft" text={name} onPress={() => sheet.current?.open()} />
      {draw(sheet, () => sheet.current?.close())}
    </>
  );
}

/**
 * A component of its own because it needs state: a `useState` written straight into the `draw`
 * callback would become a hook of `Opened`. It takes the ref as the ordinary property `sheet` and
 * passes it on to `ListSheet`, so the button in `Opened` reaches the list directly.
 */
const Sorts = ({ sheet, close }: { sheet: Ref<SheetHandle>; close: () => void }) => {
  // Starts at the second entry, 'Newest' in the English list, so one row is marked from the
  // outset. The state lives outside the list and `Sorts` stays mounted, so the choice is still
  // there when the sheet is opened again.
  const [chosen, setChosen] = useState(SORTS[1]);
  return (
    <ListSheet
      ref={sheet}
      title={say('الترتيب', 'Sort by')}
      rows={SORTS}
      draw={sort => (
        <ChoiceRow
          chosen={sort === chosen}
          label={sort}
          onPress={() => {
            // The choice is stored before the sheet is told to close, both within the same press.
            // The mark moves with the next render, when `sort === chosen` holds for the new row.
            setChosen(sort);
            close();
          }}
        />
      )}
    />
  );
};

/**
 * Used twice, inside the form sheet and by itself on the page. Each use has its own state, so
 * choosing in one leaves the other as it was.
 */
function Choice() {
  // Built anew on every render, for example `{ id: 1, name: 'Newest', label: 'Newest' }`. After a
  // choice, `chosen` is therefore an object from an earlier render: equal in content to its entry
  // in the list, but not the same object. Tell the options apart by `id`.
  const options = SORTS.map((name, id) => ({ id, name, label: name }));
  // Undefined at first, so the field starts with nothing chosen. It holds the whole option, as
  // `onItemSelect` hands it over, and not just the `id`.
  const [chosen, setChosen] = useState<(typeof options)[number]>();
  return (
    <CustomBottomSheet
      listData={options}
      label={say('الترتيب', 'Sort by')}
      labelKey="name"
      selectedItem={chosen}
      onItemSelect={setChosen}
    />
  );
}

/** Going on without the tick asks for it. */
function Terms() {
  // The type names only the one method needed here. The button knows nothing of the tick: it
  // passes the press on through this handle, and the tooltip decides what follows.
  const terms = useRef<{ onClick: () => void }>(null);
  return (
    <>
      <CustomToolTipShare ref={terms} />
      <Press look="filled" text={say('متابعة', 'Continue')} onPress={() => terms.current?.onClick()} />
    </>
  );
}

/**
 * Each entry is a label and what a press on it does. The labels are worked out when the module
 * loads, the texts inside the functions only on the press. A label is also the React key of its
 * button, so it must be unique. The first entry doubles as the answer to 'Send' in the form sheet,
 * which takes `messages[0]`; putting another entry in front changes what the form shows.
 */
const messages: [string, () => void][] = [
  [say('خبر سار', 'Good news'), () => SnackBar(say('تم حفظ العقار', 'Property saved'), 1, '', true)],
  [
    say('مشكلة', 'Problem'),
    () => SnackBar(say('خطأ', 'Error'), 4, say('يرجى المحاولة مرة أخرى.', 'Please try again.'), true, true),
  ],
  [
    say('تبقى', 'Stays'),
    () =>
      SnackBar(
        say('لا يوجد اتصال', 'No connection'),
        4,
        say('يعود تلقائيًا', 'It returns by itself'),
        false,
        false,
        true,
      ),
  ],
  [
    say('مع خط', 'With a line'),
    () => SnackBar('', 1, '', true, false, false, true, () => <Text>{HOME}</Text>, true),
  ],
  ['SnackBarV2', () => SnackBarV2(say('تم طلب الاتصال', 'Call back requested'), tone.greenTint)],
  ['SnackBarSYR', () => SnackBarSYR(say('تم إرسال الطلب', 'Requirement submitted'), tone.greenTint)],
  [
    'SnackBarFloating',
    () => SnackBarFloating(undefined, say('لم يكتمل الدفع', 'The payment was not completed')),
  ],
  [say('إخفاء', 'Hide'), () => HideSnackBar()],
];

/** What lies over a page, for the kit page alone. */
export const samples: Sample[] = [
  {
    name: 'Sheets',
    element: (
      <View style={styles.stack}>
        <Opened name="ListSheet" draw={(sheet, close) => <Sorts sheet={sheet} close={close} />} />
        <Opened
          name="ListSheet search"
          draw={(sheet, close) => (
            <ListSheet
              ref={sheet}
              title={say('الحي', 'District')}
              rows={DISTRICTS}
              search={name => name}
              draw={name => <ChoiceRow label={name} onPress={close} />}
            />
          )}
        />
        <Opened
          name="AskSheet"
          draw={(sheet, close) => (
            <AskSheet
              ref={sheet}
              title={say('حذف الإعلان؟', 'Delete the listing?')}
              text={say('لا يمكن استعادته بعد الحذف.', 'It can’t be restored afterwards.')}
              buttons={[
                { text: say('حذف', 'Delete'), look: 'danger', onPress: close },
                { text: say('إلغاء', 'Cancel'), onPress: close },
              ]}
            />
          )}
        />
        <Opened
          name="Sheet with a form"
          draw={sheet => (
            <Sheet ref={sheet} title={say('طلب معاينة', 'Viewing request')}>
              <View style={[styles.stack, styles.padded]}>
                <Field label={say('الاسم الكامل', 'Full name')} />
                <Choice />
                <Press look="filled" text={say('إرسال', 'Send')} onPress={messages[0]?.[1]} />
              </View>
            </Sheet>
          )}
        />
        <Opened
          name="OutcomePage in a sheet"
          draw={(sheet, close) => (
            <Sheet ref={sheet} label={say('تم', 'Done')}>
              <OutcomePage
                frame="sheet"
                tone="success"
                title={say('تم إرسال طلبك', 'Your request is on its way')}
                closesIn={5}
                onClose={close}
                buttons={[{ text: say('إغلاق', 'Close'), onPress: close }]}
              />
            </Sheet>
          )}
        />
        <Opened
          name="RBBottomSheet"
          draw={sheet => (
            <RBBottomSheet ref={sheet} height={300} child={<Text style={styles.padded}>{HOME}</Text>} />
          )}
        />
        <Opened
          name="FilterDropDownSheet"
          draw={(sheet, close) => (
            <FilterDropDownSheet
              ref={sheet}
              title={say('الواجهة', 'Facade')}
              data={SORTS}
              renderItem={({ item }) => <ChoiceRow label={item} onPress={close} />}
            />
          )}
        />
        <Choice />
      </View>
    ),
  },
  {
    name: 'SnackBar',
    element: (
      <View style={styles.wrap}>
        {messages.map(([name, show]) => (
          <Press key={name} look="plain" text={name} onPress={show} />
        ))}
      </View>
    ),
  },
  {
    name: 'SliderBottomSheet',
    element: (
      <View style={styles.window}>
        <SliderBottomSheet
          sliderMaxHeight={440}
          sliderMinHeight={110}
          bottomSheetChild={<Text style={styles.padded}>{LONG}</Text>}
        />
      </View>
    ),
  },
  {
    name: 'Loader',
    element: (
      <View style={styles.window}>
        <Loader
          isLoading
          loadingText={say('يرجى الانتظار', 'Please wait')}
          loadingSubText={say('جارٍ التحقق من الدفع', 'Checking the payment')}
        />
      </View>
    ),
  },
  {
    name: 'SlideAnimationView',
    element: (
      <SlideAnimationView scrollY={new Animated.Value(150)} offsetToHide={200}>
        <Badge look="dark" text={say('ينزلق مع التمرير', 'Gives way as one scrolls')} />
      </SlideAnimationView>
    ),
  },
  {
    name: 'Tooltips',
    element: (
      <View style={styles.stack}>
        <View style={styles.ends}>
          <Bubble text={say('رسوم إصدار الفاتورة.', 'The fee for issuing this invoice.')} />
          <InfoToolTip title={HOME} isTitleSecond titleSecond={LONG} />
          <ToolTipCalculator toolTipMsg={LONG} size={16} />
        </View>
        <Terms />
        <CustomToolTipShare
          isPress
          termsText={say('داخل مركز تجاري فقط', 'Inside a mall only')}
          toolTipChecked
        />
        <CustomToolTipShare isSYR tncClicked />
        <InfoBox title={HOME} />
        <InfoBox title={HOME} isUnitDetail />
      </View>
    ),
  },
];
