import { type Ref, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { again } from '#/components/buttons/again';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { PageBody } from '#/components/pages/Page';
import { Picture } from '#/components/pictures/Picture';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { DashedLine } from '#/components/words/DashedLine';
import { Facts } from '#/components/words/Facts';
import { Point } from '#/components/words/Point';
import { Text } from '#/components/words/Text';
import { type CardDepositDetail, type CardMovement, standingOf } from '#/domain/auction/deposit';
import type { BiddingId } from '#/domain/auction/records';
import { amountPhrase, amountText, priceText } from '#/domain/money/money';
import { movementOf } from '#/domain/money/movements';
import { StatusTile } from '#/features/wallet/widgets/money/StatusTile';
import { MoneyRowSkeleton } from '#/features/wallet/widgets/placeholders';
import { getDateTimeFormat } from '#/services/dates';
import { leftToRight } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import { fetchTransactionDetail } from '../state/cardDeposit';

const { ON_HOLD, TRANSACTION_STATUS_CAPTURED: CAPTURED, TRANSACTION_STATUS_REFUNDED: REFUNDED } = consts;

/** A card's movements look like those of the wallet that mean the same. */
const lookOf = (status?: string) =>
  movementOf(status === CAPTURED ? consts.DEBITED : status === REFUNDED ? consts.REVERSED : status);

type Props = { ref?: Ref<SheetHandle>; auctionId?: BiddingId; onHide?: () => void };

/** The deposit of one auction that was paid by card. */
export const AunctionTransaction = ({ ref, auctionId, onHide }: Props) => (
  <Sheet ref={ref} title={strings('auctionTransaction.transactionDetail')} onHide={onHide}>
    {auctionId ? <Detail auctionId={auctionId} /> : null}
  </Sheet>
);

function Detail({ auctionId }: { auctionId: BiddingId }) {
  const [detail, setDetail] = useState<CardDepositDetail | 'failed'>();
  const { send } = useAnswer(fetchTransactionDetail.type, {
    ok: ({ data = {} }) => setDetail(data),
    failed: () => setDetail('failed'),
  });
  const load = useEffectEvent(() => send({ data: { id: auctionId } }));
  useEffect(() => {
    if (!detail) load();
  }, [detail]);

  if (!detail)
    return (
      <View>
        <MoneyRowSkeleton />
        <MoneyRowSkeleton />
      </View>
    );
  if (detail === 'failed')
    return (
      <OutcomePage
        frame="sheet"
        tone="problem"
        title={strings('auctionTransaction.failed')}
        buttons={[again(() => setDetail(undefined))]}
      />
    );
  const { transactionHistory: history = [], cardDetails: card = {}, currencyDetails } = detail;
  const standing = standingOf(history);
  if (!standing)
    return (
      <OutcomePage
        frame="sheet"
        tone="empty"
        picture={files.entries}
        title={strings('auctionTransaction.none')}
      />
    );
  return (
    <PageBody style={styles.body}>
      <AmountAndStatus movement={standing} currency={currencyDetails?.symbol} />
      <Text role="heading" style={styles.heading}>
        {strings('auctionTransaction.transactionHistory')}
      </Text>
      <View style={styles.box}>
        {history.map((movement, index) => (
          <View key={`${movement.id} ${movement.status}`}>
            {index ? <DashedLine /> : null}
            <Movement movement={movement} />
          </View>
        ))}
      </View>
      <Text role="heading" style={styles.heading}>
        {strings('auctionTransaction.accountDetail')}
      </Text>
      <Facts
        rows={[
          { label: strings('auctionTransaction.bank'), value: card.issuer_bank },
          {
            label: strings('auctionTransaction.cardNumber'),
            value: card.last_four_digits && leftToRight(`XXXX XXXX XXXX ${card.last_four_digits}`),
          },
          {
            label: strings('auctionTransaction.cardType'),
            value: card.cardTypeUrl && (
              <Picture source={card.cardTypeUrl} fallback="" fit="contain" style={styles.card} />
            ),
          },
        ]}
      />
      {standing.status === ON_HOLD ? (
        <View style={styles.note}>
          <Text style={styles.strong}>{strings('auctionTransaction.note')}</Text>
          {(['noteOne', 'noteTwo'] as const).map(line => (
            <Point key={line}>{strings(`auctionTransactionDetailsNote.${line}`)}</Point>
          ))}
        </View>
      ) : null}
    </PageBody>
  );
}

/** How the deposit stands. */
function AmountAndStatus({ movement, currency }: { movement: CardMovement; currency?: string }) {
  const { amount, status } = movement;
  const isWon = status === CAPTURED;
  const { title, glyph, hue } = lookOf(status);
  const text = isWon ? 'auctionTransaction.winAuction' : title;
  const debited = amountPhrase(
    priceText(amountText(amount), currency),
    strings('auctionTransaction.isdebited'),
  );
  return (
    <View style={styles.row}>
      <StatusTile glyph={isWon ? ICONOGRAPHY.TROPY : glyph} hue={hue} />
      <View style={styles.words}>
        <Text style={styles.amount}>{priceText(amountText(amount))}</Text>
        {text ? (
          <Text style={styles.quiet}>{isWon ? `${strings(text)} (${debited})` : strings(text)}</Text>
        ) : null}
      </View>
    </View>
  );
}

function Movement({ movement }: { movement: CardMovement }) {
  const { id, amount, status, referenceId, createdAt } = movement;
  const { line, glyph, hue } = lookOf(status);
  return (
    <View style={[styles.row, styles.movement]}>
      <StatusTile glyph={glyph} hue={hue} />
      <View style={styles.words}>
        <Text style={styles.strong}>
          {amountPhrase(priceText(amountText(amount)), line && strings(line))}
        </Text>
        <Text style={styles.quiet}>{getDateTimeFormat(createdAt, { withTime: true })}</Text>
        {id ? (
          <Text style={styles.quiet}>{`${strings('auctionStatusMessage.transactionID')}: ${id}`}</Text>
        ) : null}
        {referenceId ? (
          <Text style={styles.quiet}>{`${strings('auctionStatusMessage.bankRefNum')}: ${referenceId}`}</Text>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, paddingTop: 4 },
  row: { flexDirection: 'row', gap: 12 },
  movement: { paddingVertical: 12 },
  words: { flex: 1, gap: 2 },
  amount: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraXLarge() },
  heading: { ...fonts.fontFamilySemiBold(), marginBottom: -8 },
  strong: fonts.fontFamilySemiBold(),
  quiet: { color: tone.quiet },
  box: {
    paddingHorizontal: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: tone.edge,
  },
  card: { width: 32, height: 32 },
  note: { gap: 4, padding: 12, borderRadius: 12, backgroundColor: tone.page },
});
