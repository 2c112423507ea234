import { StyleSheet } from 'react-native';
import { SliderBottomSheet } from '#/components/sheets/SliderBottomSheet';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

type Props = {
  propertyList?: readonly { title?: string }[];
  /** Resting heights in points; the sheet rests at the lowest and at the highest. */
  snapPoints?: readonly number[];
  initialSnapIndex?: number;
};

const HEADER_HEIGHT = 90;

/** A sheet over the map that lists listings by their titles. */
export function ScrollableBottomSheet({ propertyList = [], snapPoints = [], initialSnapIndex = 0 }: Props) {
  const heights = snapPoints.length ? snapPoints : [HEADER_HEIGHT];
  const [lowest, highest] = [Math.min(...heights), Math.max(...heights)];
  return (
    <SliderBottomSheet
      sliderMinHeight={lowest}
      sliderMaxHeight={lowest + highest}
      isBottomSheetOpen={(heights[initialSnapIndex] ?? lowest) > lowest}
      bottomSheetChild={
        <>
          <Text role="heading" style={styles.title}>
            {strings('propertyList.bottomSheetTitle')}
          </Text>
          {propertyList.map(({ title }, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows have no ids
            <Text key={position} style={styles.row}>
              {title}
            </Text>
          ))}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  title: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeLarge(), height: 54, textAlign: 'center' },
  row: { paddingHorizontal: 16, paddingVertical: 12, textAlign: 'center' },
});
