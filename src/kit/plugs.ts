import type { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import type { Flags } from "./renders/FairyRender.ts";

/** A behaviour that is attached to an object, such as "hidden until its module opens". */
export class GObjectPlug<Target extends DisplayObject = DisplayObject> {
  target: Target | null = null;
  private flags: Flags | null = null;

  /** Called once, before `target` is set. */
  onCreate(): void {}
  /** Called before the next drawing, when the properties are set. */
  onStart(): void {}
  onStop(): void {}

  invalidateProperties(key: string | number = ""): void {
    if (!this.flags) {
      this.flags = {};
      if (this.target) frames.beforeDraw(this.onInvalidateProperties, this);
    }
    this.flags[key] = true;
  }

  private onInvalidateProperties(): void {
    const { flags } = this;
    this.flags = null;
    this.onCommitProperties(flags ?? {});
  }

  protected onCommitProperties(_flags: Flags): void {}
}

type PlugClass<Plug extends GObjectPlug> = new () => Plug;

const plugs = new WeakMap<DisplayObject, Map<PlugClass<GObjectPlug>, GObjectPlug>>();

/**
 * The object's plug of that class. It is created at the first call and starts only after the caller has had time to
 * set its properties.
 */
export function addPlug<Plug extends GObjectPlug>(object: DisplayObject, type: PlugClass<Plug>): Plug {
  const present = getPlug(object, type);
  if (present) return present;
  const own = plugs.get(object) ?? new Map();
  if (!plugs.has(object)) {
    plugs.set(object, own);
    object.on("disposed", () => stopAll(own));
  }
  const plug = new type();
  plug.onCreate();
  plug.target = object;
  own.set(type, plug);
  frames.beforeDraw(() => {
    if (!plug.target || own.get(type) !== plug) return;
    plug.onStart();
    plug.invalidateProperties();
  });
  return plug;
}

export function getPlug<Plug extends GObjectPlug>(
  object: DisplayObject,
  type: PlugClass<Plug>,
): Plug | undefined {
  return plugs.get(object)?.get(type) as Plug | undefined;
}

export function removePlug<Plug extends GObjectPlug>(object: DisplayObject, type: PlugClass<Plug>): void {
  const plug = getPlug(object, type);
  plugs.get(object)?.delete(type);
  plug?.onStop();
}

function stopAll(own: Map<unknown, GObjectPlug>): void {
  for (const plug of own.values()) {
    plug.target = null;
    plug.onStop();
  }
  own.clear();
}
