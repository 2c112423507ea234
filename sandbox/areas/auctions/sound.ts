import { route } from '../../server/route';

const RATE = 16_000;
/** Two short notes: hertz and seconds. */
const NOTES = [
  [880, 0.09],
  [1319, 0.16],
] as const;

/** The notes as a wave file. Players look at the content, not at the name that the app asks for. */
function chime() {
  const samples = NOTES.flatMap(([pitch, seconds]) => {
    const count = Math.round(RATE * seconds);
    return Array.from(
      { length: count },
      (_, index) => Math.sin((2 * Math.PI * pitch * index) / RATE) * (1 - index / count) * 9000,
    );
  });
  const file = Buffer.alloc(44 + samples.length * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(samples.length * 2, 40);
  samples.forEach((sample, index) => {
    file.writeInt16LE(Math.round(sample), 44 + index * 2);
  });
  return file;
}

/** What one hears when somebody bids. */
export const bidSound = route('GET', '/files/auctionsound/bid_sound.aac', (_, reply) =>
  reply.type('audio/wav').header('cache-control', 'public, max-age=86400').send(chime()),
);
