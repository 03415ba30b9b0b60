/*
 * Lays out the dialogs for chapters, star rewards, the wish and the summoning chances, together
 * with the two cells that the weapon grids repeat. The lists name their rows by path, and the rows
 * for chapters and boxes come from cells.ts, where their width of 500 equals that of the lists
 * here. The star dialog does not scroll: three rows of 200 with two gaps of 6 take 612 of its 616.
 */
import { buttonComponent, component, list, part, text } from "#kit/layout/layout.ts";
import type { ItemFrame } from "../common/cells.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";

/**
 * The width is fixed at 560, but the height has to be given again and must equal the one in the
 * `size` of the component, or frame and dialog would differ.
 */
const dialog = (title: string, height: number) => dialogFrame([560, height], title);

/** The chapters in which the player has won stars. */
export const ChapterFind = component({
  size: [560, 800],
  tallAs: ["list", "empty"],
  children: {
    frame: dialog("选择章节", 800),
    list: list([30, 96, 500, 670], { item: "HeavenZone/FindCopyItem", gap: [0, 6], select: "none" }),
    empty: part<typeof EmptyPage>("common/EmptyPage", [0, 96, 560, 290], {
      icon: "HeavenZone/noStarYet",
      title: "还没有获得星星，先去挑战第一关吧！",
      on: { way: "none" },
    }),
  },
});

/** The boxes of a chapter. */
export const StarReword = component({
  size: [560, 740],
  tallAs: ["list"],
  children: {
    frame: dialog("星级奖励", 740),
    list: list([30, 96, 500, 616], {
      item: "HeavenZone/DailyStarItem",
      gap: [0, 6],
      scroll: "none",
      select: "none",
    }),
  },
});

/** The blood weapons that the player can wish for. */
export const SelectAddRateEquipView = component({
  size: [560, 800],
  children: {
    frame: dialog("选择血脉", 800),
    hintTxt: text([40, 84, 480, 34], {
      text: "选择一件心仪的血脉武器",
      size: "label",
      color: "#9fb4d6",
      align: "center",
    }),
    listEquips: list([32, 130, 496, 636], {
      item: "HeavenZone/WeaponCell",
      flow: "grid",
      columns: 4,
      gap: [16, 12],
      margin: [10, 4, 0, 0],
      select: "none",
    }),
  },
});

/**
 * Must stand before RateCell, which reads it while the module loads.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/**
 * Four cells of 104 with three gaps of 16 need 464 of the list's 496, so a wider cell could break
 * the four columns.
 */
export const WeaponCell = buttonComponent({
  size: [104, 104],
  children: { frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104]) },
});

/**
 * The chance stands below the frame, from 106 to 136. It is 4 wider than the frame on both sides,
 * which still leaves 8 between the texts of neighbours.
 */
export const RateCell = buttonComponent({
  size: [104, 138],
  children: {
    frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104]),
    labRate: text([-4, 106, 112, 30], { ...strong, size: "label", color: "#ffd36a", align: "center" }),
  },
});

/** The chances in the summoning. */
export const ShowBloodEquipRateView = component({
  size: [560, 800],
  children: {
    frame: dialog("祈愿概率", 800),
    listEquips: list([32, 92, 496, 674], {
      item: "HeavenZone/RateCell",
      flow: "grid",
      columns: 4,
      gap: [16, 12],
      margin: [10, 4, 0, 0],
      select: "none",
    }),
  },
});
