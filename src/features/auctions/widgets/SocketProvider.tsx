import { createContext, type ReactNode, useEffect, useState } from 'react';
import type { Socket } from 'socket.io-client';
import { device } from '#/platform/device';
import { whenIdle } from '#/platform/idle';
import { useOnline } from '#/platform/life';
import { getSocketURL } from '#/services/address';
import { consts } from '#/services/names/consts';

export const SocketContext = createContext<{ socket: Socket | null }>({ socket: null });

/** The socket library stays out of the first script; this is its only `import()`. */
const loadLibrary = () => import('socket.io-client');
type Library = Awaited<ReturnType<typeof loadLibrary>>;

function open({ io }: Library) {
  const socket = io(getSocketURL(), {
    transports: ['websocket'],
    query: { source: 'auction:mobile', platform: device.os === 'ios' ? consts.IOS : consts.ANDROID },
  });
  // A lost connection comes back by itself; one that the server closed has to be opened again.
  return socket.on('disconnect', reason => {
    if (reason === 'io server disconnect') socket.connect();
  });
}

/** The auction socket of the whole app, open as long as the app is. */
export function SocketProvider({ children }: { children: ReactNode }) {
  const [socket, setSocket] = useState<Socket | null>(null);
  const [library, setLibrary] = useState<Library>();
  const isOnline = useOnline();
  useEffect(() => {
    // A failed load is tried again on reconnecting.
    if (isOnline && !library) whenIdle(() => loadLibrary().then(setLibrary, () => undefined));
  }, [isOnline, library]);
  useEffect(() => {
    if (!library) return;
    const opened = open(library);
    setSocket(opened);
    return () => {
      opened.close();
    };
  }, [library]);
  return <SocketContext value={{ socket }}>{children}</SocketContext>;
}
