import { StyleSheet } from 'react-native';
import { SimpleCustomHeader } from '#/components/headers/SimpleCustomHeader';
import { Page, PageBody } from '#/components/pages/Page';
import { fontSize } from '#/components/theme/theme';
import { RichText } from '#/components/words/RichText';
import { useShownListing } from '#/features/listings/openListing';
import { flags } from '#/services/flags';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { markupOf } from '../widgets/facts/descriptions';

/** The whole description of the open listing, or that of a group auction. */
export function PropertyDescription({ route }: ScreenProps<'PROPERTY_DESCRIPTION_VIEW'>) {
  const { title, isGroupAuction, groupDescription } = route?.params ?? {};
  const navigation = useAppNavigation();
  const listing = useShownListing();
  return (
    <Page>
      <SimpleCustomHeader
        title={(flags.ZARUVA && title) || strings('propertyInfo.propertyDescription')}
        onClose={navigation.goBack}
      />
      <PageBody isLast>
        <RichText
          markup={isGroupAuction ? groupDescription : markupOf(listing?.view.info ?? {})}
          textStyle={styles.text}
        />
      </PageBody>
    </Page>
  );
}

const styles = StyleSheet.create({ text: { ...fontSize.fontSizeMedium(), lineHeight: 26 } });
