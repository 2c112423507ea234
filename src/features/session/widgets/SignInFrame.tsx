import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { BackButtonComponent } from '#/components/headers/BackButtonComponent';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { onBackKey } from '#/platform/phone';

type SignInFrameProps = {
  /** Without it the page stands inside another one, which has its own way back. */
  onBack?: () => void;
  picture?: PictureSource;
  title: string;
  text?: ReactNode;
  children: ReactNode;
};

/** The pages of the sign-in: one question each, clear of the keyboard, which stays up while buttons are pressed. */
export function SignInFrame({ onBack, picture, title, text, children }: SignInFrameProps) {
  const isFocused = useIsFocused();
  const leave = useEffectEvent(() => onBack?.());
  const hasBack = isFocused && onBack !== undefined;
  useEffect(() => {
    if (!hasBack) return;
    return onBackKey(() => {
      leave();
      return true;
    });
  }, [hasBack]);

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.page}>
      {onBack ? <HeaderRow start={<BackButtonComponent onPress={onBack} />} /> : null}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Picture source={picture} style={styles.picture} fit="contain" />
        <View style={styles.head}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          {text ? <Text style={styles.text}>{text}</Text> : null}
        </View>
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  content: { padding: 16, paddingTop: 8, paddingBottom: device.insets.bottom + 24, gap: 20 },
  picture: { width: 150, height: 120 },
  head: { gap: 8 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXXLarge(), color: tone.ink },
  text: { ...fontSize.fontSizeMedium(), lineHeight: 24, color: tone.quiet },
});
