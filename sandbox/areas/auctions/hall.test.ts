import { io, type Socket } from 'socket.io-client';
import { AUCTION_HISTORY_URL, PLACE_BID_URL } from '#/services/endpoints/auctions';
import { LOGIN_URL, OTP_VERIFY_URL } from '#/services/endpoints/session';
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

async function ask(path: string, body: object, authorization = '') {
  const headers = { 'content-type': 'application/json', locale: 'en', authorization };
  const response = await fetch(address + path, { method: 'POST', headers, body: JSON.stringify(body) });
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
