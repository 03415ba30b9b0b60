import { CanvasSource, ImageSource, Rectangle, Texture, TextureSource } from "./pixi.ts";

export type Frame = readonly [x: number, y: number, width: number, height: number];
/** The edges that keep their size when a picture grows: left, top, right, bottom. */
export type Borders = readonly [left: number, top: number, right: number, bottom: number];

/** A part of a sheet, measured in pixels of the stage. It shares the sheet's memory. */
export function partOf(sheet: Texture, [x, y, width, height]: Frame, slice?: Borders): Texture {
  const { frame, source } = sheet;
  const [left = 0, top = 0, right = 0, bottom = 0] = slice ?? [];
  return new Texture({
    source,
    frame: new Rectangle(frame.x + x, frame.y + y, width, height),
    defaultBorders: slice && { left, top, right, bottom },
  });
}

/** The pictures of a sheet by name, each made when it is first asked for. */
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

/** A texture that has a size and nothing to show, for a game without a page. */
export function blankTexture(width: number, height: number): Texture {
  return new Texture({ source: new TextureSource({ width, height }) });
}

/**
 * The texture of a loaded image file. It is as large as the stage should show it, however many pixels it has. With a
 * sharpness the image is a vector picture and gets that many pixels for one of the stage.
 */
export function textureFrom(
  image: HTMLImageElement,
  size?: readonly [number, number],
  sharpness = 0,
): Texture {
  const [width, height] = size ?? [image.naturalWidth, image.naturalHeight];
  if (!sharpness) {
    const source = new ImageSource({ resource: image, resolution: image.naturalWidth / width });
    return new Texture({ source });
  }
  const canvas = document.createElement("canvas");
  canvas.width = Math.ceil(width * sharpness);
  canvas.height = Math.ceil(height * sharpness);
  canvas.getContext("2d")!.drawImage(image, 0, 0, width * sharpness, height * sharpness);
  const source = new CanvasSource({ resource: canvas, resolution: sharpness });
  return new Texture({ source, frame: new Rectangle(0, 0, width, height) });
}
