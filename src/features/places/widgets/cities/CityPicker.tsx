import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { topInset } from '#/components/headers/HeaderRow';
import { WithBanners } from '#/components/notices/Banner';
import { Page } from '#/components/pages/Page';
import { Picture } from '#/components/pictures/Picture';
import { OverPage } from '#/components/sheets/OverPage';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';
import { RootView } from '#/platform/RootView';
import { strings } from '#/services/texts';
import { PlaceInput } from '../PlaceInput';

type CityPickerProps = {
  /** The search field's placeholder, and the picker's accessibility label. */
  hint: string;
  /** Called by Android's back key and the browser's Back. */
  onClose: () => void;
  /** Called by the back arrow; `onClose` by default. */
  onBack?: () => void;
  /** The list for the typed text, usually a `PickList`. */
  children: (text: string) => ReactNode;
};

const MAX_LENGTH = 40;

/** A full-screen search field above a list of cities, shown for as long as it is mounted. */
export function CityPicker({ hint, onClose, onBack, children }: CityPickerProps) {
  const [text, setText] = useState('');
  return (
    <OverPage transparent closesWhenLeft animationType="fade" aria-label={hint} onClose={onClose}>
      <RootView>
        <WithBanners>
          <Page>
            <PlaceInput
              hint={hint}
              onSearch={setText}
              pauseMs={0}
              maxLength={MAX_LENGTH}
              start={
                <Touch aria-label={strings('app.back')} onPress={onBack ?? onClose}>
                  <Picture source={ICONOGRAPHY.CHEVRONLEFT} size={20} tint={tone.ink} mirror="rtl" />
                </Touch>
              }
              style={styles.input}
            />
            <View style={styles.list}>{children(text)}</View>
          </Page>
        </WithBanners>
      </RootView>
    </OverPage>
  );
}

const styles = StyleSheet.create({
  input: { paddingTop: topInset(), paddingHorizontal: 16, paddingBottom: 12 },
  list: { flex: 1, paddingBottom: device.insets.bottom, borderTopWidth: 1, borderColor: tone.line },
});
