import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { logo } from '#/components/assets/shapes';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { testIds } from '#/services/names/testIds';

type WelcomeFrameProps = {
  /** Before the logo and at the other end of the row. */
  start?: ReactNode;
  end?: ReactNode;
  testID?: string;
  children: ReactNode;
};

const Logo = logo(isRTL() ? 'ar' : 'en', tone.ink);

/** A page of the first run: a street of homes, and below it what there is to choose. */
export const WelcomeFrame = ({ start, end, testID, children }: WelcomeFrameProps) => (
  <ScrollView
    testID={testID}
    bounces={false}
    showsVerticalScrollIndicator={false}
    style={styles.page}
    contentContainerStyle={styles.content}
  >
    <View style={styles.street}>
      <Picture
        source={files.firstRun}
        style={StyleSheet.absoluteFill}
        testID={testIds.onboardingScreenImage}
      />
      <HeaderRow
        testID={testIds.onBoardingScreenRootHeader}
        start={start}
        title={
          <View style={styles.logo}>
            <Logo width={96} style={styles.atStart} />
          </View>
        }
        end={end}
        style={styles.header}
      />
    </View>
    <View style={styles.choices}>{children}</View>
  </ScrollView>
);

const ROUND = 24;
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  content: { flexGrow: 1 },
  // On a tall screen the street takes the room that is left.
  street: { flexGrow: 1, minHeight: 210 + device.insets.top, overflow: 'hidden' },
  header: { backgroundColor: tone.clear },
  logo: { flex: 1, alignItems: 'flex-start' },
  atStart: { justifyContent: 'flex-start' },
  choices: {
    gap: 12,
    marginTop: -ROUND,
    paddingTop: ROUND,
    paddingHorizontal: 16,
    paddingBottom: device.insets.bottom + 20,
    borderTopStartRadius: ROUND,
    borderTopEndRadius: ROUND,
    backgroundColor: tone.white,
  },
});
