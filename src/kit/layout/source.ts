import type { Signal } from "#declarations/signals.ts";
import type { ClipSource } from "#engine/FrameClip.ts";
import type { TypeSize } from "./type.ts";

/**
 * What a UI package says about its components: plain data, made by the helpers of `layout.ts`, written out as JSON by
 * the build and turned into objects by the kit.
 */
export interface PackageSource {
  name: string;
  components: Record<string, ComponentSource>;
  /** Where the package's pictures lie in its atlas. */
  pictures: Record<string, PictureFrame>;
  /** Pictures of the package that are shown one after the other. */
  clips?: Record<string, ClipSource>;
}

export interface PictureFrame {
  /** Place and size in the atlas, in pixels of the stage. */
  frame: [x: number, y: number, width: number, height: number];
  /** The edges that keep their size when the picture grows: left, top, right, bottom. */
  slice?: Edges;
}

export type Edges = readonly [left: number, top: number, right: number, bottom: number];

/** x, y, width, height. A width or height of 0 takes the natural size of what stands there. */
export type Box = readonly [x: number, y: number, width: number, height: number];

/** How the objects of a component behave beyond being shown. */
export type ComponentKind = "component" | "button" | "label" | "progress" | "slider" | "dropdown";

export interface ComponentSource {
  kind: ComponentKind;
  size: readonly [width: number, height: number];
  /** The point around which the component turns and grows, as a fraction of its size: for transitions of its own. */
  pivot?: readonly [x: number, y: number];
  controllers?: Record<string, readonly string[]>;
  /** In the order in which they are drawn. */
  children: (ChildSource & { name: string })[];
  /** Child, then controller: the pages on which the child is seen. It has to be seen by every controller named. */
  show?: Record<string, Record<string, readonly string[]>>;
  /** Controller, then page, then child: what the child looks like on that page. Elsewhere it looks as it was made. */
  pages?: Record<string, Record<string, Record<string, ChildLook>>>;
  transitions?: Record<string, readonly TransitionStep[]>;
  /** Content that is larger than the component can be dragged; without it nothing is cut off. */
  scroll?: ScrollSource;
  /** Cuts the children off at the component's edge. */
  clipped?: boolean;
  /** It is only as tall as what these children hold: lists, and what stands in their place when they are empty. */
  tallAs?: readonly string[];
  /** Whether empty areas take touches; a component does so unless told otherwise. */
  passive?: boolean;
  button?: ButtonSource;
}

export interface ScrollSource {
  direction: "vertical" | "horizontal" | "both";
  /** Room between the content and the component's edge. */
  margin?: Edges;
  /** Stops at whole pages of the component's size. */
  paged?: boolean;
}

export interface ButtonSource {
  /** A "check" button changes its state with a tap, a "radio" button is switched on by one. */
  mode?: "plain" | "check" | "radio";
  /** What a tap on it sounds like, where that is not the usual one. */
  sound?: Signal;
  /** How it answers the finger. */
  press?: "shrink" | "none";
}

/** What every child can be told. */
export interface ChildLook {
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  alpha?: number;
  scale?: number;
  rotation?: number;
  grayed?: boolean;
  touchable?: boolean;
  /** A colour for texts, shapes and pictures. */
  color?: string;
  text?: string;
  /** A picture or component for loaders and icons. */
  icon?: string;
  size?: TypeSize;
}

export interface ChildOptions {
  visible?: boolean;
  alpha?: number;
  /** Draws the child smaller or larger. The corner that its box names stays where it is, unless there is a `pivot`. */
  scale?: number;
  rotation?: number;
  grayed?: boolean;
  /** Keeps its colours when the component turns grey. */
  staysColored?: boolean;
  /** Texts, pictures and shapes take no touches unless told to; everything else does. */
  touchable?: boolean;
  /** The point around which the child turns and grows, as a fraction of its size; by default its upper left corner. */
  pivot?: readonly [x: number, y: number];
  /** What the child keeps to when the component, or the child named in `stickTo`, changes its size or place. */
  stick?: Stick | readonly Stick[];
  stickTo?: string;
  /** The group that shows, moves and measures the child together with others. */
  group?: string;
}

/**
 * "right", "bottom": the distance to that edge. "center", "middle": the distance to the centre line. "width",
 * "height": the size grows along.
 */
export type Stick = "right" | "center" | "width" | "bottom" | "middle" | "height";

export interface TextOptions {
  text?: string;
  size?: TypeSize;
  color?: string;
  bold?: boolean;
  outline?: string;
  outlineWidth?: number;
  align?: "left" | "center" | "right";
  valign?: "top" | "middle" | "bottom";
  /** "none" grows with its text, "height" breaks lines at its width, "shrink" writes smaller to fit its width. */
  fit?: "none" | "height" | "shrink" | "cut";
  lineSpacing?: number;
  /** A bitmap font by name, for numbers that change all the time. */
  font?: string;
  /** Whether the text is marked up: "[color=#FF0000]", "[b]", links. */
  rich?: boolean;
  /** Whether "{name=default}" marks a variable. */
  variables?: boolean;
}

export interface InputOptions extends TextOptions {
  hint?: string;
  maxLength?: number;
  numeric?: boolean;
  password?: boolean;
}

export interface ImageOptions {
  /** Drawn in this colour. */
  color?: string;
  /** The part that is drawn, from 0 to 1, from one side: for bars and cool-downs. */
  fill?: "right" | "left" | "up" | "down" | "round";
  tiled?: boolean;
}

export interface ShapeOptions {
  color?: string;
  colorAlpha?: number;
  line?: string;
  lineWidth?: number;
  round?: number;
}

export interface LoaderOptions {
  /** "ui://package/name", "package/name", a resource name or an address. */
  url?: string;
  /** "fit" keeps the proportions inside the box, "fill" covers it, "stretch" takes its size, "none" the own size. */
  sizing?: "fit" | "fill" | "stretch" | "none";
  align?: "left" | "center" | "right";
  valign?: "top" | "middle" | "bottom";
}

export interface DriftOptions {
  /** The picture, as "package/name". */
  src: string;
  count: number;
  /** Pixels in a second. */
  speed: readonly [x: number, y: number];
  /** How far each one swings to both sides, in pixels, and how far it turns with that, in degrees. */
  sway?: number;
  turn?: number;
  /** The share of its light that each one loses and finds again. */
  twinkle?: number;
  /** Whether they fade on their way up. */
  fades?: boolean;
}

export interface ListOptions {
  /** The component of an item, as "package/name". Without one the list's own children are its items. */
  item?: string;
  flow?: "column" | "row" | "grid" | "pages";
  /** Items side by side in a grid; 0 takes as many as there is room for. */
  columns?: number;
  /** In a grid that scrolls sideways, items below one another. */
  rows?: number;
  gap?: readonly [x: number, y: number];
  margin?: Edges;
  /** Which way the list scrolls; "none" shows all its items in place. */
  scroll?: "vertical" | "horizontal" | "none";
  select?: "none" | "single" | "multiple";
  align?: "left" | "center" | "right";
  valign?: "top" | "middle" | "bottom";
  loop?: boolean;
  /** A faint picture for the places that few items leave free, by "package/name". */
  free?: string;
  /** A throw ends at the beginning of an item. */
  snap?: boolean;
}

/** What a component that is used as a child can be told about its inside. */
export interface PartOptions {
  title?: string;
  icon?: string;
  selected?: boolean;
  value?: number;
  max?: number;
  min?: number;
  /** Controllers of the component and the pages they begin with. */
  on?: Record<string, string>;
  /** The controller and page of the component around it that this button stands for. */
  tab?: readonly [controller: string, page: string];
  /** What a tap on this button sounds like, where that is not the sound of its component. */
  sound?: Signal;
  /** Texts, icons and looks of children inside the component, by their names. */
  inside?: Record<string, ChildLook>;
}

export type ChildSource = { box: Box } & ChildOptions &
  (
    | ({ kind: "text" } & TextOptions)
    | ({ kind: "input" } & InputOptions)
    | ({ kind: "image"; src: string } & ImageOptions)
    | ({ kind: "shape" } & ShapeOptions)
    | ({ kind: "loader" } & LoaderOptions)
    | ({ kind: "drift" } & DriftOptions)
    | ({ kind: "list" } & ListOptions)
    | { kind: "group" }
    | { kind: "holder" }
    | ({ kind: "part"; src: string } & PartOptions)
  );

type Ease =
  | "linear"
  | `${"sine" | "quad" | "cubic" | "quart" | "quint" | "circ" | "back" | "bounce"}${"In" | "Out" | "InOut"}`;

/** One movement of a transition: a child, or the component itself, goes from one look to another. */
export interface TransitionStep {
  child?: string;
  /** Milliseconds after the transition's start. */
  at?: number;
  /** How long it takes; 0 sets the values at once. */
  for?: number;
  from?: TransitionValues;
  to: TransitionValues;
  ease?: Ease;
  /** How often the step runs again. */
  again?: number;
  /** Every second run goes backwards. */
  mirrored?: boolean;
}

/** x and y are distances from the place where the child stands without the transition. */
export interface TransitionValues {
  x?: number;
  y?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  rotation?: number;
  alpha?: number;
  width?: number;
  height?: number;
}
