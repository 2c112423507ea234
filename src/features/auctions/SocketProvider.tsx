import { createContext, type ReactNode, useEffect, useState } from 'react';
import { io, type Socket } from 'socket.io-client';
import { device } from '#/platform/device';
import { getSocketURL } from '#/services/address';
import { consts } from '#/services/names/consts';

export const SocketContext = createContext<{ socket: Socket | null }>({ socket: null });

const open = () =>
  io(getSocketURL(), {
    transports: ['websocket'],
    query: { source: 'auction:mobile', platform: device.os === 'ios' ? consts.IOS : consts.ANDROID },
  });

/** The auction socket of the whole app, open as long as the app is. */
export function SocketProvider({ children }: { children: ReactNode }) {
  const [socket, setSocket] = useState<Socket | null>(null);
  useEffect(() => {
    const opened = open();
    // A lost line comes back by itself; one that the server closed has to be opened again.
    opened.on('disconnect', reason => {
      if (reason === 'io server disconnect') opened.connect();
    });
    setSocket(opened);
    return () => {
      opened.close();
    };
  }, []);
  return <SocketContext value={{ socket }}>{children}</SocketContext>;
}
