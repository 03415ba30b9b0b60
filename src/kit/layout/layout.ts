/**
 * The functions with which the layouts of `assets/ui` are written. They return plain data and know the types of the
 * objects that are made from it.
 */
import type { Container } from "#engine/Container.ts";
import type { InputField } from "#engine/text/InputField.ts";
import type { Picture } from "#engine/Picture.ts";
import type { Shape } from "#engine/Shape.ts";
import type { NumberText } from "#engine/text/NumberText.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { Button } from "../Button.ts";
import type { Component } from "../Component.ts";
import type { Controller } from "../Controller.ts";
import type { Drift } from "../Drift.ts";
import type { DropDown } from "../DropDown.ts";
import type { Group } from "../Group.ts";
import type { Label } from "../Label.ts";
import type { List } from "../List.ts";
import type { Loader } from "../Loader.ts";
import type { ProgressBar } from "../ProgressBar.ts";
import type { Slider } from "../Slider.ts";
import type {
  Box,
  ButtonSource,
  ChildLook,
  ChildOptions,
  ChildSource,
  ComponentKind,
  ComponentSource,
  DriftOptions,
  ImageOptions,
  InputOptions,
  ListOptions,
  LoaderOptions,
  PartOptions,
  ScrollSource,
  ShapeOptions,
  TextOptions,
  TransitionStep,
} from "./source.ts";

declare const shown: unique symbol;

/** A child of a layout. `Type` is the type of the object that is made from it. */
export type Child<Type = unknown> = ChildSource & { readonly [shown]?: Type };

interface ByKind {
  component: Component;
  button: Button;
  label: Label;
  progress: ProgressBar;
  slider: Slider;
  dropdown: DropDown;
}

type Pages = Record<string, readonly string[]>;

/** A component as described by its layout, with the types of its children and pages. */
export interface Layout<
  Controllers extends Pages = Pages,
  Named extends Record<string, Child> = Record<string, Child>,
  Kind extends ComponentKind = ComponentKind,
> {
  readonly source: Omit<ComponentSource, "children">;
  readonly children: Named;
  readonly [shown]?: [Controllers, Kind];
}

/** The fields that a window or cell has for the children of its layout. */
export type Children<L extends Layout> = {
  [Name in keyof L["children"]]: L["children"][Name] extends Child<infer Type> ? Type : never;
};

type ControllersOf<L extends Layout> = L extends Layout<infer Controllers> ? Controllers : never;

/** The present page of each controller; can be read and set: `pages.state = "open"`. */
export type PagesOf<L extends Layout> = {
  -readonly [Name in keyof ControllersOf<L>]: ControllersOf<L>[Name][number];
};

type KindOf<L extends Layout> = L extends Layout<any, any, infer Kind> ? Kind : never;

/**
 * A component made from a layout: its children by name, and its controllers with their pages. If the class has a field
 * of a child's name, like a label's "title", the field keeps its meaning.
 */
export type View<L extends Layout> = {
  getController<Name extends keyof ControllersOf<L> & string>(
    name: Name,
  ): Controller<ControllersOf<L>[Name][number]>;
  readonly pages: PagesOf<L>;
} & ByKind[KindOf<L>] &
  Omit<Children<L>, keyof ByKind[KindOf<L>]>;

/**
 * The class of a window, page or cell that belongs to a layout. It has the layout's children and pages, and everything
 * of `Base`. If `Base` has a field of a child's name, the field keeps its meaning. The class itself declares fields
 * for the children named in `Own`, which are filled by classes of their own.
 */
export type ClassOf<L extends Layout, Base, Own extends PropertyKey = never> = new (
  ...given: any[]
) => Omit<Children<L>, Own | keyof Base> & { readonly pages: PagesOf<L>; readonly ui: View<L> } & Base;

/** The names of the children of a layout. */
export type ChildOf<L extends Layout> = keyof L["children"];

interface LayoutWords<Controllers extends Pages, Named extends Record<string, Child>> {
  size: readonly [width: number, height: number];
  pivot?: ComponentSource["pivot"];
  controllers?: Controllers;
  children: Named;
  show?: {
    [Name in keyof Named]?: { [C in keyof Controllers]?: readonly Controllers[C][number][] };
  };
  pages?: {
    [C in keyof Controllers]?: {
      [Page in Controllers[C][number]]?: { [Name in keyof Named]?: ChildLook };
    };
  };
  transitions?: Record<string, readonly (TransitionStep & { child?: keyof Named & string })[]>;
  scroll?: ScrollSource;
  clipped?: boolean;
  tallAs?: readonly (keyof Named & string)[];
  passive?: boolean;
  button?: ButtonSource;
}

function layout<
  const Controllers extends Pages,
  const Named extends Record<string, Child>,
  Kind extends ComponentKind,
>(kind: Kind, words: LayoutWords<Controllers, Named>): Layout<Controllers, Named, Kind> {
  const { children, ...source } = words;
  return { source: { kind, ...source } as Omit<ComponentSource, "children">, children };
}

type Maker<Kind extends ComponentKind> = <
  const Controllers extends Pages = Record<never, never>,
  const Named extends Record<string, Child> = Record<string, Child>,
>(
  words: LayoutWords<Controllers, Named>,
) => Layout<Controllers, Named, Kind>;

/** A screen, a cell, or any other piece that is shown as a whole. */
export const component: Maker<"component"> = (words) => layout("component", words);
/**
 * A button: shows its "title" and "icon", reacts to the finger, and shows its state with the controller "button"
 * ("up", "down", "selected").
 */
export const buttonComponent: Maker<"button"> = (words) => layout("button", words);
/** A label: shows its "title" and "icon". */
export const labelComponent: Maker<"label"> = (words) => layout("label", words);
/** A progress bar: its child "bar" is as long as the value, and "title" shows the value as text. */
export const progressComponent: Maker<"progress"> = (words) => layout("progress", words);
/** A slider: like a progress bar, with the child "grip" to drag. */
export const sliderComponent: Maker<"slider"> = (words) => layout("slider", words);
/** A button that opens the list in its child "list". */
export const dropDownComponent: Maker<"dropdown"> = (words) => layout("dropdown", words);

// Children

export function text(box: Box, options: TextOptions & ChildOptions = {}): Child<TextField> {
  return { kind: "text", box, ...options };
}

/** A number made of pictures, in the named font; for numbers that change all the time. */
export function digits(
  box: Box,
  options: Pick<TextOptions, "text" | "size" | "color" | "align"> & { font: string } & ChildOptions,
): Child<NumberText> {
  return { kind: "text", box, ...options };
}

export function input(box: Box, options: InputOptions & ChildOptions = {}): Child<InputField> {
  return { kind: "input", box, ...options };
}

/** A picture by "package/name". */
export function image(src: string, box: Box, options: ImageOptions & ChildOptions = {}): Child<Picture> {
  return { kind: "image", src, box, ...options };
}

/**
 * A plain coloured rectangle. Use a picture for anything more: a shape cannot be drawn together with the pictures of
 * the atlas.
 */
export function shape(box: Box, options: ShapeOptions & ChildOptions = {}): Child<Shape> {
  return { kind: "shape", box, ...options };
}

export function loader(box: Box, options: LoaderOptions & ChildOptions = {}): Child<Loader> {
  return { kind: "loader", box, ...options };
}

/** A few pictures that drift through the box without end, such as leaves or snow. */
export function drift(box: Box, options: DriftOptions & ChildOptions): Child<Drift> {
  return { kind: "drift", box, ...options };
}

/** An empty container for display objects that the game puts there. */
export function holder(box: Box, options: ChildOptions = {}): Child<Container> {
  return { kind: "holder", box, ...options };
}

export function list(box: Box, options: ListOptions & ChildOptions = {}): Child<List> {
  return { kind: "list", box, ...options };
}

/** A group shows, moves and measures all children that name it in their `group`. */
export function group(options: ChildOptions & { box?: Box } = {}): Child<Group> {
  return { kind: "group", box: [0, 0, 0, 0], ...options };
}

export function button(src: string, box: Box, options: PartOptions & ChildOptions = {}): Child<Button> {
  return { kind: "part", src, box, ...options };
}

/**
 * A component inside another one. Its layout can be given as the type, so that its children are known: `part<typeof
 * HeroCell>(…)`.
 */
export function part<L extends Layout = Layout<Record<never, never>, Record<never, never>, "component">>(
  src: string,
  box: Box,
  options: PartOptions & ChildOptions = {},
): Child<View<L>> {
  return { kind: "part", src, box, ...options };
}
