/** Registers all kinds of components and children. Code that shows screens has to import this once. */
import { Container } from "#engine/Container.ts";
import { InputField } from "#engine/text/InputField.ts";
import { Picture } from "#engine/Picture.ts";
import { Shape } from "#engine/Shape.ts";
import { NumberText } from "#engine/text/NumberText.ts";
import { TextField } from "#engine/text/TextField.ts";
import type { Texture } from "#engine/pixi.ts";
import { Button } from "./Button.ts";
import { Component } from "./Component.ts";
import { Drift } from "./Drift.ts";
import { DropDown } from "./DropDown.ts";
import { Group } from "./Group.ts";
import { Label } from "./Label.ts";
import type { ChildSource, PartOptions, TextOptions } from "./layout/source.ts";
import { sizeOf } from "./layout/type.ts";
import { List } from "./List.ts";
import { Loader } from "./Loader.ts";
import { applyLook, colorOf, setMaker } from "./making.ts";
import { packages } from "./packages.ts";
import { ProgressBar } from "./ProgressBar.ts";
import { Slider } from "./Slider.ts";

// Fills two registries as a side effect of being imported: component classes by kind in
// `packages`, and a maker for each kind of child that turns its plain layout data into a display
// object. Nothing is built at import; textures are looked up when a maker runs, so the package
// with a picture must be loaded by then. A part is created by `packages.create` and then adjusted
// by `setUpPart`, while text and input share `writeText`.
packages.setClass("component", Component);
packages.setClass("button", Button);
packages.setClass("label", Label);
packages.setClass("progress", ProgressBar);
packages.setClass("slider", Slider);
packages.setClass("dropdown", DropDown);

// A font selects the number made of pictures, which gets no size from the box; without one, the
// text field is sized to the box.
setMaker("text", (source) =>
  source.font ? makeNumber(source) : writeText(new TextField(), source, source.box),
);
setMaker("input", (source) => {
  const field = writeText(new InputField(), source, source.box);
  return Object.assign(field, pick(source, ["hint", "maxLength", "numeric", "password"]));
});
setMaker("image", (source) => {
  const picture = new Picture(textureOf(source.src));
  if (source.color) picture.color = colorOf(source.color);
  if (source.tiled) picture.tiled = true;
  if (source.fill) picture.fillMethod = source.fill;
  return picture;
});
setMaker("shape", (source) => {
  // Without a colour the fill is 0 with opacity 0, so only the line shows. An explicit
  // `colorAlpha` wins in both cases: 0.5 without a colour gives a half-transparent fill of colour
  // 0.
  const color = source.color ? colorOf(source.color) : 0;
  const shape = new Shape(0, 0, color, source.colorAlpha ?? (source.color ? 1 : 0));
  // `lineWidth` has no effect unless `line` is given too.
  const line = source.line ? { line: colorOf(source.line), lineWidth: source.lineWidth ?? 2 } : {};
  return shape.draw({ ...line, round: source.round ?? 0 });
});
setMaker("loader", (source) => {
  const loader = new Loader().setUp(pick(source, ["sizing", "align", "valign", "url"]));
  // By default a loader's picture lets touches through. A loader that can be tapped takes touches on its whole area.
  loader.takesEmptyTouches = source.touchable === true;
  return loader;
});
setMaker("drift", (source) => new Drift(textureOf(source.src), source));
setMaker("list", (source) => new List().setUp(source));
setMaker("group", () => new Group());
setMaker("holder", () => new Container());
setMaker("part", (source) => setUpPart(packages.create(source.src), source));

function textureOf(src: string): Texture {
  const texture = packages.texture(src);
  if (!texture) throw new Error(`There is no picture "${src}" in the loaded packages`);
  return texture;
}

function makeNumber(source: TextOptions): NumberText {
  const number = Object.assign(new NumberText(), pick(source, ["font", "align", "text"]));
  if (source.size) number.fontSize = sizeOf(source.size);
  if (source.color) number.color = colorOf(source.color);
  return number;
}

/**
 * Returns the field it was given with its own type kept, so the input maker can go on to set
 * fields that only an `InputField` has.
 */
function writeText<Field extends TextField>(
  field: Field,
  source: TextOptions,
  [, , width, height]: ChildSource["box"],
): Field {
  field.setSize(width, height);
  if (source.size) field.fontSize = sizeOf(source.size);
  if (source.color) field.color = colorOf(source.color);
  if (source.outline) {
    field.outlineColor = colorOf(source.outline);
    field.outlineWidth = source.outlineWidth ?? 2;
    // Thin letters would hardly be visible inside their outline.
    field.bold = true;
  }
  // Has to follow the outline block: `bold: false` given together with an outline then replaces
  // the `true` set there.
  Object.assign(field, pick(source, ["bold", "align", "valign", "fit", "lineSpacing", "rich", "variables"]));
  if (source.text) field.text = source.text;
  return field;
}

function setUpPart(component: Component, source: PartOptions): Component {
  // The cast switches off type checking, because the fields depend on the kind of component.
  const fields = component as unknown as Record<string, unknown>;
  // `min` and `max` come before `value`, so a setter that checks the value against the range meets
  // the new range.
  for (const name of ["title", "icon", "min", "max", "value", "selected"] as const) {
    // Compares with undefined so that 0, false and an empty title are still passed on.
    if (source[name] !== undefined) fields[name] = source[name];
  }
  // A given sound goes before the one for tabs. An empty string also counts as given, so a tab
  // with `sound: ""` leaves the component's own sound untouched.
  const sound = source.sound ?? (source.tab && "tab");
  if (sound) fields.sound = sound;
  for (const [name, page] of Object.entries(source.on ?? {})) {
    const controller = component.getController(name);
    // Names that the component doesn't have are skipped without an error, here and for the
    // children below.
    if (controller) controller.page = page;
  }
  for (const [name, look] of Object.entries(source.inside ?? {})) {
    const child = component.find(name);
    if (child) applyLook(child, look);
  }
  return component;
}

/**
 * Copies only the fields that are set, so that `Object.assign` cannot overwrite an object's
 * defaults with undefined: `{ bold: undefined, align: "left" }` gives `{ align: "left" }`. Values
 * such as 0, false and null are copied.
 */
function pick<Source extends object, Name extends keyof Source>(
  source: Source,
  names: Name[],
): Pick<Source, Name> {
  const picked = {} as Pick<Source, Name>;
  for (const name of names) if (source[name] !== undefined) picked[name] = source[name];
  return picked;
}
