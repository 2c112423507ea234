import { createContext, type ReactNode, useEffect, useState } from 'react';
import { io, type Socket } from 'socket.io-client';
import { device } from '#/platform/device';
import { whenIdle } from '#/platform/idle';
import { getSocketURL } from '#/services/address';
import { consts } from '#/services/names/consts';

export const SocketContext = createContext<{ socket: Socket | null }>({ socket: null });

function open() {
  const socket = io(getSocketURL(), {
    transports: ['websocket'],
    query: { source: 'auction:mobile', platform: device.os === 'ios' ? consts.IOS : consts.ANDROID },
  });
  // A lost line comes back by itself; one that the server closed has to be opened again.
  return socket.on('disconnect', reason => {
    if (reason === 'io server disconnect') socket.connect();
  });
}

/** The auction socket of the whole app, open as long as the app is. */
export function SocketProvider({ children }: { children: ReactNode }) {
  const [socket, setSocket] = useState<Socket | null>(null);
  useEffect(() => {
    let opened: Socket | undefined;
    let isGone = false;
    whenIdle(() => {
      if (isGone) return;
      opened = open();
      setSocket(opened);
    });
    return () => {
      isGone = true;
      opened?.close();
    };
  }, []);
  return <SocketContext value={{ socket }}>{children}</SocketContext>;
}
