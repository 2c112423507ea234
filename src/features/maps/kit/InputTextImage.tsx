import type { StyleProp, ViewStyle } from 'react-native';
import { HomeIconSVG } from '#/components/assets/drawings';
import { Field } from '#/components/fields/Field';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

type Props = {
  placeholder?: string;
  defaultText?: string;
  setOptionalText?: (text: string) => void;
  setBottomTextInputFocused?: (isFocused: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A note on the picked address, such as the building or the floor, for the foot of a picker's page. */
export const InputTextImage = ({
  placeholder = strings('postProperty.form.inputPlaceholder'),
  defaultText,
  setOptionalText,
  setBottomTextInputFocused,
  containerStyle,
}: Props) => (
  <Field
    testID={testIds.inputTextImage}
    start={<HomeIconSVG />}
    multiline
    numberOfLines={1}
    // The return key closes the keyboard; browsers know only the older property.
    submitBehavior="blurAndSubmit"
    blurOnSubmit
    enterKeyHint="done"
    placeholder={placeholder}
    defaultValue={defaultText}
    onChangeText={setOptionalText}
    onFocus={() => setBottomTextInputFocused?.(true)}
    onBlur={() => setBottomTextInputFocused?.(false)}
    style={containerStyle}
  />
);
