import { type AudioPlayer, createAudioPlayer, preload, setAudioModeAsync } from 'expo-audio';

/** So many lie over each other at most; the next one starts the oldest anew. */
const PLAYERS = 4;

/** A remote sound: each call plays it once, also over itself. One that cannot be loaded stays silent. */
export function remoteSound(address: string) {
  const players: AudioPlayer[] = [];
  let loading: Promise<void> | undefined;

  const load = async () => {
    // By default, what the person is listening to would pause for each sound. On Android this call would also turn the
    // loudspeaker on, even during a phone call: the app does without the permission for that (`app.json`).
    await setAudioModeAsync({ interruptionMode: 'mixWithOthers' });
    // Android forgets what it has played, and would load it again each time.
    await preload(address);
  };
  const create = () => {
    const player = createAudioPlayer(address);
    player.addListener('playbackStatusUpdate', ({ error }) => {
      if (!error || !players.includes(player)) return;
      players.splice(players.indexOf(player), 1);
      player.remove();
    });
    return player;
  };
  const play = async () => {
    loading ??= load();
    await loading;
    const player = (players.length < PLAYERS ? undefined : players.shift()) ?? create();
    players.push(player);
    // One that has ended stays at its end. iOS throws when one seeks in what is still loading.
    if (player.currentTime) await player.seekTo(0, 0, 0);
    player.play();
  };
  return () => {
    play().catch(() => {
      loading = undefined;
    });
  };
}
