import { findClass } from "#declarations/classes.ts";
import { Container } from "#engine/Container.ts";
import { EdgeBands } from "#engine/EdgeBands.ts";
import type { Stage } from "#engine/Stage.ts";
import * as sources from "#shell/start/otherSources.ts";

export const stageWidth = 640;
const lowest = 1136;
const highest = 1330;

/**
 * The root of all that the game draws: a game area of 640 by 1136 to 1330, with the game's layers. It sends "resize"
 * after each layout.
 */
export class MyGame extends Container {
  static readonly inst = new MyGame();

  declare stage: Stage | null;
  /** The screens, in the order in which they were opened. */
  uiLayer2 = layer("uiLayer2");
  /** The bar with the currencies of a screen. */
  resourceBarLayer = layer("resourceBarLayer");
  /** Windows and effects above the screens. */
  topLayer = layer("topLayer");
  /** The tutorial, scrolling comments, and effects of a shaking screen. */
  guideLayer = layer("guideLayer");
  /** The scrolling notice. */
  MarqueeLayer = layer("MarqueeLayer");
  loadingLayer = layer("loadingLayer");
  /** Popups of controls. */
  popupLayer = layer("popupLayer");

  /** The pictures above and below the game area on long screens. Only notices lie above them. */
  readonly bands = new EdgeBands();

  stageWidth = stageWidth;
  stageHeight = lowest;
  /** What the surrounding app says about its own bars. */
  uiAdjust: { cInMini?: number } = {};
  /** On long screens, the free height above the game area, without what the phone itself needs there. */
  headroom = 0;
  /** The height of the phone's status bar. */
  spHeight = 0;
  /** Set while the page refuses to play media before the first tap. */
  NotAllowedError?: boolean;

  /** Adds itself and its layers to the stage. */
  open(parent: Container): void {
    this.uiLayer2.sorted = true;
    for (const one of this.layers()) this.addChild(one);
    this.addChildAt(this.bands, this.children.indexOf(this.MarqueeLayer));
    parent.addChild(this);
  }

  /** Called when the features are loaded: replaces plain layers by the classes that features have for them. */
  takeOwnLayers(): void {
    this.resourceBarLayer = this.ownLayer("ResourceBarLayer", this.resourceBarLayer);
    this.MarqueeLayer = this.ownLayer("MarqueeLayer", this.MarqueeLayer);
  }

  private ownLayer(name: string, plain: Container): Container {
    const type = findClass(name) as (new () => Container) | undefined;
    if (!type) return plain;
    const layer = this.addChildAt(Object.assign(new type(), { name }), this.children.indexOf(plain));
    this.removeChild(plain);
    return layer;
  }

  /** Turns touches on the screens on or off. */
  setTouchEnabled(isOn: boolean): void {
    for (const one of [this.uiLayer2, ...this.uiLayer2.children]) one.touchable = isOn;
  }

  // Sources of other operators' builds

  getServerList = (...hearer: Parameters<typeof sources.getServerList>) => sources.getServerList(...hearer);
  loadFile = (address: string) => sources.loadFile(address);
  loadJsonTableBySecond = (...hearer: Parameters<typeof sources.loadJsonTableBySecond>) =>
    sources.loadJsonTableBySecond(...hearer);

  /** All layers, from the lowest to the highest. */
  layers(): Container[] {
    const { uiLayer2, resourceBarLayer, topLayer, guideLayer, MarqueeLayer, loadingLayer, popupLayer } = this;
    return [uiLayer2, resourceBarLayer, topLayer, guideLayer, MarqueeLayer, loadingLayer, popupLayer];
  }

  /** Centres the game area on the stage, below the height that the phone reserves at the top. */
  fit(width: number, height: number, inset = 0): void {
    const usable = height - inset;
    this.stageHeight = Math.min(Math.max(usable, lowest), highest);
    const above = (usable - this.stageHeight) / 2;
    this.headroom = Math.max(0, above);
    this.setPosition((width - stageWidth) / 2, inset + above);
    this.setSize(stageWidth, this.stageHeight);
    this.bands.fit(stageWidth, this.stageHeight, this.y, height - this.y - this.stageHeight);
    this.emit("resize");
  }
}

function layer(name: string): Container {
  const made = new Container();
  made.name = name;
  return made;
}
