import { io, type Socket } from 'socket.io-client';
import { CARDS } from '#/domain/money/payment';
import {
  AUCTION_BIDDING_PANEL_URL,
  AUCTION_HISTORY_URL,
  AUCTION_WITHDRAWAL_URL,
  FOLLOWED_AUCTIONS,
  GROUP_AUCTION_PROPERTIES_URL,
  PLACE_BID_URL,
} from '#/services/endpoints/auctions';
import { PAYMENT_CHECKOUT_URL, PAYMENT_STATUS_URL } from '#/services/endpoints/payments';
import { SAVE_FAV_URL, UN_SAVE_FAV_URL } from '#/services/endpoints/saved';
import { LOGIN_URL, OTP_VERIFY_URL } from '#/services/endpoints/session';
import { DEV_AUCTION_REGISTRATION_WALLET } from '#/services/endpoints/wallet';
import { consts } from '#/services/names/consts';
import { serve } from '../../server/serve';
import { createWorld } from '../../world/world';
import { CODE } from '../session/accounts';
import { AUCTIONS, biddingIdOf, GROUPS } from './seeds';

let address: string;
let close: () => Promise<void>;
let client: Socket;
beforeAll(async () => {
  ({ address, close } = await serve(createWorld()));
  client = io(address, { transports: ['websocket'], reconnectionDelay: 10, randomizationFactor: 0 });
  await heard('connect');
});
afterAll(() => {
  client.close();
  return close();
});

const heard = <Payload = never>(event: string) =>
  new Promise<Payload>(resolve => {
    client.once(event, resolve);
  });

async function ask(path: string, body: object, authorization = '', method = 'POST') {
  const headers = { 'content-type': 'application/json', locale: 'en', authorization };
  const response = await fetch(address + path, { method, headers, body: JSON.stringify(body) });
  return response.json();
}
async function signIn(phoneNumber: string) {
  await ask(LOGIN_URL, { phoneNumber });
  return (await ask(OTP_VERIFY_URL, { phoneNumber, phoneVerificationCode: CODE })).data.token;
}

test('a bid reaches the rooms of its auction and of its group, and the next one has to be higher', async () => {
  const auctionId = biddingIdOf(AUCTIONS.assetWithoutBids);
  await client.emitWithAck('auction:room', { auctionId });
  client.emit('auction:join', { roomName: GROUPS.centre });
  const [one, other] = [await signIn('500000001'), await signIn('500000008')];
  const bid = (amount: number, token?: string) => ask(PLACE_BID_URL, { amount, auctionId }, token);

  const [created, updated] = [heard('bid:create'), heard('bid:DetailsUpdated')];
  expect(await bid(400, one)).toMatchObject({ status: true });
  const told = { bid: { amount: 400, phoneNumber: '500000001' }, noOfPlacedBids: 1, activeBidder: 1 };
  expect(await created).toMatchObject(told);
  expect(await updated).toMatchObject({ ...told, id: AUCTIONS.assetWithoutBids });
  expect(await bid(400, other)).toMatchObject({ status: false, message: 'The next bid is 440 SAR or more.' });
  expect(await bid(440)).toMatchObject({ status: false });
  expect((await ask(AUCTION_HISTORY_URL, { auctionId })).data.bids).toHaveLength(1);
});

test('a deposit from the wallet or by card registers a person until they leave', async () => {
  const token = await signIn('500000001');
  const number = AUCTIONS.upcoming;
  const auctionId = biddingIdOf(number);
  const standing = async () => {
    const response = await fetch(`${address}${AUCTION_BIDDING_PANEL_URL}${number}`, {
      headers: { authorization: token },
    });
    const { isRegistered, transactionStatus } = (await response.json()).data;
    return [isRegistered, transactionStatus];
  };
  const pay = (outcome: string, checkoutId: string) =>
    fetch(`${address}/pages/payment/en/${outcome}?checkoutId=${checkoutId}&back=${address}/web/home`);
  const byWallet = () => ask(DEV_AUCTION_REGISTRATION_WALLET, { auctionId: number }, token);

  await ask('/sandbox/ledger/500000001', { available: 499.5 });
  expect(await byWallet()).toMatchObject({ status: false });
  await ask('/sandbox/ledger/500000001', { available: 500 });
  expect(await byWallet()).toMatchObject({ status: true });
  expect(await byWallet()).toMatchObject({ status: false });
  expect(await standing()).toEqual([true, 'on_hold']);
  await ask(AUCTION_WITHDRAWAL_URL, { auctionId: number }, token, 'PUT');
  expect(await standing()).toEqual([false, undefined]);

  for (const [outcome, isPaid] of [
    ['failed', false],
    ['paid', true],
  ] as const) {
    const { id: checkoutId } = (await ask(PAYMENT_CHECKOUT_URL, { auctionId, entityName: CARDS }, token))
      .data;
    await pay(outcome, checkoutId);
    expect(await ask(PAYMENT_STATUS_URL, { checkoutId }, token)).toMatchObject({ status: isPaid });
    expect((await standing())[0]).toBe(isPaid);
  }
  const ledger = await (await fetch(`${address}/sandbox/ledger/500000001`)).json();
  expect(ledger).toMatchObject({ available: 500, blocked: 5000 });
});

test('follows are kept and counted, unless the auction is held up or cancelled', async () => {
  const token = await signIn('500000002');
  const follow = (number: number, url = SAVE_FAV_URL) =>
    ask(url, { type: consts.FOLLOWED_AUCTION, entityIds: [{ id: biddingIdOf(number) }] }, token);
  const countOf = async (number: number) => {
    const { data } = await ask(GROUP_AUCTION_PROPERTIES_URL, { groupId: GROUPS.centre, pageSize: 30 });
    return data.properties.find(({ auctionId }: { auctionId: number }) => auctionId === number).followCount;
  };
  const before = await countOf(AUCTIONS.asset);
  expect(await follow(AUCTIONS.asset)).toMatchObject({ status: true });
  expect(await countOf(AUCTIONS.asset)).toBe(before + 1);
  const { data } = await ask(FOLLOWED_AUCTIONS, { subType: consts.LIVE, page: 0, pageSize: 10 }, token);
  expect(data.auctionResponse).toMatchObject([{ id: AUCTIONS.asset }]);
  await follow(AUCTIONS.asset, UN_SAVE_FAV_URL);
  expect(await countOf(AUCTIONS.asset)).toBe(before);

  const refused = { status: false };
  expect(await follow(AUCTIONS.edited)).toMatchObject({ ...refused, data: { isAuctionEditing: true } });
  expect(await follow(AUCTIONS.assetRejected)).toMatchObject({ ...refused, data: { isAuctionReject: true } });
  expect(await follow(AUCTIONS.cancelled)).toMatchObject({
    ...refused,
    data: { cancelDate: expect.any(String) },
  });
});

test('a cut connection comes back, and hears the auctions of a reset back end', async () => {
  const lost = heard('disconnect');
  await ask('/sandbox/sockets/drop', { seconds: 0.05 });
  await lost;
  await heard('connect');
  await client.emitWithAck('auction:room', { auctionId: biddingIdOf(AUCTIONS.live) });
  await ask('/sandbox/reset', {});
  const created = heard('bid:create');
  await ask('/sandbox/auction', { id: AUCTIONS.live, do: 'bid' });
  expect(await created).toMatchObject({ bid: { amount: 480 } });
});
