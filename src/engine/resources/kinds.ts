import { http } from "../http.ts";
import { hasPage } from "../node.ts";
import { Texture } from "../pixi.ts";
import { Sound } from "../sound/Sound.ts";
import { blankTexture, textureOf, vectorTextureOf } from "../textures.ts";
import type { ResourceEntry, ResourceType } from "./manifest.ts";

type Size = ResourceEntry["size"];
type Reader = (address: string, size: Size, sharpness: number) => Promise<unknown>;

/**
 * A request for a file is given up when nothing arrives for this many milliseconds. Windows wait a little longer than
 * this before they try again, otherwise they would join the dead request.
 */
const patience = 7000;

const read = <Content>(address: string, take: (reply: Response) => Promise<Content>) =>
  http.read(address, take, {}, patience);

const bytes: Reader = (address) => read(address, (reply) => reply.arrayBuffer());

/** For files that the browser has to load itself: downloads the file and gives the browser a local address of it. */
async function handOn<Result>(address: string, load: (local: string) => Promise<Result>): Promise<Result> {
  const local = URL.createObjectURL(await read(address, (reply) => reply.blob()));
  try {
    return await load(local);
  } finally {
    URL.revokeObjectURL(local);
  }
}

/** Turns each kind of file into the object that the game works with. */
export const readers: Record<ResourceType, Reader> = {
  image: readPicture,
  json: (address) => read(address, (reply) => reply.json()),
  text: (address) => read(address, (reply) => reply.text()),
  sound: (address) => (Sound.available ? handOn(address, Sound.load) : Sound.load(address)),
  font: bytes,
  binary: bytes,
};

async function readPicture(address: string, size: Size, sharpness: number): Promise<Texture> {
  if (!hasPage) {
    await bytes(address, size, sharpness);
    return blankTexture(...(size ?? [1, 1]));
  }
  const image = new Image();
  await handOn(address, (local) => {
    image.src = local;
    return image.decode();
  });
  if (!/\.svg($|\?)/.test(address)) return textureOf(image, size);
  return vectorTextureOf(image, size ?? [image.naturalWidth, image.naturalHeight], sharpness);
}

/**
 * Frees memory that the browser does not free by itself. A picture that is still shown is loaded into the graphics
 * memory again with the next frame.
 */
export function free(value: unknown): void {
  if (value instanceof Texture) value.source.unload();
  else if (value instanceof Sound) value.free();
}

const kindsByEnding: [ResourceType, RegExp][] = [
  ["image", /^(png|jpe?g|webp|gif|svg)$/],
  ["sound", /^(mp3|ogg|wav|m4a)$/],
  ["json", /^json$/],
  ["font", /^(ttf|otf|woff2?)$/],
];

/** The kind of a file, judged by the ending of its address. */
export function kindOf(address: string): ResourceType {
  const ending = /\.(\w+)($|\?)/.exec(address)?.[1].toLowerCase() ?? "";
  return kindsByEnding.find(([, pattern]) => pattern.test(ending))?.[0] ?? "text";
}
