import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButtonComponent } from '#/components/headers/BackButtonComponent';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { useBackKey } from '#/components/pages/back';
import { Page, PageBody } from '#/components/pages/Page';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

type SignInFrameProps = {
  /** Without it the page stands inside another one, which has its own way back. */
  onBack?: () => void;
  picture?: PictureSource;
  title: string;
  /** For a page that stands among others, whose titles are there. */
  isTitleInHeader?: boolean;
  text?: ReactNode;
  children: ReactNode;
};

/** The frame of the sign-in pages, which ask one question each. */
export function SignInFrame({ onBack, picture, title, isTitleInHeader, text, children }: SignInFrameProps) {
  useBackKey(onBack);
  return (
    <Page>
      {onBack ? (
        <HeaderRow
          start={<BackButtonComponent onPress={onBack} />}
          title={isTitleInHeader ? title : undefined}
        />
      ) : null}
      <PageBody isLast style={isTitleInHeader ? undefined : styles.content}>
        <Picture source={picture} style={styles.picture} fit="contain" />
        {isTitleInHeader ? null : (
          <View style={styles.head}>
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
            {text ? <Text style={styles.text}>{text}</Text> : null}
          </View>
        )}
        {children}
      </PageBody>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 8 },
  picture: { alignSelf: 'center', width: 150, height: 120 },
  head: { gap: 8 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXXLarge(), textAlign: 'center' },
  text: { ...fontSize.fontSizeMedium(), lineHeight: 24, textAlign: 'center', color: tone.quiet },
});
