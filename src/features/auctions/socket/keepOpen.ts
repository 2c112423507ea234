import type { Socket } from 'socket.io-client';
import { isOpen } from '#/platform/life';

const FIRST_PAUSE = 100;
const LONGEST_PAUSE = 5000;

/**
 * Connects a client again that the server has closed or refused: the library does so only after a lost connection. The
 * pauses grow until a connection has lasted, so that a server in trouble isn't besieged. In the background it stays closed.
 */
export function keepOpen(client: Pick<Socket, 'active' | 'connect' | 'on'>) {
  let pause = FIRST_PAUSE;
  let openedAt = 0;
  const comeBack = () => {
    if (client.active || !isOpen()) return;
    setTimeout(() => {
      if (!client.active && isOpen()) client.connect();
    }, pause);
    pause = Math.min(pause * 2, LONGEST_PAUSE);
  };
  client.on('connect', () => {
    openedAt = Date.now();
  });
  client.on('disconnect', () => {
    if (Date.now() - openedAt > LONGEST_PAUSE) pause = FIRST_PAUSE;
    comeBack();
  });
  client.on('connect_error', comeBack);
}
