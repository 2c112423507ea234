import sharp from 'sharp';
import { HEIGHT, type Hour, isHour, sheet, stageOf, WIDTH } from './drawings/kit';
import { people } from './drawings/people';
import { scenes } from './drawings/scenes';

export interface Picture {
  type: string;
  body: Buffer;
}

type Scene = keyof typeof scenes;
const isScene = (name: string): name is Scene => Object.hasOwn(scenes, name);

interface Order {
  /** The record that the picture belongs to: it decides all that the name leaves open. */
  id: number;
  scene: Scene;
  number: number;
  hour: Hour;
  width: number;
  height: number;
  quality: number;
}

/** How high pictures are that lie neither on the sheet of all others nor in a square. */
const SHAPES: Record<string, number> = { upright: 3 / 2, 'wide-logo': 1 / 4 };

/** Larger pictures than a large phone can show would only keep the machine busy. */
const LARGEST = 2000;
const size = (text: string | undefined, otherwise: number) =>
  Math.min(LARGEST, Math.max(16, Math.round(Number(text)) || otherwise));

/**
 * Reads an address path of the file host: any folders with a record's id among them, the picture's name, and the
 * sizes wished for, as in `/properties/12/images/villa-2-dusk.jpg/width=468,quality=60,format=auto`. A photo that was
 * taken with the phone held upright is called `villa-2-dusk-upright.jpg`.
 */
export const readAddress = (address: string): Order | undefined => {
  const [, id, scene = '', number, hour = 'day', held, wishes = ''] =
    /\/(\d+)\/(?:[\w-]+\/)*([a-z]+(?:-[a-z]+)*)-(\d+)(?:-([a-z]+))?(?:-(upright))?\.(?:jpg|png)(?:\/(.*))?$/.exec(
      address,
    ) ?? [];
  if (!id || !isScene(scene) || !isHour(hour)) return undefined;
  const wish = Object.fromEntries(wishes.split(',').map(pair => pair.split('=')));
  const shape = SHAPES[held ?? scene] ?? (Object.hasOwn(people, scene) ? 1 : HEIGHT / WIDTH);
  const room = size(wish.width ?? wish.w, 800);
  const height = size(wish.height ?? wish.h, Math.round(room * shape));
  // A photo is made smaller until it fits, and keeps its shape.
  const width = held ? Math.min(room, Math.round(height / shape)) : room;
  return {
    id: Number(id),
    scene,
    number: Number(number ?? 1),
    hour,
    width,
    height,
    quality: Math.min(100, Number(wish.quality ?? wish.q) || 70),
  };
};

const draw = async ({ id, scene, number, hour, width, height, quality }: Order): Promise<Picture> => {
  const stage = stageOf(id, number, hour);
  const drawing = sheet(stage, scenes[scene](stage), { width, height });
  const body = await sharp(Buffer.from(drawing)).webp({ quality, effort: 2 }).toBuffer();
  return { type: 'image/webp', body };
};

const KEPT = 600;
const drawn = new Map<string, Promise<Picture>>();

/** The picture at an address path of the file host; undefined when the path names none. */
export const pictureAt = (address: string): Promise<Picture> | undefined => {
  const order = readAddress(address);
  if (!order) return undefined;
  const name = JSON.stringify(order);
  const picture = drawn.get(name) ?? draw(order);
  // The last asked for stand last; the first of the row make room.
  drawn.delete(name);
  drawn.set(name, picture);
  for (const oldest of drawn.keys()) {
    if (drawn.size <= KEPT) break;
    drawn.delete(oldest);
  }
  return picture;
};
