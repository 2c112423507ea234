/*
 * Draws the card with the wallet's balance out of three fields of the wallet's state, and the
 * buttons that act on it. Withdrawing runs through `useWithdraw`, while refreshing, adding money
 * and opening the blocked details are left to the caller's callbacks. The card sends no request
 * when it renders; it follows the state as responses change it.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Bubble } from '#/components/notices/Bubble';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { amountPhrase, amountText, countsAsZero, withCurrency } from '#/domain/money/money';
import { strings } from '#/services/texts';
import { useWallet } from '../../state/walletState';
import { useWithdraw } from '../../useWithdraw';
import { BandCard } from '../header/BandCard';
import { SadadLogo } from '../invoices/SadadLogo';
import { BalanceLine } from '../money/BalanceLine';
import { BalanceSkeleton } from '../placeholders';

/**
 * Without `onRefresh` the whole second row is missing, and the blocked amount with it, so
 * `onBlocked` can't be called then.
 */
type BalanceCardProps = {
  /** Left out for a wallet on which nothing can have changed yet. */
  onRefresh?: () => void;
  onAddMoney: () => void;
  onBlocked: () => void;
};

/** The available and the blocked amount, with the buttons that change them. */
export function BalanceCard({ onRefresh, onAddMoney, onBlocked }: BalanceCardProps) {
  const available = useWallet('eWalletBalanceData');
  const blocked = useWallet('blockedAmount');
  // Three values matter here. While no amount is known, true shows the skeleton and false shows
  // the failure text. Undefined, before a first request, shows neither, so a wallet that hasn't
  // been asked about doesn't look like a failed one.
  const isFetching = useWallet('isBalanceFetching');
  // `isWaiting` covers the request for the payout account and the balance request that may have to
  // precede it, so the button stays busy through both.
  const { withdraw, isWaiting } = useWithdraw();
  // Tested against undefined and not for falsiness, since a balance of 0 is a known amount. Once
  // an amount is known, a refresh keeps it on the card, and only the refresh button dims.
  const isUnknown = available === undefined;
  // A balance that reads as exactly "1" is treated like an empty one: the withdraw button is left
  // out and the other button takes the wording for a first payment. With a balance that reads as
  // "2" both buttons stand side by side, each taking half the width.
  const canWithdraw = !countsAsZero(available) && amountText(available) !== '1';
  return (
    <BandCard>
      <View style={styles.ends}>
        {isUnknown && isFetching ? (
          <BalanceSkeleton />
        ) : (
          <BalanceLine isLive label={strings('EWallet.currentBal')} amount={available} />
        )}
        <SadadLogo />
      </View>
      {isUnknown && isFetching === false ? (
        <Text style={styles.problem}>{strings('EWallet.balanceFailed')}</Text>
      ) : null}
      {onRefresh ? (
        <View style={[styles.ends, styles.small]}>
          {blocked === undefined || countsAsZero(blocked) ? (
            <View />
          ) : (
            <View style={styles.inline}>
              <Press
                icon={ICONOGRAPHY.LOCK_OUTLINE}
                iconSize={14}
                text={amountPhrase(withCurrency(amountText(blocked)), strings('EWallet.smallBlocked'))}
                style={styles.inline}
                textStyle={styles.blocked}
                onPress={onBlocked}
              />
              <Bubble text={strings('EWallet.walletInfo')} width={206} anchorStyle={styles.info} />
            </View>
          )}
          <Press
            icon={ICONOGRAPHY.UPDATE}
            iconSize={14}
            text={strings('EWallet.refresh')}
            style={[styles.inline, isFetching && styles.refreshing]}
            textStyle={styles.link}
            onPress={onRefresh}
          />
        </View>
      ) : null}
      <View style={styles.buttons}>
        {canWithdraw ? (
          <Press
            look="soft"
            icon={isWaiting ? undefined : ICONOGRAPHY.WITHDRAW}
            iconSize={16}
            text={strings('EWallet.withdraw')}
            busy={isWaiting}
            style={styles.button}
            onPress={withdraw}
          />
        ) : null}
        <Press
          look="filled"
          icon="circle-plus"
          iconSize={16}
          text={strings(canWithdraw ? 'EWallet.addMoney' : 'EWallet.addFirstMoney')}
          style={styles.button}
          onPress={onAddMoney}
        />
      </View>
    </BandCard>
  );
}

/**
 * `ends` pushes two children to opposite edges. This is why the card puts an empty View in the
 * place of a missing blocked amount: as the only child, the refresh button would move to the start
 * of the row.
 */
const styles = StyleSheet.create({
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  small: { flexWrap: 'wrap', marginTop: -4 },
  inline: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  info: { alignSelf: 'center', marginStart: 8 },
  blocked: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: tone.slate },
  link: fontSize.fontSizeRegular(),
  refreshing: { opacity: 0.5 },
  problem: { color: tone.red },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1, paddingHorizontal: 4 },
});
