/*
 * Declares the small components that the weapon screen repeats, each with its size, children and,
 * where it changes, controllers. The keys in `show` and `pages` refer to children by name, so a
 * renamed child must be renamed there too. WeaponItem has two independent controllers: `button`
 * swaps the plate and the title colour, while `state` dims the icon and shows the lock, so a
 * locked weapon can still look selected. PropertyItem fills `desc` and `value` into one rich text,
 * and only the value gets the golden colour.
 */
import {
  button,
  buttonComponent,
  component,
  image,
  labelComponent,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import { redDot } from "../common/dots.ts";
import { CompositeItem } from "../Smithy/NewSmithyView.ts";
import { strong } from "../common/looks.ts";

/** A weapon to choose. */
export const WeaponItem = buttonComponent({
  size: [114, 104],
  controllers: { button: ["up", "selected"], state: ["unlocked", "next", "locked"] },
  button: { press: "none" },
  children: {
    off: image("common/card", [0, 0, 114, 104]),
    on: image("common/cardGold", [0, 0, 114, 104]),
    icon: loader([5, 4, 104, 72]),
    title: text([2, 74, 110, 26], {
      size: "note",
      color: "#cfe0ff",
      align: "center",
      fit: "shrink",
      ...strong,
    }),
    lock: image("common/locked", [37, 12, 40, 43]),
    imgRed: redDot(112),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] }, lock: { state: ["locked"] } },
  pages: {
    button: { selected: { title: { color: "#ffe6a3" } } },
    state: { next: { icon: { alpha: 0.75 } }, locked: { icon: { alpha: 0.35, grayed: true } } },
  },
});

/**
 * This is the same object as the component of the smithy, not a copy. A change to CompositeItem
 * changes this cell as well, and a separate look would need a component of its own.
 */
export const GodWeaponChipItem = CompositeItem;

/** A task that unlocks a weapon. */
export const GodWeaponTaskItem = component({
  size: [596, 72],
  controllers: { type: ["done", "running"] },
  children: {
    plate: image("common/card", [0, 0, 596, 72]),
    rewardItem: part("common/ItemCell", [12, 5, 104, 104], { scale: 0.58 }),
    nameText: text([82, 6, 368, 58], { size: "label", fit: "shrink", ...strong }),
    reciveBtn: button("common/GoldButton", [462, 4, 126, 62], { inside: { title: { size: "name" } } }),
    guideBtn: button("common/BlueButton", [462, 4, 126, 62], {
      title: "前往",
      inside: { title: { size: "name" } },
    }),
  },
  show: { reciveBtn: { type: ["done"] }, guideBtn: { type: ["running"] } },
});

/** An attribute and its value. */
export const PropertyItem = labelComponent({
  size: [284, 48],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 284, 48], { stick: "width" }),
    icon: loader([8, 7, 34, 34]),
    title: text([52, 8, 224, 31], {
      text: "{desc=} [color=#ffd36a]{value=}[/color]",
      variables: true,
      rich: true,
      size: "label",
      fit: "shrink",
      stick: "width",
      ...strong,
    }),
  },
});

/** A round button that leads to another feature. */
export const SideButton = buttonComponent({
  size: [76, 92],
  children: {
    plate: image("common/roundBlue", [7, 0, 62, 64]),
    icon: loader([18, 9, 40, 40]),
    title: text([-8, 64, 92, 26], {
      size: "note",
      color: "#ffffff",
      outline: "#0b1220",
      outlineWidth: 3,
      align: "center",
      ...strong,
    }),
    imgRed: redDot(70),
  },
});
