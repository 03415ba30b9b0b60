/*
 * Lays out three dialogs about skins: the rewards for owning several, a preview, and the choice of
 * what a hero wears. Each list names its row component by path, and the rows in turn contain lists
 * of attribute texts. In a wear row, the buttons for putting on and taking off share one box, and
 * the `type` controller shows the second only for "own".
 */
import { button, component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * Width and height repeat the size of the component, so change them in both places.
 */
const framed = (width: number, height: number, title: string) => dialogFrame([width, height], title);

/** Two attributes side by side. */
export const AttributePair = component({
  size: [470, 32],
  passive: true,
  children: {
    attr1: text([0, 0, 230, 32], { size: "label", valign: "middle" }),
    attr2: text([236, 0, 230, 32], { size: "label", valign: "middle" }),
  },
});

/** The required number of skins, and the attributes that they add. */
export const MilestoneRow = component({
  size: [512, 120],
  passive: true,
  children: {
    card: image("common/card", [0, 0, 512, 120], { stick: "height" }),
    progress: text([20, 10, 470, 34], {
      text: "拥有{count1=1}款皮肤（{count2=0/1}）",
      variables: true,
      size: "name",
      bold: true,
      valign: "middle",
    }),
    list: list([22, 46, 470, 64], {
      item: "HeroSkin/AttributePair",
      scroll: "none",
      select: "none",
    }),
  },
});

/**
 * The list is as wide as a `MilestoneRow`, 512. Rows cannot be selected, since they only inform.
 */
export const HeroSkinMilestoneView = component({
  size: [572, 720],
  children: {
    frame: framed(572, 720, "皮肤里程碑"),
    list: list([30, 98, 512, 590], { item: "HeroSkin/MilestoneRow", gap: [0, 10], select: "none" }),
  },
});

/**
 * `touch` covers exactly the box of `hollow`, and `TouchArea` is declared with the same 492 by
 * 500. Figure and ground are both centered on x 280, the middle of that box, so shift them
 * together.
 */
export const HeroSkinPreviewView = component({
  size: [560, 640],
  children: {
    frame: framed(560, 640, "皮肤预览"),
    hollow: image("common/hollow", [34, 96, 492, 500]),
    ground: image("HeroSkin/stage", [110, 440, 340, 104]),
    anim: holder([280, 490, 0, 0], { scale: 1.3 }),
    touch: button("HeroSkin/TouchArea", [34, 96, 492, 500]),
    hint: text([60, 552, 440, 34], {
      text: "点一点，看看身手",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
    }),
  },
});

/**
 * Three of these lines take 84 of the 92 units that a wear row gives its list, which does not
 * scroll.
 */
export const AttributeLine = component({
  size: [280, 28],
  passive: true,
  children: { attr: text([0, 0, 280, 28], { size: "label", color: "#ffd36a", valign: "middle" }) },
});

/** A skin that a hero wears or can wear. */
export const SkinWearRow = component({
  size: [512, 166],
  controllers: { button: ["up", "selected"], type: ["free", "own", "other"] },
  children: {
    card: image("common/card", [0, 0, 512, 162]),
    hero: part("common/HeroCell", [18, 24, 104, 104]),
    name: text([10, 130, 120, 24], { size: "note", align: "center", valign: "middle" }),
    list: list([140, 16, 200, 92], { item: "HeroSkin/AttributeLine", scroll: "none", select: "none" }),
    time: text([140, 118, 230, 30], {
      text: "{count=}",
      variables: true,
      rich: true,
      size: "note",
      valign: "middle",
    }),
    wearBtn: button("common/GoldButton", [360, 46, 134, 66], {
      title: "穿戴",
      inside: { title: { size: "name" } },
    }),
    dropBtn: button("common/BlueButton", [360, 46, 134, 66], {
      title: "卸下",
      inside: { title: { size: "name" } },
    }),
  },
  show: { wearBtn: { type: ["free", "other"] }, dropBtn: { type: ["own"] } },
});

/**
 * Unlike the milestones, this list leaves selection on, and its rows have a "selected" state.
 * `tallAs` names both the list and the empty page, which occupy nearly the same area. No
 * controller here switches between the two.
 */
export const HeroSkinWearView = component({
  size: [572, 640],
  tallAs: ["list", "empty"],
  children: {
    frame: framed(572, 640, "英雄皮肤"),
    list: list([30, 98, 512, 510], { item: "HeroSkin/SkinWearRow", gap: [0, 10] }),
    empty: part("common/EmptyPage", [6, 96, 560, 400], {
      icon: "HeroSkin/empty",
      title: "还没有这位英雄的皮肤，多留意活动吧",
      on: { way: "none" },
    }),
  },
});
