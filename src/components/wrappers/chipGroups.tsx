import { useState } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { isRTL } from '#/platform/direction';
import type { Id } from '#/services/formats';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { type ChipOption, Chips, type ChipsProps } from '../choices/Chips';
import { ErrorMessage, textOfKey } from '../fields/ErrorMessage';
import { ToolTipCalculator } from '../notices/ToolTipCalculator';
import { tone } from '../theme/colors';
import { fontSize, fonts } from '../theme/theme';
import { Text } from '../words/Text';
import { COLOR_BLUE_400, COLOR_GRAY_4C, COLOR_WHITE } from './colors';

export type ChipItem = {
  id?: Id | null;
  name?: string;
  ar_name?: string;
  /** `PP_LITE` alone: the name is a key. */
  convert?: boolean;
  customStyles?: StyleProp<ViewStyle>;
};

type Label = (item: ChipItem) => string | undefined;
const plain: Label = ({ name }) => name;
const key: Label = ({ name }) => textOfKey(name);
const local: Label = ({ name, ar_name }) => (isRTL() ? (ar_name ?? name) : name);
const studio: Label = item => (item.id === 0 ? key : plain)(item);
const capitals: Label = ({ name }) => name?.replace(/(^|\s)\w/g, letter => letter.toUpperCase());

/** What a chip of each kind says, and where several can be chosen when that differs; all others say the name. */
const LABELS: Record<string, [one: Label, many?: Label]> = {
  PP_LITE: [item => (item.convert ? key : plain)(item)],
  LOCATION_PREFERENCE: [local],
  SYR_ZONES: [local, plain],
  BEDROOMS: [studio],
  [consts.BEDROOMS]: [studio],
  LIVING_ROOM: [studio],
  GUEST_ROOM: [studio],
  PROPPERTY_MAIN_TYPE: [key],
  PP_USER_TYPE_VERIFICATION: [key],
  PP_USER_SUBTYPE_VERIFICATION: [key],
  PROPPERTY_ITEM_GENERAL: [key],
  PROPERTY_HOW_TO_BUY: [key],
  CLOSE_REQUEST_TYPE: [key, plain],
  BUDGERSAR: [key, plain],
  POSITION_I_AM: [capitals, key],
};

export function chipLabel(kind: string, item: ChipItem, isMany = false) {
  const [one, many = one] = LABELS[kind] ?? [plain];
  return (isMany ? many : one)(item) ?? '';
}

export type ChipChoice = { id: ChipItem['id']; slectedItem: ChipItem; feildIndentifier?: string };

type GroupProps = {
  title?: string | null;
  textStyle?: StyleProp<TextStyle>;
  itemList?: readonly ChipItem[];
  /** What kind of thing the items are, which decides how they are named. */
  type?: string;
  /** Comes back with each choice, so that one handler serves several groups. */
  feildIndentifier?: string;
  onItemSelect?: (choice: ChipChoice) => void;
  /** Rows that wrap, in place of one that scrolls. */
  isStaggeredView?: boolean;
  marginTop?: number;
  marginBottom?: number;
  containerStyle?: StyleProp<ViewStyle>;
  chipTitleStyle?: StyleProp<TextStyle>;
  chipContainerStyle?: StyleProp<ViewStyle>;
  contentContainerCustomStyle?: StyleProp<ViewStyle>;
  /** A key or a text; shows once the group was touched. */
  errorMsg?: string | null;
  istouched?: unknown;
  errorViewStyling?: StyleProp<ViewStyle>;
  messageText?: StyleProp<TextStyle>;
  messageContainer?: StyleProp<ViewStyle>;
};

type Drawn = ChipOption & { item: ChipItem };

/** A title, chips and what is wrong with the choice. */
function Group({
  title,
  titleEnd,
  textStyle,
  isStaggeredView = false,
  marginTop = 24,
  marginBottom = 0,
  containerStyle,
  chipTitleStyle,
  chipContainerStyle,
  contentContainerCustomStyle,
  errorMsg,
  istouched,
  errorViewStyling,
  messageText,
  messageContainer,
  ...chips
}: GroupProps & Pick<ChipsProps<Drawn>, 'options' | 'chosen' | 'onChoose'> & { titleEnd?: string }) {
  return (
    <View style={[styles.group, { marginTop, marginBottom }, containerStyle]}>
      {title ? (
        <Text style={[styles.title, textStyle]}>
          {title}
          {titleEnd ? <Text style={styles.titleEnd}> ({titleEnd})</Text> : null}
        </Text>
      ) : null}
      <Chips
        {...chips}
        label={title ?? undefined}
        scrolls={!isStaggeredView}
        style={[styles.inset, contentContainerCustomStyle]}
        chipStyle={chipContainerStyle}
        textStyle={[styles.label, chipTitleStyle]}
      />
      <View style={[styles.error, errorViewStyling]}>
        {istouched ? (
          <ErrorMessage message={errorMsg} messageText={messageText} messageContainer={messageContainer} />
        ) : null}
      </View>
    </View>
  );
}

export type ChipSelectionProps = GroupProps & {
  /** The chosen one; a later change moves the choice. */
  selectedId?: Id | null;
  /** Each chip reads its own id. */
  street?: boolean;
  /** `titleOptional` takes the place of the title. */
  isOptional?: boolean;
  titleOptional?: string;
  /** `title2` follows the title in brackets. */
  isMultipleTitleRequired?: boolean;
  title2?: string;
  /** Renting can't be chosen; a press on it says why. */
  isDisable?: boolean;
};

/** One of a few; a chip that is pressed stays chosen. */
export function ChipSelectionWidget({
  title = 'tag',
  itemList = [],
  type = '',
  selectedId = -1,
  onItemSelect,
  feildIndentifier,
  street = false,
  isOptional = false,
  titleOptional,
  isMultipleTitleRequired = false,
  title2,
  isDisable = false,
  ...rest
}: ChipSelectionProps) {
  const [held, setHeld] = useState({ given: selectedId, id: selectedId });
  if (held.given !== selectedId) setHeld({ given: selectedId, id: selectedId });
  const [isRentClicked, setIsRentClicked] = useState(false);
  const isBlocked = ({ id }: ChipItem) => isDisable && same(id, consts.RENT_ID);
  return (
    <Group
      {...rest}
      title={isOptional && title ? titleOptional : title}
      titleEnd={isMultipleTitleRequired && !isOptional ? title2 : undefined}
      options={itemList.map(item => ({
        item,
        id: item.id,
        text: street ? String(item.id) : chipLabel(type, item),
        style: item.customStyles,
        more: isBlocked(item) ? (
          <ToolTipCalculator
            hideToolTip
            infoContainer={styles.anchor}
            toolTipMsg={strings('lite.postRequirement.rentTooltipTxt')}
            backgroundColor={COLOR_GRAY_4C}
            rentClicked={isRentClicked}
            setRentClicked={setIsRentClicked}
          />
        ) : undefined,
      }))}
      chosen={held.id}
      onChoose={({ item }) => {
        if (isBlocked(item)) return setIsRentClicked(true);
        setHeld({ given: selectedId, id: item.id ?? null });
        onItemSelect?.({ id: item.id, slectedItem: item, feildIndentifier });
      }}
    />
  );
}

export type MultiSelectProps = GroupProps & {
  /** The chosen ones; whoever holds them adds and removes. */
  selectedData?: readonly ChipItem[] | null;
  /** The ids held for each group, as texts. */
  selectedDataobj?: Record<string, readonly string[] | undefined>;
  /** What came chosen is filled; what is added here has a tint. */
  isDarkChip?: boolean;
  isSwitchToggle?: boolean;
};

/** Several of a few. */
export function MultiSelectChipWidget({
  itemList = [],
  type = '',
  onItemSelect,
  feildIndentifier = '',
  selectedData,
  selectedDataobj,
  isDarkChip = false,
  isSwitchToggle = false,
  ...rest
}: MultiSelectProps) {
  const [added, setAdded] = useState<readonly string[]>([]);
  return (
    <Group
      {...rest}
      options={itemList.map(item => ({
        item,
        id: item.id,
        text: chipLabel(type, item, true),
        look: isDarkChip && !isSwitchToggle && !added.includes(String(item.id)) ? 'filled' : 'tinted',
      }))}
      chosen={(selectedData ?? []).map(({ id }) => id ?? '')}
      onChoose={({ item }) => {
        onItemSelect?.({ id: item.id, slectedItem: item, feildIndentifier });
        const id = String(item.id);
        const before = selectedDataobj?.[feildIndentifier];
        const isAdded = !!before && !before.includes(id) && !added.includes(id);
        setAdded(isAdded ? [...added, id] : added.filter(other => other !== id));
      }}
    />
  );
}

export type TextRadioOption = { id?: Id; propertyTitle: string; count?: number | string };
type TextRadioGroupProps = {
  options?: readonly TextRadioOption[];
  /** Renting starts with the second option. */
  defaultSelection?: string;
  onSelect?: (id: TextRadioOption['id'], index: number) => void;
  showCount?: boolean;
};

/** A few words of which exactly one is chosen: for sale, for rent. */
export function TextRadioGroup({ options = [], defaultSelection, onSelect, showCount }: TextRadioGroupProps) {
  const [chosen, setChosen] = useState(defaultSelection === consts.PROPERTY_RENT ? 1 : 0);
  return (
    <Chips
      look="filled"
      options={options.map(({ propertyTitle, count }, id) => ({
        id,
        text: textOfKey(propertyTitle) + (showCount ? ` (${count ?? 0})` : ''),
      }))}
      chosen={chosen}
      onChoose={(_, index) => {
        setChosen(index);
        onSelect?.(options[index]?.id, index);
      }}
      style={styles.inset}
    />
  );
}

type CircleTextProps = {
  width?: number;
  height?: number;
  title?: string | number;
  size?: number;
  color?: ColorValue;
  titleColor?: ColorValue;
  borderWidth?: number;
  marginTop?: number;
  marginBottom?: number;
};

/** A number or a letter on a disc. */
export const CircleTextView = ({
  width = 40,
  height = width,
  title,
  size = 13,
  color = COLOR_BLUE_400,
  titleColor = COLOR_WHITE,
  borderWidth,
  marginTop = 18,
  marginBottom = 27,
}: CircleTextProps) => (
  <View
    style={[
      styles.disc,
      {
        width,
        height,
        borderRadius: width / 2,
        backgroundColor: color,
        borderWidth,
        marginTop,
        marginBottom,
      },
    ]}
  >
    <Text style={[styles.number, { fontSize: size, color: titleColor }]}>{title}</Text>
  </View>
);

const styles = StyleSheet.create({
  group: { backgroundColor: tone.white },
  title: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeRegular(),
    marginBottom: 12,
    paddingHorizontal: 16,
    color: tone.ink,
  },
  titleEnd: { ...fonts.fontFamilyRegular(), ...fontSize.fontSizeSmall(), color: tone.quiet },
  inset: { paddingHorizontal: 16 },
  label: { textTransform: 'capitalize' },
  anchor: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  error: { paddingHorizontal: 12 },
  disc: { alignItems: 'center', justifyContent: 'center', borderColor: tone.quiet },
  number: { ...fonts.fontFamilyBold(), textAlign: 'center' },
});
