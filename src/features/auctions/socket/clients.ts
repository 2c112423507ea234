import type { Socket } from 'socket.io-client';
import { isOpen, onLeave } from '#/platform/life';
import { openTestDoor } from '#/platform/testDoor';
import { getSocketURL } from '#/services/address';
import { platformName } from '#/services/headers';
import { keepOpen } from './keepOpen';

/** The socket library stays out of the first script; this is its only `import()`. */
const loadLibrary = () => import('socket.io-client');

/** Each has a connection of its own, so that leaving a room with one keeps the others in it. */
export type ClientName = 'list' | 'detail' | 'group' | 'history';
export type Client = Pick<Socket, 'connected' | 'emit' | 'on' | 'off'>;

const clients = new Map<ClientName, Socket>();
openTestDoor({ auctionClients: clients });
// A phone stops our timers there, and the server forgets who is silent.
onLeave(() => {
  if (!isOpen()) for (const client of clients.values()) client.disconnect();
});

async function open(name: ClientName): Promise<Socket> {
  const { io } = await loadLibrary();
  const held = clients.get(name);
  if (held) return held;
  const client = io(getSocketURL(), {
    transports: ['websocket'],
    forceNew: true,
    autoConnect: isOpen(),
    reconnectionDelay: 100,
    query: { source: 'auction:mobile', platform: platformName() },
  });
  keepOpen(client);
  clients.set(name, client);
  return client;
}

/** The client for one kind of page. It connects when it is first needed, and stays so until the app leaves for the background. */
export async function auctionClient(name: ClientName): Promise<Client> {
  const held = clients.get(name);
  if (!held) return open(name);
  // A second call while it connects would end the connection.
  if (!held.active && isOpen()) held.connect();
  return held;
}
