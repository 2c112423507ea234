import type { Server as HttpServer } from 'node:http';
import { Server } from 'socket.io';
import { faultIn } from '../../server/headers';
import { route, type State, Stop } from '../../server/route';
import { bustle } from './bustle';
import { keepTime } from './engine';
import { messagesOf, type Room } from './messages';

/** What a client has said or what became of it. */
type Entry = { time: string; client: string; event: string; room?: string };
type Said = { roomName?: Room; auctionId?: Room; headers?: Record<string, unknown> } | undefined;

const MOST = 5000;
const TICK = 500;

/**
 * Where auctions are followed live: the rooms of the socket server, and the clock that starts and ends auctions.
 * `isBusy`: other people bid too, and new auctions open all the time. `write` gives the news another form.
 */
export function openHall(isBusy = false, write: (news: unknown, event: string) => unknown = news => news) {
  let state: State | undefined;
  let closedUntil = 0;
  let refusesUntil = 0;
  let log: Entry[] = [];

  const sockets = new Server({
    serveClient: false,
    allowRequest: (_, answer) => answer(null, Date.now() >= closedUntil),
  });

  sockets.use((_, next) => next(Date.now() < refusesUntil ? new Error('Come back later') : undefined));

  sockets.on('connection', socket => {
    const note = (event: string, room?: Room) => {
      const name = room === undefined ? undefined : String(room);
      log.push({ time: new Date().toISOString(), client: socket.id, event, room: name });
      if (log.length > MOST) log.shift();
    };
    // The library's type knows only texts, but it keeps rooms by whatever names them.
    const roomOf = (said: Said) => (said?.roomName ?? said?.auctionId ?? '') as string;
    note('connect');
    socket.on('auction:room', (said: Said, acknowledge?: unknown) => {
      socket.join(roomOf(said));
      note('auction:room', roomOf(said));
      if (typeof acknowledge === 'function') acknowledge({ status: true });
      // Asks who follows; the app answers with "auctionClient".
      socket.emit('auction');
    });
    socket.on('auction:join', (said: Said) => {
      socket.join(roomOf(said));
      note('auction:join', roomOf(said));
    });
    socket.on('auction:exit', (said: Said) => {
      socket.leave(roomOf(said));
      note('auction:exit', roomOf(said));
    });
    socket.on('auction:ping', (said: Said) => note('auction:ping', roomOf(said)));
    socket.on('auctionClient', (said: Said) => {
      note('auctionClient', roomOf(said));
      const fault = faultIn(said?.headers ?? {});
      if (fault) state?.headerFaults.add(`auctionClient: ${fault}`);
    });
    socket.on('disconnect', () => note('disconnect'));
  });

  const clock = setInterval(() => {
    if (!state) return;
    keepTime(state);
    if (isBusy) bustle(state, TICK);
  }, TICK);
  clock.unref();

  return {
    /** From now on these auctions are the ones that are followed. */
    enter(next: State) {
      state = next;
      closedUntil = 0;
      refusesUntil = 0;
      log = [];
      next.house.tell = change => {
        for (const { rooms, event, payload } of messagesOf(next, change))
          sockets.to(rooms as string[]).emit(event, write(payload, event));
      };
      return next;
    },
    open: (server: HttpServer, destroyUpgrade: boolean) => sockets.attach(server, { destroyUpgrade }),
    close() {
      clearInterval(clock);
      sockets.disconnectSockets(true);
      sockets.engine.close();
    },
    routes: [
      route('GET', '/sandbox/sockets', ({ query }) =>
        log.filter(({ room }) => !query.room || room === query.room),
      ),
      // What happens to whoever has been silent for a while: the connection stays, and hears nothing more.
      route('POST', '/sandbox/sockets/forget', () => {
        for (const socket of sockets.sockets.sockets.values())
          for (const room of socket.rooms) if (room !== socket.id) socket.leave(room);
        return {};
      }),
      route('DELETE', '/sandbox/sockets', () => {
        log = [];
        return {};
      }),
      route<{ seconds: number; refuse: boolean }>('POST', '/sandbox/sockets/drop', ({ body }) => {
        const until = Date.now() + (body.seconds ?? 0) * 1000;
        if (body.refuse) {
          // Told in the protocol's own words, after which its clients give up.
          refusesUntil = until;
          sockets.disconnectSockets();
          return {};
        }
        closedUntil = until;
        // Closed below the protocol, as by a lost network: clients come back by themselves.
        const { clients } = sockets.engine as unknown as {
          clients: Record<string, { close(discard: true): void }>;
        };
        for (const client of Object.values(clients)) client.close(true);
        return {};
      }),
      route<{ room: string; event: string; payload: object }>('POST', '/sandbox/sockets/send', ({ body }) => {
        const { room, event, payload } = body;
        if (!room || !event) throw new Stop(400, 'Name the "room" and the "event".');
        sockets.to(room).emit(event, write(payload ?? {}, event));
        return {};
      }),
    ],
  };
}
