import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { EmailField, MobileField, NameField } from '#/components/fields/contactFields';
import { Field } from '#/components/fields/Field';
import { Notice } from '#/components/notices/Notice';
import { failureText } from '#/components/notices/outcomes';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { reportValidationSchema } from '#/domain/people/rules';
import { useContactForm } from '#/features/leads/leadForm';
import { type BlockProps, useTrackDetail } from '#/features/listings/openListing';
import { useCreation } from '#/features/unsettled/useCreation';
import { useTyped } from '#/platform/typed';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { isRTL, strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { projectReportList } from '../../state/projectReport';
import { reportList, reportSubmit } from '../../state/report';

const LONGEST_COMMENT = 500;

type ReasonProps = {
  reasons: readonly { id: Id; name: string }[];
  chosen: readonly Id[];
  error: string;
  onChange: (chosen: Id[]) => void;
};

function ReasonField({ reasons, chosen, error, onChange }: ReasonProps) {
  const sheet = useRef<SheetHandle>(null);
  const names = reasons.filter(({ id }) => chosen.includes(id)).map(({ name }) => name);
  return (
    <>
      <Field
        label={strings('propertyDetail.reportReason')}
        placeholder={strings('propertyDetail.selectReason')}
        value={names.join(isRTL() ? '، ' : ', ')}
        error={error}
        onPress={() => sheet.current?.open()}
      />
      <Sheet ref={sheet} title={strings('propertyDetail.reportReason')}>
        <PageBody style={styles.choices}>
          {reasons.map(({ id, name }) => (
            <ChoiceRow
              key={id}
              mark="check"
              label={name}
              chosen={chosen.includes(id)}
              labelStyle={chosen.includes(id) && styles.strong}
              onPress={() =>
                onChange(chosen.includes(id) ? chosen.filter(other => other !== id) : [...chosen, id])
              }
            />
          ))}
        </PageBody>
        <PageFoot>
          <Press
            look="filled"
            text={strings('propertyDetail.confirmReasons')}
            onPress={() => sheet.current?.close()}
          />
        </PageFoot>
      </Sheet>
    </>
  );
}

const RETURN_TO = {
  project: 'propertyDetail.returnToProject',
  plan: 'propertyDetail.returnToMasterplan',
  other: 'propertyDetail.returnToProperty',
} as const;

type ReportProps = BlockProps & { onClose: () => void };

const Received = ({ listing: { view, kind }, onClose }: ReportProps) => (
  <OutcomePage
    frame="block"
    tone="success"
    title={strings('propertyDetail.reportReceive')}
    lines={[
      strings('propertyDetail.detailText1').replace('TITLE', () => view.info.title ?? ''),
      strings('propertyDetail.detailText2'),
    ]}
    buttons={[
      { text: strings(RETURN_TO[kind === 'project' || kind === 'plan' ? kind : 'other']), onPress: onClose },
    ]}
  />
);

/** The form that reports a listing; once the server has accepted the report, its confirmation. */
export function ReportListingForm({ listing, onClose }: ReportProps) {
  const dispatch = useAppDispatch();
  const trackDetail = useTrackDetail();
  // Projects have their own reasons and their own endpoint.
  const isProject = listing.kind === 'project';
  const choices = useApp(state =>
    isProject ? state.compoundReportListReducer.reportReasonListInfo : state.reportListReducer.reportListInfo,
  );
  const hasNoChoices =
    useApp(state => (isProject ? state.compoundReportListReducer : state.reportListReducer).reportListFail) &&
    !choices;
  const loadChoices = isProject ? projectReportList : reportList;
  const [userType, setUserType] = useTyped<Id | undefined>('userType', undefined);
  const [isReceived, setIsReceived] = useState(false);
  const [problem, setProblem] = useState('');
  const userTypeId = userType ?? choices?.userTypes[0]?.id;

  useEffect(() => {
    dispatch(loadChoices());
  }, [dispatch, loadChoices]);

  const fail = (message: unknown) => setProblem(failureText(message));
  const { busy, send } = useCreation(isProject ? 'REPORT_COMPOUND_SUBMIT_REQUEST' : reportSubmit.type, {
    ok: ({ status, message }) => (status ? setIsReceived(true) : fail(message)),
    failed: fail,
  });
  const form = useContactForm(
    reportValidationSchema,
    ({ userName, phoneNumber, email, comment, reportReason }) => {
      const reasons = reportReason as Id[];
      trackDetail(events.REPORT_PROPERTY_SUBMITTED, { reasons: reasons.join() });
      setProblem('');
      const param = {
        firstName: userName,
        phone: `${consts.COUNTRY_CODE}-${phoneNumber}`,
        email: email ?? '',
        reasons,
        userTypeId,
        comments: comment ?? '',
      };
      const { id } = listing.view;
      send(
        isProject
          ? { data: { param: { ...param, projectId: id } } }
          : { data: { param: { ...param, propertyId: id } } },
      );
    },
    { busy, start: { reportReason: [] } },
  );

  if (isReceived) return <Received listing={listing} onClose={onClose} />;
  const retry = again(() => dispatch(loadChoices()));
  return (
    <Page>
      <PageBody style={styles.fields}>
        {hasNoChoices ? (
          <Notice look="problem" text={strings('app.somethingWentWrong')} action={retry} />
        ) : null}
        <NameField label={strings('propertyDetail.fullName')} {...form.field('userName')} />
        <MobileField label={strings('propertyDetail.phoneNumber')} {...form.field('phoneNumber')} />
        <EmailField
          label={strings('propertyDetail.emailOptional')}
          {...form.field('email')}
          enterKeyHint="done"
        />
        <ReasonField
          // One without an id is told by its name.
          reasons={(choices?.reportReasons ?? []).map(({ id, name = '' }) => ({ id: id ?? name, name }))}
          chosen={form.values.reportReason as Id[]}
          error={form.problem('reportReason')}
          onChange={chosen => form.set('reportReason', chosen)}
        />
        {choices?.userTypes.length ? (
          <View role="radiogroup" aria-label={strings('propertyDetail.reportAs')}>
            <Text style={styles.strong}>{strings('propertyDetail.reportAs')}</Text>
            {choices.userTypes.map(({ id, name }) => (
              <ChoiceRow key={id} label={name} chosen={id === userTypeId} onPress={() => setUserType(id)} />
            ))}
          </View>
        ) : null}
        <Field
          label={strings('propertyDetail.additionalComment')}
          multiline
          numberOfLines={5}
          maxLength={LONGEST_COMMENT}
          {...form.field('comment')}
        />
      </PageBody>
      <PageFoot>
        {problem ? <Notice look="problem" text={problem} /> : null}
        <Press
          look="filled"
          text={strings('propertyDetail.sendReport')}
          busy={form.busy}
          onPress={form.send}
        />
      </PageFoot>
    </Page>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 4 },
  choices: { gap: 0, paddingTop: 0 },
  strong: fonts.fontFamilySemiBold(),
});
