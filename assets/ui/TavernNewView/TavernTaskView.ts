/*
 * Lays out the dialog for sending heroes on a task, with the three kinds of items in its lists:
 * conditions, chosen heroes and heroes to choose from. The lists refer to these items by path, so
 * the exported names must match. In both hero items the controllers are independent of each other:
 * in HeroListItem a hero can be away and selected at once, and then the veil, the words and the
 * tick all show. A place in the team swaps its hero for an empty cell with a plus through jiahao,
 * while its lock and button pages change nothing in this layout. Keeping the two lists in step is
 * left to the code behind the dialog.
 */
import {
  buttonComponent,
  button,
  component,
  image,
  labelComponent,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { CampTab } from "../common/heroCards.ts";
import type { CostLabel } from "../common/costs.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/**
 * Used on top of pictures, so both texts that take it add a dark outline of their own to stay
 * readable.
 */
const middle = { ...strong, align: "center" } as const;
/**
 * Quieter than the values beside it, so that the condition icons and the time stand out.
 */
const caption = { size: "label", color: "#9fb4d6", valign: "middle" } as const;

/**
 * One description serves both hero items, so a change here changes both. The side of 104 also fits
 * the lists: five cells and four gaps of 8 make 552, the exact width of heroList. In
 * selectHeroList the gap is 28, so four places take 500 of 552, and a fifth would not fit without
 * scrolling.
 */
const hero = part("common/HeroCell", [0, 0, 104, 104]);

/** A hero to choose from. Heroes who are away are marked. */
export const HeroListItem = buttonComponent({
  size: [104, 104],
  controllers: { button: ["up", "selected"], lock: ["away", "here"] },
  button: { press: "none" },
  children: {
    hero,
    veil: image("common/veil", [0, 0, 104, 104]),
    awayTxt: text([4, 36, 96, 32], { ...middle, text: "派遣中", size: "label", outline: "#0b1220" }),
    got: image("common/got", [20, 20, 64, 64]),
  },
  show: {
    veil: { lock: ["away"] },
    awayTxt: { lock: ["away"] },
    got: { button: ["selected"] },
  },
});

/** A place in the team. */
export const SelectHeroListItem = buttonComponent({
  size: [104, 104],
  controllers: { button: ["up", "selected"], lock: ["away", "here"], jiahao: ["filled", "empty"] },
  children: {
    hero,
    empty: image("common/emptyCell", [0, 0, 104, 104]),
    plus: image("common/plus", [32, 32, 40, 40], { alpha: 0.6 }),
  },
  show: { hero: { jiahao: ["filled"] }, empty: { jiahao: ["empty"] }, plus: { jiahao: ["empty"] } },
});

/** A condition for the team: a star or a camp. It is grey until the team meets it. */
export const RaceListItem = labelComponent({
  size: [56, 56],
  passive: true,
  children: {
    icon: loader([0, 0, 56, 56]),
    title: text([0, 4, 56, 52], { ...middle, size: "name", outline: "#5a2c00", outlineWidth: 3 }),
  },
});

/**
 * Six tabs stand 84 apart, with 18 between them: place 0 starts at 56 and place 5 at 56 + 84 * 5 =
 * 476, ending at 542 of 604. A seventh would end at 626, outside the dialog.
 */
const camp = (place: number) => part<typeof CampTab>("common/CampTab", [56 + 84 * place, 392, 66, 66]);

/** The player chooses the heroes for a task. */
export const TavernTaskView = component({
  size: [604, 980],
  children: {
    frame: dialogFrame([604, 980], "派遣英雄"),
    card: image("common/card", [26, 88, 552, 132]),
    showItem: part("common/ItemCell", [42, 100, 104, 104]),
    needTxt: text([168, 94, 160, 34], { ...caption, text: "派遣条件" }),
    raceList: list([166, 132, 250, 60], {
      item: "TavernNewView/RaceListItem",
      flow: "row",
      gap: [6, 0],
      scroll: "none",
      select: "none",
    }),
    clock: image("TavernNewView/clock", [430, 106, 34, 34]),
    timeTxt: text([472, 104, 100, 40], { ...strong, size: "name" }),
    labelCost: part<typeof CostLabel>("common/CostLabel", [428, 150, 140, 40]),

    selectHeroList: list([26, 240, 552, 108], {
      item: "TavernNewView/SelectHeroListItem",
      flow: "row",
      gap: [28, 0],
      align: "center",
      scroll: "none",
      select: "none",
    }),

    s1: camp(0),
    s2: camp(1),
    s3: camp(2),
    s4: camp(3),
    s5: camp(4),
    s6: camp(5),
    hollow: image("common/hollow", [18, 466, 568, 398]),
    heroList: list([26, 470, 552, 390], {
      item: "TavernNewView/HeroListItem",
      flow: "grid",
      columns: 5,
      gap: [8, 8],
      select: "none",
      margin: [0, 6, 0, 6],
      free: "common/freeCell",
    }),

    onKeyFightBtn: button("common/BlueButton", [26, 876, 270, 76], { title: "一键选择" }),
    fightBtn: button("common/GoldButton", [308, 876, 270, 76]),
  },
});
