/*
 * Lays out the dialog for hero bonds as a list of levels, each with its heroes, attributes and
 * reward. Two independent controllers shape a level. `status` chooses between the plain and the
 * golden card and between the reward and the text for an activated level. `lock` replaces the
 * heroes, the attributes and the button with a lock and an explanation. So the code that fills a
 * row has to set both, and a locked row still takes its card and its reward from `status`.
 */
import { button, buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

/** A hero that a bond needs. */
export const FriendCell = buttonComponent({
  size: [112, 140],
  controllers: { type: ["missing", "new", "had"] },
  children: {
    frame: part("common/HeroCell", [4, 0, 104, 104]),
    tick: image("common/got", [64, 60, 40, 42]),
    name: text([0, 108, 112, 28], { size: "note", bold: true, align: "center", valign: "middle" }),
  },
  show: { tick: { type: ["had"] } },
});

/**
 * Two of these take 60 of the 64 units in a level's attribute list, which does not scroll.
 * Likewise, two heroes with their gap take 230 of the 240 units beside it, so a third would not
 * fit.
 */
export const BondAttribute = component({
  size: [216, 30],
  passive: true,
  children: { attr: text([0, 0, 216, 30], { size: "label", valign: "middle" }) },
});

/** A level of the bond: the heroes that it needs, the attributes that it adds, and the reward for activating it. */
export const BondLevelRow = component({
  size: [520, 210],
  controllers: { status: ["active", "waiting", "ready"], lock: ["open", "locked"] },
  children: {
    card: image("common/card", [0, 0, 520, 206]),
    cardOn: image("common/cardGold", [0, 0, 520, 206]),
    level: text([20, 8, 300, 36], { size: "name", bold: true, valign: "middle" }),
    heroList: list([16, 50, 240, 144], {
      item: "HeroYokeView/FriendCell",
      flow: "row",
      gap: [6, 0],
      scroll: "none",
      select: "none",
    }),
    attrList: list([268, 54, 216, 64], {
      item: "HeroYokeView/BondAttribute",
      scroll: "none",
      select: "none",
    }),
    btnActive: button("common/GoldButton", [352, 122, 150, 66], {
      title: "点亮",
      inside: { title: { size: "heading" } },
    }),
    itemIcon: loader([360, 8, 40, 40]),
    itemCount: text([404, 8, 100, 40], { size: "label", bold: true, color: "#ffd36a", valign: "middle" }),
    activeTxt: text([352, 134, 150, 44], {
      text: "已点亮",
      size: "name",
      bold: true,
      color: "#3ecf8e",
      align: "center",
      valign: "middle",
    }),
    lockIcon: image("common/lock", [66, 84, 48, 48]),
    lockText: text([124, 84, 360, 50], { size: "name", color: "#b9cbe8", valign: "middle" }),
  },
  show: {
    card: { status: ["waiting", "ready"] },
    cardOn: { status: ["active"] },
    activeTxt: { status: ["active"] },
    itemIcon: { status: ["waiting", "ready"] },
    itemCount: { status: ["waiting", "ready"] },
    heroList: { lock: ["open"] },
    attrList: { lock: ["open"] },
    btnActive: { lock: ["open"] },
    lockIcon: { lock: ["locked"] },
    lockText: { lock: ["locked"] },
  },
});

/**
 * The list is as wide as a `BondLevelRow`, 520. At the designed height it shows two full rows and
 * most of a third: 2 * (210 + 10) = 440 of 642 units. `tallAs` ties the height of the dialog to
 * this list.
 */
export const HeroYokeView = component({
  size: [584, 800],
  tallAs: ["list"],
  children: {
    frame: dialogFrame([584, 800], "英雄羁绊"),
    tips: text([40, 84, 504, 36], { size: "label", color: "#9fb4d6", align: "center", valign: "middle" }),
    list: list([32, 124, 520, 642], { item: "HeroYokeView/BondLevelRow", gap: [0, 10], select: "none" }),
  },
});
