import type { DisplayObject } from "./DisplayObject.ts";
import { frames } from "./frames.ts";
import { hasPage } from "./node.ts";
import type { Matrix } from "./pixi.ts";
import type { Stage } from "./Stage.ts";

const layers = new WeakMap<Stage, HTMLElement>();

/** An element of the page that lies exactly over the canvas and is measured in pixels of the stage. */
function layerOver(stage: Stage): HTMLElement {
  let layer = layers.get(stage);
  if (layer) return layer;
  layers.set(stage, (layer = bare(document.createElement("div"))));
  const fit = () => {
    layer.style.transformOrigin = "0 0";
    layer.style.transform = `scale(${stage.zoom})`;
  };
  fit();
  stage.on("resize", fit);
  stage.canvas!.after(layer);
  return layer;
}

function bare<Element extends HTMLElement>(element: Element): Element {
  Object.assign(element.style, { position: "absolute", left: "0px", top: "0px", border: "0" });
  return element;
}

/**
 * Lays an element of the page over the canvas, where it follows a display object as if it were drawn there. Without
 * a page it does nothing.
 */
export class PageElement {
  /** Carries the element to its place. */
  readonly node: HTMLElement | null = hasPage ? bare(document.createElement("div")) : null;
  element: HTMLElement | null = null;

  private lastTransform = "";
  private lastWidth = 0;
  private lastHeight = 0;

  constructor(readonly object: DisplayObject) {}

  bind(element: HTMLElement): void {
    this.unbind();
    this.element = bare(element);
    Object.assign(element.style, { width: "100%", height: "100%" });
    this.node?.append(element);
  }

  unbind(): void {
    this.element?.remove();
    this.element = null;
  }

  /** Follows the object from now on. The object has to be on the stage. */
  show(): void {
    const { stage } = this.object;
    if (!this.node || !stage?.canvas) return;
    layerOver(stage).append(this.node);
    this.updatePosition();
    frames.untick(this.updatePosition, this);
    frames.tick(this.updatePosition, this);
  }

  hide(): void {
    frames.untick(this.updatePosition, this);
    this.node?.remove();
  }

  /** Writes only what has changed, because the browser lays out the page again after every write. */
  updatePosition(): void {
    const { node, element, object } = this;
    if (!node || !object.stage) return;
    if (!isSeen(object)) {
      element?.remove();
      return;
    }
    if (element && element.parentNode !== node) node.append(element);
    const transform = cssOf(object.matrixToStage());
    if (transform !== this.lastTransform) {
      this.lastTransform = transform;
      node.style.transformOrigin = "0 0";
      node.style.transform = transform;
    }
    if (object.width !== this.lastWidth) node.style.width = `${(this.lastWidth = object.width)}px`;
    if (object.height !== this.lastHeight) node.style.height = `${(this.lastHeight = object.height)}px`;
  }
}

/** Whether neither the object nor anything that it stands in is hidden. */
export function isSeen(object: DisplayObject): boolean {
  for (let above: DisplayObject | null = object; above && above !== object.stage; above = above.parent) {
    if (!above.visible || !above.alpha) return false;
  }
  return true;
}

function cssOf({ a, b, c, d, tx, ty }: Matrix): string {
  return `matrix(${[a, b, c, d, tx, ty].join()})`;
}
