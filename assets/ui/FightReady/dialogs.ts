/*
 * Lays out two dialogs and the rows that fill them. RaceHelpView lists BonusCard, which in turn
 * lists BonusLevelRow, and SelectWeaponView lists SelectWeaponItem. The lists name their items by
 * path, such as "FightReady/BonusCard", so a renamed export must be renamed in those strings too.
 * The changing texts and pictures are left blank here for the code that opens the dialog. That
 * code also sets controllers such as active_flag and clock, and the show and pages entries turn
 * their values into visible children and opacity. A card has room for at most five levels, since
 * rows of 32 stand in a list of 162 that does not scroll.
 */
import { button, buttonComponent, component, image, list, loader, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

/** One level of a bonus: its condition and its effect. The active level is highlighted. */
export const BonusLevelRow = component({
  size: [446, 32],
  passive: true,
  controllers: { active: ["no", "yes"] },
  children: {
    lit: image("FightReady/bonusLit", [0, 0, 446, 32]),
    tick: image("FightReady/bonusTick", [6, 7, 20, 18]),
    txt_attrName: text([30, 0, 138, 31], { size: "note", valign: "middle", fit: "shrink" }),
    txt_attrValue: text([168, 0, 272, 31], { size: "note", align: "right", valign: "middle", fit: "shrink" }),
  },
  show: { lit: { active: ["yes"] }, tick: { active: ["yes"] } },
});

/** A bonus with its levels. Bonuses that the lineup does not have are faint. */
export const BonusCard = component({
  size: [548, 184],
  passive: true,
  controllers: { active_flag: ["no", "yes"] },
  children: {
    off: image("common/hollow", [0, 0, 548, 178], { stick: "height" }),
    on: image("common/cardGold", [0, 0, 548, 182], { stick: "height" }),
    ld_icon: loader([17, 24, 66, 66], { alpha: 0.55 }),
    plate: image("FightReady/bonusName", [8, 100, 84, 30]),
    txt_name: text([8, 100, 84, 30], { size: "note", bold: true, align: "center", valign: "middle" }),
    list_raceAttr: list([96, 8, 446, 162], {
      item: "FightReady/BonusLevelRow",
      scroll: "none",
      select: "none",
      valign: "middle",
    }),
  },
  show: { off: { active_flag: ["no"] }, plate: { active_flag: ["no"] }, on: { active_flag: ["yes"] } },
  pages: { active_flag: { yes: { ld_icon: { alpha: 1 } } } },
});

/** All possible camp bonuses, and those that the lineup has. */
export const RaceHelpView = component({
  size: [600, 920],
  children: {
    frame: dialogFrame([600, 920], "阵营加成"),
    txt_currAttr: text([36, 84, 528, 72], {
      size: "heading",
      bold: true,
      align: "center",
      valign: "middle",
      fit: "shrink",
    }),
    list_race: list([18, 162, 564, 722], {
      item: "FightReady/BonusCard",
      gap: [0, 8],
      margin: [8, 4, 8, 8],
      select: "none",
    }),
  },
});

/** A super weapon to choose. */
export const SelectWeaponItem = buttonComponent({
  size: [536, 124],
  controllers: { button: ["up", "selected"], clock: ["no", "yes"] },
  button: { press: "none" },
  children: {
    plate: image("common/card", [0, 0, 536, 120]),
    icon: loader([6, 5, 524, 106], { sizing: "fill" }),
    iconTitle: loader([26, 14, 44, 44]),
    title: text([80, 12, 260, 46], {
      size: "button",
      bold: true,
      outline: "#0b1220",
      outlineWidth: 3,
      valign: "middle",
    }),
    lblDesc: text([28, 66, 300, 34], {
      size: "label",
      outline: "#0b1220",
      outlineWidth: 3,
      valign: "middle",
    }),
    veil: image("FightReady/weaponVeil", [3, 3, 530, 112]),
    locked: image("common/locked", [240, 28, 56, 60]),
    btnDetail: button("common/HelpButton", [460, 30, 60, 62]),
    chosen: image("common/chosen", [-6, -6, 548, 133]),
  },
  show: { veil: { clock: ["yes"] }, locked: { clock: ["yes"] }, chosen: { button: ["selected"] } },
});

/**
 * The side margins of 10 and an item of 536 add up to the list width of 556, so a wider item needs
 * a wider list. The list ends at 88 + 680 = 768, which leaves 12 above the button at 780. Unlike
 * the bonus lists, this one does not set select to "none", and its items have a "selected" page
 * that shows the chosen frame.
 */
export const SelectWeaponView = component({
  size: [600, 880],
  tallAs: ["list"],
  children: {
    frame: dialogFrame([600, 880], "超级武器"),
    list: list([22, 88, 556, 680], {
      item: "FightReady/SelectWeaponItem",
      gap: [0, 8],
      margin: [10, 8, 10, 8],
    }),
    confirmBtn: button("common/GoldButton", [190, 780, 220, 72], { title: "上阵" }),
  },
});
