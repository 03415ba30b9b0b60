import { http } from "../http.ts";
import { hasPage } from "../node.ts";
import { Texture } from "../pixi.ts";
import { Sound } from "../sound/Sound.ts";
import { blankTexture, textureOf, vectorTextureOf } from "../textures.ts";
import type { ResourceEntry, ResourceType } from "./manifest.ts";

type Size = ResourceEntry["size"];
type Reader = (address: string, size: Size, sharpness: number) => Promise<unknown>;

/**
 * Milliseconds after which a file of which nothing more arrives is given up. Windows wait a little longer, so that the
 * next try does not join a request that is dead.
 */
const patience = 7000;

const read = <Content>(address: string, take: (reply: Response) => Promise<Content>) =>
  http.read(address, take, {}, patience);

const bytes: Reader = (address) => read(address, (reply) => reply.arrayBuffer());

/** For what the browser wants to load itself: it gets the file under an address of the page's own. */
async function handOn<Result>(address: string, load: (local: string) => Promise<Result>): Promise<Result> {
  const local = URL.createObjectURL(await read(address, (reply) => reply.blob()));
  try {
    return await load(local);
  } finally {
    URL.revokeObjectURL(local);
  }
}

/** How each kind of file becomes what the game works with. */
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
 * Gives back the memory of what the browser does not clear away by itself. A picture that is still shown somewhere comes
 * back into the graphics memory with the next frame.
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

/** What a file is by its address alone. */
export function kindOf(address: string): ResourceType {
  const ending = /\.(\w+)($|\?)/.exec(address)?.[1].toLowerCase() ?? "";
  return kindsByEnding.find(([, pattern]) => pattern.test(ending))?.[0] ?? "text";
}
