import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press, type PressProps } from '#/components/buttons/Press';
import { NewHeader } from '#/components/headers/NewHeader';
import { Loader } from '#/components/notices/Loader';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { personOf, type User } from '#/domain/people/people';
import { strings } from '#/services/texts';

/** What the posting gate gives the lister pages that it shows in its place. */
export type GateProps = {
  /** Reloads the user's profile, from which the gate picks its next page. */
  callprofileData: () => void;
  /** Replaces the plain step back. */
  backClick?: () => void;
};

type ListerFrameProps = Pick<GateProps, 'backClick'> & {
  headerTitle?: string;
  greeting?: string;
  question?: string;
  /** What to know before one answers it. */
  note?: string;
  button: PressProps;
  isLoading: boolean;
  children: ReactNode;
};

/** "Hey Noura,"; a new account has no name but that of the identity, and maybe none at all. */
export function greeting(user?: User | null, saved?: Pick<User, 'fullName'>) {
  const { name } = personOf({ ...user, fullName: user?.fullName || user?.englishName }, saved);
  const words = [strings('postProperty.common.hey'), name || user?.firstName];
  return words.filter(Boolean).join(' ') + strings('postProperty.common.comma');
}

/** The frame of the forms that verify a lister. */
export const ListerFrame = ({
  backClick,
  headerTitle,
  greeting,
  question,
  note,
  button,
  isLoading,
  children,
}: ListerFrameProps) => (
  <Page>
    <NewHeader title={headerTitle} handleBackNav={!backClick} onClosePress={backClick} />
    <PageBody>
      {question ? (
        <View style={styles.head}>
          {greeting ? <Text style={styles.quiet}>{greeting}</Text> : null}
          <Text role="heading" style={styles.question}>
            {question}
          </Text>
          {note ? <Text style={styles.quiet}>{note}</Text> : null}
        </View>
      ) : null}
      {children}
    </PageBody>
    <PageFoot>
      <Press look="filled" {...button} />
    </PageFoot>
    <Loader isLoading={isLoading} />
  </Page>
);

const styles = StyleSheet.create({
  head: { gap: 4 },
  quiet: { ...fontSize.fontSizeMedium(), color: tone.quiet },
  question: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXXLarge() },
});
