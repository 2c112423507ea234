/*
 * Lists the details of one requirement as titled lines. The record comes whole with the route, so
 * nothing is requested here: it is turned into pairs of title and value, the empty pairs are
 * dropped, and the rest are drawn with a dashed line between neighbours. The note is drawn as rich
 * text.
 */
import { Fragment } from 'react';
import { View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { Page, PageBody } from '#/components/pages/Page';
import { DashedLine } from '#/components/words/DashedLine';
import { RichText } from '#/components/words/RichText';
import { Text } from '#/components/words/Text';
import { bedroomsText, requirementView, separated } from '#/domain/requirement/view';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { looks } from '../widgets/looks';
import { NoRequirement } from '../widgets/requirement/NoRequirement';

/** All that the user asked for in one requirement. */
export function MyRequirementSummary({ route }: ScreenProps<'MY_REQUIREMENT_SUMMARY'>) {
  const navigation = useAppNavigation();
  const data = route?.params?.data;
  if (!data) return <NoRequirement />;
  const { types, budget, date } = requirementView(data);
  // `district` may be one name, a list or missing; wrapping and flattening makes a flat list of
  // each. Empty parts are dropped before joining, so a district and a city without a zone take two
  // lines, with no blank one between them.
  const location = [separated([data.district ?? []].flat()), data.zone, data.city].filter(Boolean).join('\n');
  // The order here is the order on the page. Titles serve as React keys, so no two rows may share
  // one. The budget is tested before the currency is added: otherwise a missing budget would still
  // give a non-empty text and pass the filter at the end.
  const rows = [
    [strings('MyRequirementDetails.iam'), data.iam],
    [strings('MyRequirementDetails.lookingFor'), data.lookingFor],
    [strings('MyRequirementDetails.purpose'), data.purpose],
    [strings('MyRequirementDetails.location'), location],
    [strings('filter.propertyType'), types],
    [strings('newfilter.budget'), budget && `${budget} ${strings('lite.postRequirement.sar')}`],
    [strings('MyRequirementDetails.purchaseType'), data.purchaseType],
    [strings('postProperty.form.propFeatures'), bedroomsText(data.bedrooms)],
    [strings('postRequirement.lookingTo'), data.timeframe],
    [strings('lite.postRequirement.specificRequirement'), data.note],
  ].filter(([, value]) => value);
  return (
    <Page>
      <HeaderRow
        title={strings('MyRequirement.header')}
        end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={() => navigation.goBack()} />}
      />
      <PageBody isLast style={looks.section}>
        {date ? <Text style={looks.note}>{strings('MyRequirementDetails.createdOn') + date}</Text> : null}
        {/* Focusable, so that a keyboard can scroll a page without controls. */}
        <View tabIndex={0} style={looks.section}>
          {rows.map(([title, value], index) => (
            <Fragment key={title}>
              {index ? <DashedLine /> : null}
              <View style={looks.lines}>
                <Text style={looks.title}>{title}</Text>
                {value === data.note ? (
                  <RichText markup={value} textStyle={looks.note} />
                ) : (
                  <Text style={looks.note}>{value}</Text>
                )}
              </View>
            </Fragment>
          ))}
        </View>
      </PageBody>
    </Page>
  );
}
