import type { Signal } from "#declarations/signals.ts";
import type { ClipSource } from "#engine/FrameClip.ts";
import type { TypeSize } from "./type.ts";

/**
 * A UI package as plain data. The functions of `layout.ts` make it, the build writes it as JSON, and the kit makes
 * components from it.
 */
export interface PackageSource {
  name: string;
  components: Record<string, ComponentSource>;
  /** Where the package's pictures lie in its atlas. */
  pictures: Record<string, PictureFrame>;
  /** Animations made of pictures of the package. */
  clips?: Record<string, ClipSource>;
}

export interface PictureFrame {
  /** Place and size in the atlas, in pixels of the stage. */
  frame: [x: number, y: number, width: number, height: number];
  /** The edges that keep their size when the picture grows: left, top, right, bottom. */
  slice?: Edges;
}

export type Edges = readonly [left: number, top: number, right: number, bottom: number];

/** x, y, width, height. A width or height of 0 takes the natural size of the child. */
export type Box = readonly [x: number, y: number, width: number, height: number];

/** What a component can do besides showing its children. */
export type ComponentKind = "component" | "button" | "label" | "progress" | "slider" | "dropdown";

export interface ComponentSource {
  kind: ComponentKind;
  size: readonly [width: number, height: number];
  /** The point around which the component turns and grows, as a fraction of its size; for its own transitions. */
  pivot?: readonly [x: number, y: number];
  controllers?: Record<string, readonly string[]>;
  /** In the order in which they are drawn. */
  children: (ChildSource & { name: string })[];
  /**
   * Child, then controller: the pages on which the child is visible. All named controllers must show one of their
   * pages.
   */
  show?: Record<string, Record<string, readonly string[]>>;
  /**
   * Controller, then page, then child: what the child looks like on that page. On other pages it looks as its own
   * entry says.
   */
  pages?: Record<string, Record<string, Record<string, ChildLook>>>;
  transitions?: Record<string, readonly TransitionStep[]>;
  /** Lets the player drag content that is larger than the component. Without it nothing is cut off. */
  scroll?: ScrollSource;
  /** Cuts the children off at the component's edge. */
  clipped?: boolean;
  /**
   * Makes the component only as tall as these children need: lists, and what is shown in their place when they are
   * empty.
   */
  tallAs?: readonly string[];
  /** Lets touches on empty areas through. By default a component takes them. */
  passive?: boolean;
  button?: ButtonSource;
}

export interface ScrollSource {
  direction: "vertical" | "horizontal" | "both";
  /** Room between the content and the component's edge. */
  margin?: Edges;
  /** Whether scrolling stops at whole pages of the component's size. */
  paged?: boolean;
}

export interface ButtonSource {
  /** A tap switches a "check" button on or off and a "radio" button on. */
  mode?: "plain" | "check" | "radio";
  /** The sound of a tap, if it is not the usual one. */
  sound?: Signal;
  /** How the button reacts to the finger. */
  press?: "shrink" | "none";
  /** Buttons of the same group are tapped one after another, see `DisplayObject.tapGroup`. */
  tapGroup?: string;
}

/** Properties that every child can have. */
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
  /** A picture or component, for loaders and icons. */
  icon?: string;
  size?: TypeSize;
}

export interface ChildOptions {
  visible?: boolean;
  alpha?: number;
  /** Draws the child smaller or larger. The upper left corner of its box stays in place, unless there is a `pivot`. */
  scale?: number;
  rotation?: number;
  grayed?: boolean;
  /** Keeps the child's colours when the component turns grey. */
  staysColored?: boolean;
  /** By default texts, pictures and shapes take no touches, and everything else does. */
  touchable?: boolean;
  /** The point around which the child turns and grows, as a fraction of its size; by default its upper left corner. */
  pivot?: readonly [x: number, y: number];
  /**
   * Which of its edges or sizes the child keeps when the component, or the child named in `stickTo`, changes its size
   * or place.
   */
  stick?: Stick | readonly Stick[];
  stickTo?: string;
  /** The group that shows, moves and measures the child together with others. */
  group?: string;
}

/**
 * "right" and "bottom" keep the distance to that edge, "center" and "middle" the distance to the centre line. With
 * "width" and "height" the child grows along.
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
  /**
   * "none" grows with the text, "height" breaks lines at the width of the box, "shrink" uses smaller letters until the
   * text fits, "cut" ends it with "…".
   */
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
  /** The colour by which the picture is multiplied. */
  color?: string;
  /** Draws only a part of the picture, beginning at one side; for bars and cool-downs. */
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
  /**
   * "fit" shows the whole picture inside the box, "fill" covers the box, "stretch" takes the size of the box, "none"
   * keeps the picture's own size.
   */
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
  /** How many pixels each picture swings to both sides, and how many degrees it turns with that. */
  sway?: number;
  turn?: number;
  /** The share of its brightness that each picture loses and regains. */
  twinkle?: number;
  /** Whether the pictures fade as they rise. */
  fades?: boolean;
}

export interface ListOptions {
  /** The component of an item, as "package/name". Without one, the children of the list itself are its items. */
  item?: string;
  flow?: "column" | "row" | "grid" | "pages";
  /** The number of items side by side in a grid; 0 takes as many as fit. */
  columns?: number;
  /** The number of items below one another, in a grid that scrolls sideways. */
  rows?: number;
  gap?: readonly [x: number, y: number];
  margin?: Edges;
  /** The direction in which the list scrolls; "none" shows all items and does not scroll. */
  scroll?: "vertical" | "horizontal" | "none";
  select?: "none" | "single" | "multiple";
  align?: "left" | "center" | "right";
  valign?: "top" | "middle" | "bottom";
  loop?: boolean;
  /** A faint picture for the free places of a list with few items, as "package/name". */
  free?: string;
  /** Whether few rows grow taller, by a half at most, to fill the list. Their children need a `stick`. */
  fills?: boolean;
  /** Whether a throw always ends at the beginning of an item. */
  snap?: boolean;
}

/** Settings for the inside of a component that is used as a child. */
export interface PartOptions {
  title?: string;
  icon?: string;
  selected?: boolean;
  value?: number;
  max?: number;
  min?: number;
  /** The first page of each controller of the component. */
  on?: Record<string, string>;
  /** The controller and page of the surrounding component that this button chooses. */
  tab?: readonly [controller: string, page: string];
  /** The sound of a tap on this button, if it is not the one of its component. */
  sound?: Signal;
  /** Texts, icons and looks for children inside the component, by their names. */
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
  /** How many times the step is repeated. */
  again?: number;
  /** Whether every second repetition goes backwards. */
  mirrored?: boolean;
}

/** x and y are relative to the place where the child stands without the transition. */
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
