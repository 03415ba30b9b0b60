import { findClass } from "#declarations/classes.ts";
import { FrameClip } from "#engine/FrameClip.ts";
import type { Texture } from "#engine/pixi.ts";
import { numberFonts } from "#engine/text/NumberText.ts";
import type { Component } from "./Component.ts";
import { colorOf } from "./making.ts";
import type { ComponentKind, ComponentSource, PackageSource } from "./layout/source.ts";

type ComponentClass = new () => Component;

interface LoadedPackage {
  source: PackageSource;
  textures: (picture: string) => Texture | undefined;
}

const loaded = new Map<string, LoadedPackage>();
const classes = new Map<ComponentKind, ComponentClass>();

/** The loaded UI packages. Components of a loaded package are created at once. */
export const packages = {
  add(source: PackageSource, textures: LoadedPackage["textures"]): void {
    loaded.set(source.name, { source, textures });
    addNumberFonts(source, textures);
  },

  has(name: string): boolean {
    return loaded.has(name);
  },

  /** Sets the class for a kind of component. */
  setClass(kind: ComponentKind, type: ComponentClass): void {
    classes.set(kind, type);
  },

  /**
   * Creates a component by "package/name" or "ui://package/name". Its class is the given one, or the one that is
   * registered under its name if the name begins with "UI_".
   */
  create<Type extends Component = Component>(address: string, type?: new () => Type): Type {
    const component = this.find(address);
    if (!component) throw new Error(`There is no component "${address}" in the loaded packages`);
    const name = address.slice(address.lastIndexOf("/") + 1);
    const own = name.startsWith("UI_") ? (findClass(name) as ComponentClass | undefined) : undefined;
    const made = new (type ?? own ?? classes.get(component.kind)!)() as Type;
    made.build(component, address);
    return made;
  },

  find(address: string): ComponentSource | undefined {
    const [name, item] = split(address);
    return loaded.get(name)?.source.components[item];
  },

  /** A picture of a package by "package/name" or "ui://package/name". */
  texture(address: string): Texture | undefined {
    const [name, item] = split(address);
    return loaded.get(name)?.textures(item);
  },

  hasClip(address: string): boolean {
    const [name, item] = split(address);
    return loaded.get(name)?.source.clips?.[item] !== undefined;
  },

  /**
   * A frame clip of a package by "package/name" or "ui://package/name". It is not playing yet and takes no touches.
   */
  createClip(address: string): FrameClip {
    const [name, item] = split(address);
    const { source, textures } = loaded.get(name) ?? {};
    const clip = source?.clips?.[item];
    if (!clip) throw new Error(`There is no clip "${address}" in the loaded packages`);
    const made = new FrameClip().setFrames(
      clip.frames.map((picture) => ({ texture: textures!(picture)! })),
      clip.rate,
    );
    if (clip.color) made.color = colorOf(clip.color);
    made.touchable = false;
    return made;
  },
};

/**
 * Pictures named "font:letter", such as "damage:7", are the letters of a font for numbers. Texts name that font
 * "damage" or "ui://package/damage".
 */
function addNumberFonts({ name: from, pictures }: PackageSource, textures: LoadedPackage["textures"]): void {
  for (const name of Object.keys(pictures ?? {})) {
    const [, font, letter] = /^(\w+):(.)$/u.exec(name) ?? [];
    const texture = font && textures(name);
    if (!texture) continue;
    const letters = { ...numberFonts.get(font), [letter]: texture };
    numberFonts.set(font, letters).set(`ui://${from}/${font}`, letters);
  }
}

function split(address: string): [name: string, item: string] {
  const path = address.startsWith("ui://") ? address.slice(5) : address;
  const slash = path.indexOf("/");
  return [path.slice(0, slash), path.slice(slash + 1)];
}
