/*
 * Builds the kit page's samples of inputs and choices from two sources: a list that repeats the
 * same fields in both looks of Field, and a map from sample name to element. The export joins
 * them, looks first and then the map in the order written, puts a gap between the parts of each
 * sample, and decides from the name alone whether it is wide. Controlled widgets get their state
 * from Held, which passes a value and a setter to a render function, while LeadForm runs a whole
 * form from validation to a delayed send.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { object, string } from 'yup';
import { IMAGES } from '#/components/assets/images';
import { Press } from '#/components/buttons/Press';
import { CheckBoxField } from '#/components/choices/CheckBoxField';
import { Chips } from '#/components/choices/Chips';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { Range } from '#/components/choices/Range';
import { SwitchButton } from '#/components/choices/SwitchButton';
import { Toggle } from '#/components/choices/Toggle';
import { ErrorMessage } from '#/components/fields/ErrorMessage';
import { Field, PhonePrefix } from '#/components/fields/Field';
import { SearchBox, SearchTextField } from '#/components/fields/SearchBox';
import { useForm } from '#/components/fields/useForm';
import { type Sample, say } from '#/components/samples';
import {
  ChipSelectionWidget,
  CircleTextView,
  MultiSelectChipWidget,
  TextRadioGroup,
} from '#/components/wrappers/chipGroups';
import { CustomCheckBox, RadioButtonSingle, UnderlineText } from '#/components/wrappers/choices';
import { DropDown } from '#/components/wrappers/DropDown';
import { CustomInput, InputField, MaterailInputField } from '#/components/wrappers/inputs';
import { Tag } from '#/components/wrappers/Tag';
import { isRTL } from '#/platform/direction';
import { currencyArabicFormatter } from '#/services/formats';
import { consts } from '#/services/names/consts';

const NAME = say('الاسم الكامل', 'Full name');
const PHONE = say('رقم الجوال', 'Mobile number');
/**
 * Also serves as a plain label for check rows, a checkbox and a toggle that have nothing to do
 * with prices, so a change of wording shows up there as well.
 */
const PRICE = say('السعر', 'Price');
const SARA = say('سارة العتيبي', 'Sara Al Otaibi');
/**
 * Labels the fields that react to a press instead of to typing, where the answer is picked
 * elsewhere and handed in as a value.
 */
const REASON = say('سبب الإبلاغ', 'Reason for the report');
/**
 * Filler that appears as a placeholder, an info line, a subtitle and even an error text, so in the
 * error samples the words do not describe what is wrong with the value.
 */
const AS_ON_ID = say('كما في الهوية الوطنية', 'As on the national ID');
/**
 * Used for both phone rules in the form, so an empty number and a malformed one give the same
 * message. The static samples pass it in by hand beside values that would break the rule:
 * 412345678 starts with 4, and 51234 is too short.
 */
const WRONG_PHONE = say('أدخل رقم جوال يبدأ بالرقم 5', 'Enter a mobile number that starts with 5');
/**
 * Samples refer to these by id and by position. A start of [1, 3] selects villa and land, while
 * slice(0, 2) takes villa and apartment, so ids and order should change together with the samples
 * that use them. The label is present under both name and text, which lets one list serve widgets
 * with different item shapes.
 */
const KINDS = [
  { id: 1, name: say('فيلا', 'villa'), text: say('فيلا', 'Villa') },
  { id: 2, name: say('شقة', 'apartment'), text: say('شقة', 'Apartment') },
  { id: 3, name: say('أرض', 'land'), text: say('أرض', 'Land') },
  { id: 4, name: say('تاون هاوس', 'townhouse'), text: say('تاون هاوس', 'Townhouse') },
  { id: 5, name: say('استراحة', 'rest house'), text: say('استراحة', 'Rest house') },
];
/**
 * The ids come from the shared constants, so the samples select by the same values as other code
 * that reads them. The Chips sample casts its start to string, which makes the held type a string
 * and lets the setter accept either id. TextRadioGroup gets a mapped copy with the text under
 * propertyTitle.
 */
const PURPOSES = [
  { id: consts.BUY_ID, name: say('للبيع', 'for sale'), text: say('للبيع', 'For sale') },
  { id: consts.RENT_ID, name: say('للإيجار', 'for rent'), text: say('للإيجار', 'For rent') },
];
/**
 * Rows for the DropDown sample. The counts agree with each other, 9 active and 3 inactive making
 * the 12 of the first row, so change them together. Only the first row is marked active and only
 * the second has a dot colour, which shows rows with and without these optional fields.
 */
const STATUSES = [
  { statusTypeId: 0, statusType: say('كل الإعلانات', 'All listings'), count: 12, active: true },
  { statusTypeId: 505, statusType: say('نشط', 'Active'), count: 9, dotColor: '#0B7A4B' },
  { statusTypeId: 510, statusType: say('غير نشط', 'Inactive'), count: 3 },
];

/**
 * Value is inferred from start, so [1, 3] gives a number array and true gives a boolean. The
 * setter is typed to take a finished value and not an updater function, which is why the DropDown
 * sample first resolves a function against isOpen before it calls set. Start must not itself be a
 * function, since useState would call it and keep the result.
 */
type HeldProps<Value> = { start: Value; children: (value: Value, set: (next: Value) => void) => ReactNode };

/** Holds what a widget leaves to its caller. */
function Held<Value>({ start, children }: HeldProps<Value>) {
  // Start is read on the first render only; a later change of that prop does not reset the held
  // value.
  const [value, setValue] = useState(start);
  // The render function runs as part of this component's own render and adds no view around its
  // result, so fragments returned from it lay out directly in the parent, with the parent's gap
  // between them.
  return children(value, setValue);
}

/**
 * Shows the full path of a form: the field function binds each input by name, send checks the
 * values against the rules, and the callback prints what was accepted below the button.
 */
function LeadForm() {
  // Holds the last accepted values as text. Nothing clears it, so the printed result stays while
  // the fields are edited and changes only when another send completes.
  const [sent, setSent] = useState('');
  // The keys must match the names given to field below, or an input loses its rule. Yup trims the
  // name before it measures it, so two letters with spaces around them count as 2 and fail the
  // minimum of 3. The phone pattern wants a 5 and then exactly eight digits: 512345678 passes,
  // 51234 does not. That total of nine matches the input's maxLength, as the country prefix is
  // drawn separately and is not part of the value.
  const rules = object({
    userName: string().trim().min(3, 'validation.fullNameLength').required('validation.fullNameLength'),
    phoneNumber: string()
      .matches(/^5\d{8}$/, WRONG_PHONE)
      .required(WRONG_PHONE),
  });
  // The callback receives the form's values as an argument, so it does not depend on what the
  // inputs hold by the time the wait is over.
  const { field, send, busy } = useForm(rules, async values => {
    // Waits 800 ms where a real form would make its request, which keeps the send pending long
    // enough for the button's busy look to be seen.
    await new Promise(done => setTimeout(done, 800));
    // Serialised so that the shape can be read on screen, types included: the phone number appears
    // in quotes because the schema keeps it a string.
    setSent(JSON.stringify(values));
  });
  // The result of field is spread last, so anything it returns wins over a prop of the same name
  // written before it. ErrorMessage serves here merely as a line of text for the result, not to
  // report a failure.
  return (
    <>
      <Field label={NAME} {...field('userName')} />
      <Field
        label={PHONE}
        start={<PhonePrefix flag />}
        latin
        keyboardType="number-pad"
        maxLength={9}
        {...field('phoneNumber')}
      />
      <Press look="filled" text={say('إرسال', 'Send')} busy={busy} onPress={send} />
      {sent ? <ErrorMessage message={sent} /> : null}
    </>
  );
}

/**
 * One sample per look with identical contents, so the two can be compared field by field. No
 * validation runs here: the error is passed in as a prop and stays whatever is typed. Most filled
 * fields use defaultValue, which leaves them editable without state, while the pressable one takes
 * a fixed value.
 */
const looks = (['above', 'outlined'] as const).map(look => ({
  name: `Field ${look}`,
  element: (
    <>
      <Field look={look} label={NAME} />
      <Field look={look} label={NAME} placeholder={AS_ON_ID} />
      <Field look={look} label={NAME} defaultValue={SARA} info={AS_ON_ID} mark=" *" />
      <Field
        look={look}
        label={PHONE}
        start={<PhonePrefix flag />}
        latin
        keyboardType="number-pad"
        defaultValue="412345678"
        error={WRONG_PHONE}
      />
      <Field
        look={look}
        label={PRICE}
        defaultValue="750,000"
        end={say('ر.س', 'SAR')}
        keyboardType="numeric"
      />
      <Field look={look} label={PHONE} defaultValue="512345678" latin editable={false} />
      <Field look={look} label={REASON} onPress={() => {}} />
      <Field
        look={look}
        label={REASON}
        value={say('السعر غير صحيح', 'The price is wrong')}
        onPress={() => {}}
      />
      <Field look={look} label={say('ملاحظات', 'Comment')} multiline numberOfLines={3} />
    </>
  ),
}));

/**
 * Each key becomes the sample's title and also decides its width, so renaming one can change the
 * layout. In the scrolling Chips a pick toggles membership: from [1, 3], choosing 3 leaves [1] and
 * choosing 2 gives [1, 3, 2], in order of picking. The first Range updates through onChange and
 * the second through onEnd. The agreement checkbox gets Arabic wording only when isRTL() is true
 * at load; otherwise the spread of false adds no props.
 */
const widgets: Record<string, ReactNode> = {
  'useForm with Field': <LeadForm />,
  CustomInput: (
    <>
      <CustomInput labelText={NAME} placeholder={NAME} />
      <CustomInput isShowTitle titleText={PHONE} isCountryCodeShow keyboardType="number-pad" maxLength={9} />
      <CustomInput
        isShowTitle
        titleText={REASON}
        placeholder={say('اختر السبب', 'Choose a reason')}
        onlyForDropDown
        onDropdownClick={() => {}}
        image={IMAGES.DROPDOWN}
      />
      <CustomInput labelText={say('عرض الشارع', 'Street width')} suffixText={say('متر', 'm')} value="20" />
      <CustomInput labelText={NAME} value="A" isErrorMsgRequired errorText={AS_ON_ID} />
    </>
  ),
  InputField: (
    <>
      <InputField isSyr labelText={NAME} aestrikRequired="*" value={SARA} />
      <InputField
        isSyr
        labelText={say('رقم الآيبان', 'IBAN')}
        isIban
        value="03 8000 0000 6080 1016 7519"
        placeHolderRightTxt={consts.SA}
        title={say('تحقق', 'Verify')}
      />
      <InputField
        isSyr
        labelText={PHONE}
        isCountryCodeShow
        value="51234"
        isErrorMsgRequired
        errorMessage={WRONG_PHONE}
      />
      <InputField
        isSyr
        labelText={say('المبلغ', 'Amount')}
        placeHolderRightTxt={say('ر.س', 'SAR')}
        maxLengthError
        value="9999999"
      />
    </>
  ),
  MaterailInputField: (
    <>
      <MaterailInputField placeholder={NAME} image={IMAGES.USER} />
      <MaterailInputField placeholder={PHONE} phone isCountryCodeShow keyboardType="phone-pad" />
      <MaterailInputField
        placeholder={PHONE}
        phone
        isCountryCodeShow
        value="512345678"
        editable={false}
        onEdit
        rightBtnText={say('تعديل', 'Edit')}
      />
      <MaterailInputField
        placeholder={say('الطول', 'Length')}
        suffixText={say('متر', 'm')}
        value="20"
        isErrorMsgRequired
        errorText={AS_ON_ID}
      />
    </>
  ),
  'SearchBox, SearchTextField': (
    <>
      {(['field', 'home', 'results', 'pill'] as const).map(shape => (
        <SearchBox
          key={shape}
          shape={shape}
          title={say('البحث عن مدينة', 'Search for a city')}
          onPress={() => {}}
        />
      ))}
      <SearchTextField placeholder={say('البحث عن مدينة', 'Search for a city')} />
    </>
  ),
  Chips: (
    <>
      <Held start={1}>
        {(chosen, set) => <Chips options={KINDS} chosen={chosen} onChoose={({ id }) => set(id)} />}
      </Held>
      <Held start={[1, 3]}>
        {(chosen, set) => (
          <Chips
            scrolls
            options={KINDS}
            chosen={chosen}
            onChoose={({ id }) =>
              set(chosen.includes(id) ? chosen.filter(one => one !== id) : [...chosen, id])
            }
          />
        )}
      </Held>
      <Held start={consts.BUY_ID as string}>
        {(chosen, set) => (
          <Chips look="bar" options={PURPOSES} chosen={chosen} onChoose={({ id }) => set(id)} />
        )}
      </Held>
    </>
  ),
  ChipSelectionWidget: (
    <>
      <ChipSelectionWidget title={say('نوع العقار', 'Property type')} itemList={KINDS} selectedId="2" />
      <ChipSelectionWidget
        title={say('نوع العقار', 'Property type')}
        itemList={KINDS}
        isStaggeredView
        errorMsg={say('اختر نوع العقار', 'Choose a property type')}
        istouched
      />
      <ChipSelectionWidget
        title={say('الغرض', 'Purpose')}
        itemList={PURPOSES}
        selectedId={consts.BUY_ID}
        isDisable
      />
    </>
  ),
  MultiSelectChipWidget: (
    <>
      <MultiSelectChipWidget itemList={KINDS} selectedData={KINDS.slice(0, 2)} />
      <MultiSelectChipWidget itemList={KINDS} selectedData={KINDS.slice(0, 2)} isDarkChip />
    </>
  ),
  TextRadioGroup: (
    <TextRadioGroup
      options={PURPOSES.map(({ id, text }) => ({ id, propertyTitle: text, count: 12 }))}
      showCount
    />
  ),
  ChoiceRow: (
    <Held start={1}>
      {(chosen, set) => (
        <View role="radiogroup">
          {KINDS.slice(0, 2).map(({ id, text }) => (
            <ChoiceRow key={id} label={text} chosen={id === chosen} onPress={() => set(id)} />
          ))}
          <RadioButtonSingle item={{ text: PRICE }} labelKey="text" isSelected onPress={() => {}} />
          <ChoiceRow mark="check" label={PRICE} chosen onPress={() => {}} />
          <ChoiceRow mark="check" label={PRICE} onPress={() => {}} />
        </View>
      )}
    </Held>
  ),
  CheckBoxField: (
    <>
      <CustomCheckBox label={PRICE} />
      <CheckBoxField title={say('أوافق على تلقي العروض', 'I agree to receive offers')} />
      <CheckBoxField
        isMultiTextWithClickableReq
        {...(isRTL() && {
          msgText: 'بالمتابعة توافق على',
          clickableText: 'الشروط والأحكام',
          andText: 'و',
          clickableText1: 'سياسة الخصوصية',
        })}
        isErrorMsgRequired
        errorMessage="login.termsChecked"
      />
      <UnderlineText title={say('شروط الاستخدام', 'Terms of use')} />
    </>
  ),
  'Toggle, SwitchButton': (
    <Held start={true}>
      {(isOn, set) => (
        <>
          <Toggle aria-label={PRICE} value={isOn} onValueChange={set} />
          <SwitchButton isSwitchToggle={isOn} returnedValue={set} />
          <SwitchButton
            title={say('المتاح فقط', 'Available only')}
            textPosition="left"
            isSubtitleRequired
            subTitle={AS_ON_ID}
            isSwitchToggle={isOn}
            returnedValue={set}
          />
        </>
      )}
    </Held>
  ),
  Range: (
    <>
      <Held start={[100_000, 1_000_000]}>
        {(value, set) => (
          <>
            <Range
              options={[0, 50_000, 100_000, 250_000, 500_000, 750_000, 1_000_000, 5_000_000]}
              value={value}
              onChange={set}
              labels={[say('من', 'From'), say('إلى', 'To')]}
              tell={price => currencyArabicFormatter(price)}
            />
            <ErrorMessage message={value.map(currencyArabicFormatter).join(' - ')} />
          </>
        )}
      </Held>
      <Held start={[3]}>
        {(value, set) => (
          <>
            <Range
              look="plain"
              options={{ min: 1, max: 5, step: 1 }}
              value={value}
              onEnd={set}
              labels={[say('المسافة', 'Distance')]}
            />
            <ErrorMessage message={String(value)} />
          </>
        )}
      </Held>
    </>
  ),
  DropDown: (
    <Held start={false}>
      {(isOpen, set) => (
        <>
          <Press look="plain" text="DropDown" onPress={() => set(true)} />
          <DropDown
            customHeader={STATUSES}
            isVisibleDropDown={isOpen}
            setVisibleDropDown={next => set(typeof next === 'function' ? next(isOpen) : next)}
          />
        </>
      )}
    </Held>
  ),
  'Tag, CircleTextView': (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
      <Tag title={say('فيلا', 'Villa')} />
      <Tag isComp onTagPress={() => {}} />
      <CircleTextView title="1" marginTop={0} marginBottom={0} />
    </View>
  ),
};

/**
 * Matched against the sample name: ChipSelectionWidget, MultiSelectChipWidget and TextRadioGroup
 * are wide, while Chips is not, as no Widget follows. Keep the pattern free of the g flag, because
 * test would then remember its last position and give results that depend on the sample before.
 */
const WIDE = /Chip.*Widget|TextRadio/;

/** All inputs and choices in their states, for the kit page alone. */
export const samples: Sample[] = [
  ...looks,
  ...Object.entries(widgets).map(([name, element]) => ({ name, element })),
].map(({ name, element }) => ({
  name,
  element: <View style={{ gap: 16 }}>{element}</View>,
  isWide: WIDE.test(name),
}));
