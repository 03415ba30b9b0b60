import { ImageSource, Rectangle, Texture, TextureSource } from "./pixi.ts";

export type Frame = readonly [x: number, y: number, width: number, height: number];
/** The edges that keep their size when a picture grows: left, top, right, bottom. */
type Borders = readonly [left: number, top: number, right: number, bottom: number];

/** An area of a sheet, measured in pixels of the stage, as a texture. It shares the sheet's memory. */
export function partOf(sheet: Texture, [x, y, width, height]: Frame, slice?: Borders): Texture {
  const { frame, source } = sheet;
  const [left = 0, top = 0, right = 0, bottom = 0] = slice ?? [];
  return new Texture({
    source,
    frame: new Rectangle(frame.x + x, frame.y + y, width, height),
    defaultBorders: slice && { left, top, right, bottom },
  });
}

/** The pictures of a sheet by name. Each is made when it is first used. */
export function partsOf(
  sheet: Texture,
  frames: Readonly<Record<string, { frame: Frame; slice?: Borders }>>,
): (name: string) => Texture | undefined {
  const made = new Map<string, Texture>();
  return (name) => {
    const part = Object.hasOwn(frames, name) ? frames[name] : undefined;
    if (!part) return undefined;
    let texture = made.get(name);
    if (!texture) made.set(name, (texture = partOf(sheet, part.frame, part.slice)));
    return texture;
  };
}

/** An empty texture with a size, for a game without a page. */
export function blankTexture(width: number, height: number): Texture {
  return new Texture({ source: new TextureSource({ width, height }) });
}

/** The texture of an image file. `size` is its size on the stage, whatever the file's own number of pixels. */
export function textureOf(image: HTMLImageElement, size?: readonly [number, number]): Texture {
  const resolution = size ? image.naturalWidth / size[0] : 1;
  return new Texture({ source: new ImageSource({ resource: image, resolution }) });
}

/** The same for a vector picture. `sharpness` tells how many pixels are drawn for one pixel of the stage. */
export function vectorTextureOf(
  image: HTMLImageElement,
  [width, height]: readonly [number, number],
  sharpness: number,
): Texture {
  const source = new VectorSource(image, width, height, sharpness);
  return new Texture({ source, frame: new Rectangle(0, 0, width, height) });
}

/** A vector picture that is enlarged by more than this shows steps at its edges. */
const coarse = 1.3;

/**
 * Tells that a vector picture is shown with `pixels` pixels of the screen for one of the stage. If it was drawn much
 * more coarsely, it is drawn again with twice the resolution, for all who show it. Until it is no longer seen, it
 * takes four times the memory.
 */
export function refine({ source }: Texture, pixels: number): void {
  if (source instanceof VectorSource && pixels > coarse * source.sharpness) source.refine();
}

/**
 * Draws its picture whenever the graphics memory needs it. The graphics memory holds it only while it is seen, and no
 * second copy of its pixels is kept here.
 */
class VectorSource extends TextureSource<TexImageSource> {
  constructor(
    image: HTMLImageElement,
    width: number,
    height: number,
    readonly sharpness: number,
  ) {
    super({ resolution: sharpness, autoGarbageCollect: true });
    this.uploadMethodId = "image";
    this.pixelWidth = Math.ceil(width * sharpness);
    this.pixelHeight = Math.ceil(height * sharpness);
    this.width = this.pixelWidth / sharpness;
    this.height = this.pixelHeight / sharpness;
    const paint = () => {
      const canvas = document.createElement("canvas");
      canvas.width = this.pixelWidth;
      canvas.height = this.pixelHeight;
      canvas.getContext("2d")!.drawImage(image, 0, 0, width * this.resolution, height * this.resolution);
      return canvas;
    };
    Object.defineProperty(this, "resource", { get: paint, set: () => {} });
  }

  refine(): void {
    this.resize(this.width, this.height, 2 * this.sharpness);
  }

  override unload(): void {
    super.unload();
    // The next object that shows it may be smaller.
    this.resize(this.width, this.height, this.sharpness);
  }

  override get resourceWidth(): number {
    return this.pixelWidth;
  }
  override get resourceHeight(): number {
    return this.pixelHeight;
  }
}
