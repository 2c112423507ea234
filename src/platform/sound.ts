/** So many lie over each other at most; the next one starts the oldest anew. */
const PLAYERS = 4;

/** A remote sound: each call plays it once, also over itself. One that cannot be loaded stays silent. */
export function remoteSound(address: string) {
  const players: HTMLAudioElement[] = [];
  return () => {
    const oldest = players.length < PLAYERS ? undefined : players.shift();
    const player = oldest ?? new globalThis.Audio(address);
    players.push(player);
    if (player.error) player.load();
    player.currentTime = 0;
    player.play().catch(() => {});
  };
}
