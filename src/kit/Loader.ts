import { Container } from "#engine/Container.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { FrameClip } from "#engine/FrameClip.ts";
import { Picture } from "#engine/Picture.ts";
import type { Texture } from "#engine/pixi.ts";
import { loadLater } from "#engine/resources/missing.ts";
import { partOf } from "#engine/textures.ts";
import type { Component } from "./Component.ts";
import type { LoaderOptions } from "./layout/source.ts";
import { packages } from "./packages.ts";

/**
 * Loads pictures that are not in a package; set by the shell. `load` calls `done` with the picture, or with nothing,
 * at once or later. It returns a function that cancels the loading.
 */
export const pictureSource = {
  load(_address: string, done: (texture: Texture | null) => void): () => void {
    done(null);
    return () => {};
  },
};

/**
 * Shows whatever an address names: a picture, clip or component of a package ("ui://package/name"), a resource by
 * name, or a file. An empty address clears it. It sends "loaded" when the picture is shown or known to be missing.
 */
export class Loader extends Container {
  /** The component that is shown, if the address names one. */
  component: Component | null = null;
  private address = "";
  private shown: DisplayObject | null = null;
  /** The loaded picture, and the visible part of it if the rest is cut off. */
  private whole: Texture | null = null;
  private part: Texture | null = null;
  private giveUp: (() => void) | null = null;
  private options: Required<Omit<LoaderOptions, "url">> = {
    sizing: "fit",
    align: "center",
    valign: "middle",
  };
  private tint = 0xffffff;

  setUp(options: LoaderOptions): this {
    this.options = { ...this.options, ...options };
    if (options.url) this.url = options.url;
    return this;
  }

  get url(): string {
    return this.address;
  }
  /**
   * Setting the address of a component makes a new component each time; a picture changes only with another address.
   */
  set url(address: string | null | undefined) {
    const next = address ?? "";
    if (next === this.address && !this.component) return;
    this.clear();
    this.address = next;
    if (!next) return;
    const own = packages.texture(next);
    if (packages.find(next)) this.showComponent(packages.create(next));
    else if (packages.hasClip(next)) this.showClip(packages.createClip(next));
    else if (own) this.showPicture(own);
    else this.fetch(next);
  }

  private fetch(address: string): void {
    const giveUp = pictureSource.load(address, (texture) => {
      // An answer for an earlier address is ignored.
      if (this.disposed || this.address !== address) return;
      this.showPicture(texture);
      if (!texture) loadLater(address, this, () => this.address === address && this.fetch(address));
    });
    // `done` may have been called at once, and a listener may have set another address.
    if (this.disposed || this.address !== address) giveUp();
    else {
      this.giveUp?.();
      this.giveUp = giveUp;
    }
  }

  get content(): DisplayObject | null {
    return this.shown;
  }

  /** Children are looked up in the component that is shown. */
  override child(name: string): DisplayObject | undefined {
    return this.component ? this.component.child(name) : super.child(name);
  }

  get color(): number {
    return this.tint;
  }
  set color(color: number) {
    this.tint = color;
    if (this.shown instanceof Picture) this.shown.color = color;
  }

  private showComponent(component: Component): void {
    this.component = component;
    this.put(component);
    this.emit("loaded");
  }

  private showClip(clip: FrameClip): void {
    clip.play();
    this.put(clip);
    this.emit("loaded");
  }

  private showPicture(texture: Texture | null): void {
    if (texture) {
      const picture = new Picture(texture);
      picture.touchable = false;
      picture.color = this.tint;
      this.whole = texture;
      this.put(picture);
    }
    this.emit("loaded");
  }

  private put(content: DisplayObject): void {
    this.shown?.dispose();
    this.shown = this.addChild(content);
    this.natural = { width: content.width, height: content.height };
    if (!this.width && !this.height) this.setSize(content.width, content.height);
    this.fit();
  }

  private natural = { width: 0, height: 0 };

  private fit(): void {
    const { shown, natural, width, height } = this;
    if (!shown) return;
    const { sizing, align, valign } = this.options;
    const ratios = [width / (natural.width || 1), height / (natural.height || 1)] as const;
    if (sizing === "stretch") {
      if (shown instanceof FrameClip) shown.setScale(...ratios);
      else shown.setSize(width, height);
      shown.setPosition(0, 0);
      return;
    }
    if (sizing === "fill" && shown instanceof Picture && !this.whole!.defaultBorders) {
      this.clipTo(null);
      this.cut(shown, Math.max(...ratios));
      return;
    }
    const ratio = sizing === "fit" ? Math.min(...ratios) : sizing === "fill" ? Math.max(...ratios) : 1;
    if (shown instanceof Picture) shown.setSize(natural.width * ratio, natural.height * ratio);
    else shown.setScale(ratio);
    shown.setPosition(
      (width - natural.width * ratio) * shares[align],
      (height - natural.height * ratio) * shares[valign],
    );
    this.clipTo(sizing === "fill" ? { x: 0, y: 0, width, height } : null);
  }

  /**
   * Shows only the part of the picture that fills the box. A mask would look the same, but it would interrupt the
   * batch of drawing calls.
   */
  private cut(picture: Picture, ratio: number): void {
    const { whole, part, natural, width, height } = this;
    const { align, valign } = this.options;
    picture.setSize(width, height);
    if (!width || !height) return;
    const seen = { width: width / ratio, height: height / ratio };
    const x = (natural.width - seen.width) * shares[align];
    const y = (natural.height - seen.height) * shares[valign];
    this.part = partOf(whole!, [x, y, seen.width, seen.height]);
    picture.texture = this.part;
    part?.destroy();
  }

  protected override onSize(): void {
    this.fit();
  }

  protected override hitsArea(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  private clear(): void {
    this.giveUp?.();
    this.giveUp = null;
    this.shown?.dispose();
    this.shown = null;
    this.part?.destroy();
    this.part = this.whole = null;
    this.component = null;
  }

  override dispose(): void {
    this.clear();
    super.dispose();
  }
}

const shares = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

declare module "#engine/displayEvents.ts" {
  interface DisplayEvents {
    /** The content is loaded, or could not be shown. */
    loaded: undefined;
    failed: undefined;
  }
}
