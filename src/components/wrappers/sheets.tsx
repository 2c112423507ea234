/*
 * Offers bottom sheets under an older set of properties and passes them on to `Sheet` and
 * `ListSheet`, which do the showing and hiding. With `RBBottomSheet` and `FilterDropDownSheet` the
 * caller holds the handle and opens and closes the sheet itself. `CustomBottomSheet` keeps its own
 * handle: a press on its field opens the list, and a press on a row reports the option and closes
 * it. The chosen option stays with the caller and comes back as `selectedItem`.
 */
import { type ReactElement, type ReactNode, type Ref, useRef } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { device } from '#/platform/device';
import { same } from '#/services/formats';
import { ICONOGRAPHY } from '../assets/iconography';
import { textOfKey } from '../fields/ErrorMessage';
import { Field } from '../fields/Field';
import { Glyph } from '../pictures/Glyph';
import { ListSheet } from '../sheets/ListSheet';
import { Sheet, type SheetHandle } from '../sheets/Sheet';
import { tone } from '../theme/colors';
import { RadioButtonSingle } from './choices';

type RBBottomSheetProps = {
  /**
   * Travels in `rest` down to `Sheet`, so the caller gets the handle of that sheet itself.
   */
  ref?: Ref<SheetHandle>;
  child?: ReactNode;
  /** The window's unless told otherwise. */
  height?: number;
  /**
   * This and the next three are passed on as undefined when left out, which leaves the choice to
   * `Sheet`.
   */
  closeOnDragDown?: boolean;
  closeOnPressMask?: boolean;
  closeOnPressBack?: boolean;
  isDraggerReq?: boolean;
  /** "filterspage" is always as high as the window. */
  pagename?: string;
  /**
   * Squares the two upper corners; `containerStyles` comes after it and can round them again.
   */
  hideTopRadius?: boolean;
  containerStyles?: StyleProp<ViewStyle>;
  onOpen?: () => void;
  onClose?: () => void;
  testID?: string;
};

/** The sheet under its older properties. New code uses `Sheet`. */
export const RBBottomSheet = ({
  child,
  height = device.size.height,
  closeOnDragDown,
  closeOnPressMask,
  closeOnPressBack,
  isDraggerReq,
  pagename,
  hideTopRadius,
  containerStyles,
  onOpen,
  onClose,
  ...rest
}: RBBottomSheetProps) => (
  <Sheet
    {...rest}
    height={pagename === 'filterspage' ? device.size.height : height}
    closesOnDrag={closeOnDragDown}
    closesOnShade={closeOnPressMask}
    closesOnBack={closeOnPressBack}
    hasGrip={isDraggerReq}
    onShow={onOpen}
    onHide={onClose}
    style={[hideTopRadius && { borderTopStartRadius: 0, borderTopEndRadius: 0 }, containerStyles]}
  >
    {child}
  </Sheet>
);

type FilterDropDownSheetProps<Row> = {
  ref?: Ref<SheetHandle>;
  title?: string | null;
  data?: readonly Row[];
  /**
   * Takes one object with `item` and `index`, as the `renderItem` of a React Native list does;
   * `ListSheet` hands over two separate arguments, which are packed together here.
   */
  renderItem: (row: { item: Row; index: number }) => ReactElement | null;
  flatListStyle?: StyleProp<ViewStyle>;
};

/** A titled sheet whose rows the caller draws; it stays open until the caller closes it. */
export const FilterDropDownSheet = <Row,>({
  data,
  renderItem,
  flatListStyle,
  ...rest
}: FilterDropDownSheetProps<Row>) => (
  <ListSheet
    {...rest}
    rows={data}
    draw={(item, index) => renderItem({ item, index })}
    listStyle={flatListStyle}
  />
);
/**
 * A second name for the same component, so a change to one is a change to both.
 */
export const SelectionModal = FilterDropDownSheet;

/**
 * `id` tells whether an option is the chosen one. `localise` is read here from `selectedItem`
 * only, where it marks the label as a key to be looked up.
 */
type Option = { id?: string | number | null; localise?: boolean };
type CustomBottomSheetProps<Row extends Option> = {
  listData?: readonly Row[];
  /** The field's label and the sheet's title. */
  label?: string;
  /** The field of an option that holds its text. */
  labelKey: keyof Row;
  /**
   * The field shows its `label`, whatever `labelKey` says. If options keep their text under
   * `name`, the caller still has to put that text in `label` here.
   */
  selectedItem?: (Option & { label?: string }) | null;
  /**
   * Called for every press on a row, including a row that is already chosen.
   */
  onItemSelect?: (option: Row) => void;
  onClose?: () => void;
  height?: number;
  showIcon?: boolean;
  iconName?: string;
  /**
   * No error appears unless `errorMsg` is given as well.
   */
  showError?: boolean;
  /** A key. */
  errorMsg?: string;
  labelStyles?: StyleProp<TextStyle>;
};

/** A field that is filled from a list. */
export function CustomBottomSheet<Row extends Option>({
  listData,
  label = '',
  labelKey,
  selectedItem,
  onItemSelect,
  onClose,
  height,
  showIcon = true,
  iconName = ICONOGRAPHY.ARROWDOWN,
  showError,
  errorMsg,
  labelStyles,
}: CustomBottomSheetProps<Row>) {
  // Opening goes through this handle and not through state, so it does not draw the component
  // again.
  const sheet = useRef<SheetHandle>(null);
  const chosen = selectedItem?.label;
  return (
    <>
      <Field
        look="outlined"
        label={label}
        value={selectedItem?.localise ? textOfKey(chosen) : (chosen ?? '')}
        end={showIcon && <Glyph name={iconName} size={12} color={tone.quiet} />}
        error={showError && errorMsg ? textOfKey(errorMsg) : undefined}
        inputStyle={labelStyles}
        onPress={() => sheet.current?.open()}
      />
      <ListSheet
        ref={sheet}
        title={label}
        height={height}
        closesOnShade={false}
        onHide={onClose}
        rows={listData}
        draw={option => (
          <RadioButtonSingle
            item={option}
            labelKey={labelKey}
            isSelected={same(option.id, selectedItem?.id)}
            onPress={() => {
              // Runs while the sheet is still open; if the handler throws, the sheet is not
              // closed.
              onItemSelect?.(option);
              sheet.current?.close();
            }}
          />
        )}
      />
    </>
  );
}
