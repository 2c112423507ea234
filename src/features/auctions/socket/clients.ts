import type { Socket } from 'socket.io-client';
import { device } from '#/platform/device';
import { openTestDoor } from '#/platform/testDoor';
import { getSocketURL } from '#/services/address';
import { consts } from '#/services/names/consts';
import { keepOpen } from './keepOpen';

/** The socket library stays out of the first script; this is its only `import()`. */
const loadLibrary = () => import('socket.io-client');

/** Each has a connection of its own, so that leaving a room with one keeps the others in it. */
export type ClientName = 'list' | 'detail' | 'group' | 'history';
export type Client = Pick<Socket, 'connected' | 'emit' | 'on' | 'off'>;

const clients = new Map<ClientName, Socket>();
openTestDoor({ auctionClients: clients });

async function open(name: ClientName): Promise<Socket> {
  const { io } = await loadLibrary();
  const held = clients.get(name);
  if (held) return held;
  const client = io(getSocketURL(), {
    transports: ['websocket'],
    forceNew: true,
    reconnectionDelay: 100,
    query: { source: 'auction:mobile', platform: device.os === 'ios' ? consts.IOS : consts.ANDROID },
  });
  keepOpen(client);
  clients.set(name, client);
  return client;
}

/** The connection for one kind of page: opened when it is first needed, and kept. */
export const auctionClient = async (name: ClientName): Promise<Client> => clients.get(name) ?? open(name);
