import { Container } from "#engine/Container.ts";
import { type DisplayObject, Veil } from "#engine/DisplayObject.ts";
import { guarded } from "#engine/errors.ts";
import { Matrix, type Container as PixiContainer } from "#engine/pixi.ts";
import { plainColor, type TextField } from "#engine/text/TextField.ts";
import { Controller } from "./Controller.ts";
import { enliven } from "./life.ts";
import { applyLook, make } from "./making.ts";
import { Group } from "./Group.ts";
import { afterSticking, stick } from "./sticking.ts";
import { ScrollPane } from "./ScrollPane.ts";
import { keepTallAs } from "./tallAs.ts";
import { Places, Transition } from "./Transition.ts";
import type { ChildLook, ChildSource, ComponentSource } from "./layout/source.ts";

type NamedChild = ChildSource & { name: string };

/**
 * An object made from a layout: named children, controllers that choose pages, transitions, and content that can be
 * scrolled. The children are also fields of the component, under their names.
 */
export class Component extends Container {
  scrollPane: ScrollPane | null = null;
  /** The address that the component was made from. */
  address = "";

  protected source: ComponentSource | null = null;
  private readonly controllers = new Map<string, Controller>();
  private readonly transitions = new Map<string, Transition>();
  private pageFields?: Record<string, string | undefined>;

  constructor() {
    super();
    this.takesEmptyTouches = true;
  }

  /** Called once by the package, right after construction. */
  build(source: ComponentSource, address: string): void {
    this.source = source;
    this.address = address;
    this.takesEmptyTouches = !source.passive;
    this.setSize(...source.size);
    if (source.pivot) this.setPivot(...source.pivot);
    if (source.scroll) this.openScrollPane(source.scroll);
    for (const [name, pages] of Object.entries(source.controllers ?? {})) {
      this.controllers.set(name, new Controller(name, pages, (controller) => this.showPage(controller)));
    }
    for (const child of source.children) this.addMade(child);
    for (const child of source.children) this.connect(child);
    for (const controller of this.controllers.values()) this.showPage(controller, true);
    if (source.tallAs) keepTallAs(this, source);
    if (source.clipped) this.clipTo({ x: 0, y: 0, width: this.width, height: this.height });
    this.addTransitions(source.transitions ?? {});
    this.onBuilt();
  }

  private addTransitions(all: NonNullable<ComponentSource["transitions"]>): void {
    const names = Object.keys(all);
    if (!names.length) return;
    const places = new Places();
    for (const name of names) this.transitions.set(name, new Transition(name, all[name], this, places));
    const life = this.transitions.get("life");
    if (life) enliven(this, (isMoving) => this.live(life, isMoving));
    // When the component is used again, like a number from a pool, it starts from a new place. That place may equal
    // the one where the last transition ended, so the known places are dropped.
    this.on("removedFromStage", () => places.forget(this));
  }

  /** Plays the transition "life" by itself. Neighbours start at different times, so that they do not move in step. */
  private live(life: Transition, isMoving: boolean): void {
    const delay = (this.parent ? this.parent.children.indexOf(this) * 700 : 0) % 2400;
    if (isMoving && !life.playing) life.play({ times: -1, delay });
    life.paused = !isMoving;
  }

  /** Called when all children are there. */
  protected onBuilt(): void {}

  private addMade(source: NamedChild): void {
    const child = this.addChild(make(source));
    child.name = source.name;
    // A field of the class keeps its meaning if a child has the same name, like a button's "title".
    if (!(source.name in this)) Object.defineProperty(this, source.name, { value: child, writable: true });
  }

  private connect(source: NamedChild): void {
    const child = this.child(source.name)!;
    if (source.group) (this.child(source.group) as Group).add(child);
    if (child instanceof Group) return;
    if (source.stick) {
      const target = source.stickTo ? this.child(source.stickTo) : this;
      if (target) stick(child, target, [source.stick].flat(), target === this);
    }
    if (source.kind === "part" && source.tab) this.bindTab(child, ...source.tab);
  }

  /**
   * Connects a button with a page of a controller: a tap chooses the page, and the button shows whether it is chosen.
   */
  private bindTab(button: DisplayObject, name: string, page: string): void {
    const controller = this.controllers.get(name);
    if (!controller) return;
    const show = () => ((button as unknown as { selected: boolean }).selected = controller.page === page);
    button.on("touchTap", () => (controller.page = page), this);
    this.onPage(controller, show);
    show();
  }

  private readonly followers = new Map<Controller, (() => void)[]>();

  private onPage(controller: Controller, follow: () => void): void {
    this.followers.set(controller, [...(this.followers.get(controller) ?? []), follow]);
  }

  // Children

  /** A child by its name, or by a path of names: "frame/btnClose". */
  find(path: string): DisplayObject | undefined {
    let object: DisplayObject | undefined = this;
    for (const name of path.split("/")) {
      if (!(object instanceof Container)) return undefined;
      object = object.child(name);
    }
    return object;
  }

  /** A control that does something else now, like a chest that was opened, looks different. */
  override get tapLook(): string {
    if (!this.name) return "";
    const title = this.child("title") as TextField | undefined;
    // Whether the finger is on it makes no difference.
    const pages = { ...this.pages, button: "" };
    return JSON.stringify([this.name, title?.text, this.child("imgRed")?.visible, pages]);
  }

  // Pages and transitions

  getController(name: string): Controller | undefined {
    return this.controllers.get(name);
  }

  /** The present page of each controller; can be read and set. */
  get pages(): Record<string, string | undefined> {
    return (this.pageFields ??= pageFields(this.controllers));
  }

  getTransition(name: string): Transition | undefined {
    return this.transitions.get(name);
  }

  /**
   * Shows the children as the controller's present page says. A new component already looks right if the page changes
   * nothing.
   */
  private showPage(controller: Controller, isNew = false): void {
    const { show, pages } = this.source!;
    for (const name in show) if (controller.name in show[name]) this.showChild(name);
    const looks = pages?.[controller.name];
    if (looks && !(isNew && !looks[controller.page!])) this.lookLikePage(looks, controller.page);
    for (const follow of this.followers.get(controller) ?? []) guarded("A tab", follow);
    this.onPageShown(controller);
  }

  protected onPageShown(_controller: Controller): void {}

  private showChild(name: string): void {
    const child = this.child(name);
    if (!child) return;
    const isSeen = Object.entries(this.source!.show![name]).every(([controller, pages]) =>
      pages.includes(this.controllers.get(controller)?.page ?? ""),
    );
    child.veil(Veil.page, !isSeen);
  }

  private lookLikePage(looks: Record<string, Record<string, ChildLook>>, page: string | undefined): void {
    const changed = new Set(Object.values(looks).flatMap((look) => Object.keys(look)));
    for (const name of changed) {
      const child = this.child(name);
      const source = this.source!.children.find((other) => other.name === name);
      if (!child || !source) continue;
      // Properties that only other pages change go back to their values in the layout.
      const names = Object.values(looks).flatMap((look) => Object.keys(look[name] ?? {}));
      const look = { ...plainLook(source, names), ...(page === undefined ? {} : looks[page]?.[name]) };
      applyLook(child, afterSticking(child, look));
    }
  }

  // Scrolling

  protected openScrollPane(source: NonNullable<ComponentSource["scroll"]>): ScrollPane {
    const pane = (this.scrollPane = new ScrollPane(this, source));
    this.view.addChild(pane.inner);
    pane.place();
    return pane;
  }

  protected override get holder(): PixiContainer {
    return this.scrollPane?.inner ?? this.view;
  }

  protected override holderMatrix(): Matrix {
    if (!this.scrollPane) return Matrix.IDENTITY;
    this.scrollPane.inner.updateLocalTransform();
    return this.scrollPane.inner.localTransform;
  }

  /** The size of the content that can be scrolled. */
  contentSize(): { width: number; height: number } {
    const size = { width: 0, height: 0 };
    for (const child of this.children) {
      if (!child.visible) continue;
      size.width = Math.max(size.width, child.x + child.width * child.scaleX);
      size.height = Math.max(size.height, child.y + child.height * child.scaleY);
    }
    return size;
  }

  protected override onSize(): void {
    this.scrollPane?.place();
    this.scrollPane?.settle();
    if (this.source?.clipped) this.clipTo({ x: 0, y: 0, width: this.width, height: this.height });
  }

  override dispose(): void {
    for (const transition of this.transitions.values()) transition.stop();
    this.scrollPane?.stop();
    super.dispose();
  }
}

/** The given properties of a child, as the layout sets them. */
function plainLook(source: NamedChild, names: string[]): ChildLook {
  const [x, y, width, height] = source.box;
  const plain: ChildLook = {
    x,
    y,
    width,
    height,
    alpha: 1,
    scale: 1,
    rotation: 0,
    grayed: false,
    touchable: true,
    ...(source as ChildLook),
  };
  plain.color ??= source.kind === "text" ? `#${plainColor.toString(16)}` : "#ffffff";
  if (source.kind === "part") plain.text = source.title ?? "";
  if (source.kind === "loader") plain.icon = source.url ?? "";
  if (source.kind === "image") plain.icon = source.src;
  return Object.fromEntries(names.map((name) => [name, plain[name as keyof ChildLook]]));
}

function pageFields(controllers: ReadonlyMap<string, Controller>): Record<string, string | undefined> {
  const fields = {};
  for (const [name, controller] of controllers) {
    const set = (page: string) => (controller.page = page);
    Object.defineProperty(fields, name, { get: () => controller.page, set, enumerable: true });
  }
  return Object.freeze(fields);
}
