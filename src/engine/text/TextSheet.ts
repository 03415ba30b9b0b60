import { extensions, ExtensionType, type GLTextureUploader, TextureSource } from "../pixi.ts";
import { Stretches } from "./Stretches.ts";

/** An area of a sheet, in its pixels. */
export interface SheetPlace {
  sheet: TextSheet;
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Shelf {
  top: number;
  height: number;
  row: Stretches;
}

/**
 * A texture that many texts share, so that they are sent to the graphics card together and drawn together. It is
 * divided into shelves; texts of similar height stand side by side on one.
 */
export class TextSheet extends TextureSource<HTMLCanvasElement> {
  override uploadMethodId = "textSheet";
  readonly context: CanvasRenderingContext2D;
  /** The rows of pixels that were not yet sent to the graphics card. */
  readonly changed = { from: Infinity, to: 0 };

  private shelves: Shelf[] = [];
  private readonly column: Stretches;

  constructor(width: number, height: number, sharpness: number) {
    const canvas = document.createElement("canvas");
    canvas.width = width;
    canvas.height = height;
    super({ resource: canvas, resolution: sharpness, autoGenerateMipmaps: false });
    this.context = canvas.getContext("2d")!;
    this.column = new Stretches(height);
  }

  get unused(): boolean {
    return !this.shelves.length;
  }

  /** A free area of that size, or nothing. */
  take(width: number, height: number): SheetPlace | null {
    for (const shelf of this.shelves) {
      if (shelf.height < height || shelf.height > height * 1.3) continue;
      const x = shelf.row.take(width);
      if (x >= 0) return this.clear({ sheet: this, x, y: shelf.top, width, height });
    }
    const top = width <= this.pixelWidth ? this.column.take(height) : -1;
    if (top < 0) return null;
    const shelf = { top, height, row: new Stretches(this.pixelWidth) };
    this.shelves.push(shelf);
    return this.clear({ sheet: this, x: shelf.row.take(width), y: top, width, height });
  }

  private clear(place: SheetPlace): SheetPlace {
    const { x, y, width, height } = place;
    this.context.setTransform(1, 0, 0, 1, 0, 0);
    // Also clears one pixel around the area: remains of earlier texts would show as a thin line beside an enlarged
    // text.
    this.context.clearRect(x - 1, y - 1, width + 2, height + 2);
    this.changed.from = Math.min(this.changed.from, Math.max(y - 1, 0));
    this.changed.to = Math.max(this.changed.to, Math.min(y + height + 1, this.pixelHeight));
    return place;
  }

  give({ x, y, width }: SheetPlace): void {
    const shelf = this.shelves.find(({ top }) => top === y)!;
    shelf.row.give(x, width);
    if (!shelf.row.unused) return;
    this.column.give(shelf.top, shelf.height);
    this.shelves = this.shelves.filter((other) => other !== shelf);
  }

  /** Sends the changed rows to the graphics card. */
  send(): void {
    if (this.changed.to) this.update();
    this.changed.from = Infinity;
    this.changed.to = 0;
  }

  /**
   * Frees the memory but keeps one pixel: until the renderer builds its batches again, they still refer to this
   * texture.
   */
  override destroy(): void {
    this.resource.width = 1;
    this.resource.height = 1;
    this.resize(1, 1, 1);
    this.unload();
  }
}

/** Sends only the rows that changed. Otherwise each timer would send the whole sheet every second. */
const uploader: GLTextureUploader = {
  id: "textSheet",
  upload(source, texture, gl, version) {
    const { resource, pixelWidth, pixelHeight, changed } = source as TextSheet;
    const { target, internalFormat, format, type } = texture;
    if (texture.width !== pixelWidth || texture.height !== pixelHeight) {
      gl.texImage2D(target, 0, internalFormat, format, type, resource);
      texture.width = pixelWidth;
      texture.height = pixelHeight;
    } else if (version === 1) {
      gl.texSubImage2D(target, 0, 0, 0, format, type, resource);
    } else {
      const rows = changed.to - changed.from;
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, changed.from);
      gl.texSubImage2D(target, 0, 0, changed.from, pixelWidth, rows, format, type, resource);
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    }
  },
};
extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: uploader.id, ref: uploader });
