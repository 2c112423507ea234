import { remoteSound } from '#/platform/sound';

const LENGTH = 0.25;
const mockPhone = {
  heard: 0,
  loads: 0,
  isOnline: true,
  mixes: false,
  hasMusic: true,
  players: [] as MockPlayer[],
};
const { players } = mockPhone;

/** Refuses what the phones' own players refuse. */
class MockPlayer {
  currentTime = 0;
  tell?: (status: { error: string | null }) => void;
  remove = () => players.splice(players.indexOf(this), 1);
  addListener(_event: string, tell: MockPlayer['tell']) {
    this.tell = tell;
  }
  play() {
    if (this.currentTime === LENGTH) return;
    mockPhone.heard++;
    mockPhone.hasMusic &&= mockPhone.mixes;
    this.currentTime = 0.01;
  }
  async seekTo(seconds: number) {
    if (!this.currentTime) throw new Error('The player cannot seek until it is ready to play');
    this.currentTime = seconds;
  }
}
jest.mock('expo-audio', () => ({
  async setAudioModeAsync({ interruptionMode = 'doNotMix' }) {
    mockPhone.mixes = interruptionMode === 'mixWithOthers';
  },
  async preload() {
    mockPhone.loads++;
    if (!mockPhone.isOnline) throw new Error('No connection');
  },
  createAudioPlayer() {
    const player = new MockPlayer();
    mockPhone.players.push(player);
    return player;
  },
}));

const play = remoteSound('https://files.example/bid.aac');
async function playTimes(times: number) {
  for (let count = 0; count < times; count++) play();
  await new Promise(done => setImmediate(done));
}

test('a sound is heard at each call, also over itself and over music, by a few players that start anew', async () => {
  mockPhone.isOnline = false;
  await playTimes(1);
  mockPhone.isOnline = true;
  for (let round = 0; round < 5; round++) {
    await playTimes(3);
    for (const player of players) player.currentTime = LENGTH;
  }
  expect(mockPhone).toMatchObject({ heard: 15, loads: 2, hasMusic: true });
  expect(players.length).toBeLessThan(6);

  const [broken] = players;
  broken?.tell?.({ error: 'The sound could not be decoded' });
  await playTimes(5);
  expect(mockPhone.heard).toBe(20);
  expect(players).not.toContain(broken);
});
