/*
 * Lays out two cards about a player: a full one with equipment and actions, and a short one with
 * only a grid of heroes. Both spread the same `player` block, so the head of the card stays alike
 * in both. In the full card `type` changes only the height of the hero list, to make room for a
 * row of officer buttons; it does not show or hide those buttons. Some children share a box, such
 * as addBtn and sentTxt, and only one of such a pair can be seen properly at a time.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import type { HeroCell, SmallCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { strong } from "../common/looks.ts";

const quiet = "#9fb4d6";

// A hero

const cells = { y: 50, size: 56, gap: 8 };
/**
 * One step is a cell plus its gap, 56 + 8 = 64, so the medals stand at 402 and 466 and end at 522.
 * The equipment list ends at 132 + 248 = 380, which is room for four cells (4 * 56 + 3 * 8 = 248)
 * and leaves 22 before the first medal.
 */
const medal = (place: number) =>
  part<typeof SmallCell>("common/SmallCell", [402 + place * 64, cells.y, cells.size, cells.size]);

/** A hero with its equipment and, set apart, its medals. */
export const PlayerHeroItem = component({
  size: [544, 122],
  controllers: { rank: ["empty", "hero"] },
  children: {
    card: image("common/card", [0, 0, 544, 124]),
    hero: part<typeof HeroCell>("common/HeroCell", [12, 10, 104, 104], { scale: 0.96 }),
    nameText: text([132, 8, 360, 36], { size: "name", ...strong }),
    more: image("common/next", [504, 12, 28, 28]),
    equipList: list([132, cells.y, 248, cells.size], {
      item: "common/SmallCell",
      flow: "row",
      gap: [cells.gap, 0],
      scroll: "none",
      select: "none",
    }),
    equip1: medal(0),
    equip2: medal(1),
  },
  show: {
    hero: { rank: ["hero"] },
    more: { rank: ["hero"] },
    equipList: { rank: ["hero"] },
    equip1: { rank: ["hero"] },
    equip2: { rank: ["hero"] },
  },
});

/** A hero of a lineup about which nothing more is known. */
export const PlayerHeroItem2 = component({
  size: [128, 142],
  controllers: { rank: ["empty", "hero"] },
  children: {
    hero: part<typeof HeroCell>("common/HeroCell", [12, 0, 104, 104]),
    nameText: text([0, 108, 128, 30], { size: "label", align: "center", valign: "middle", fit: "shrink" }),
  },
  show: { hero: { rank: ["hero"] } },
});

// The player

const fact = (y: number, label: string) =>
  text([202, y, 236, 28], { text: label, variables: true, size: "label", color: quiet, valign: "middle" });

/**
 * Positions assume a view 600 wide, as both users are: the card runs from 28 to 572.
 */
const player = {
  card: image("common/card", [28, 92, 544, 172]),
  face: part<typeof FacePanel>("common/FacePanel", [62, 124, 92, 92], { scale: 1.15 }),
  nameText: text([202, 100, 236, 42], { size: "heading", ...strong, fit: "shrink" }),
  powerSign: image("LookupInfoView/power", [200, 144, 36, 36]),
  fightValueText: text([242, 142, 196, 40], {
    size: "heading",
    ...strong,
    color: "#ffd36a",
    fit: "shrink",
  }),
  idText: fact(188, "编号：{id}"),
  teamText: fact(218, "军团：{team}"),
};

/**
 * Two equal boxes: (500 - 24) / 2 = 238 each, at x = 50 and x = 312.
 */
const [blackBox, addBox] = row([50, 844, 500, 72], ["*", "*"], 24);
/**
 * The officer row starts at 766. On the "officer" page the hero list is 478 tall and ends at 276 +
 * 478 = 754, so it stays clear; at its plain height of 554 it would reach 830 and cover the row.
 */
const [leadBox, kickBox, rankBox] = row([28, 766, 544, 62], ["*", "*", "*"], 12);
/**
 * Reaches into the button to set a smaller title, as three buttons share the width.
 */
const small = { inside: { title: { size: "name" } } } as const;

/** The officers of the guild also find the actions for a member here. */
export const PlayerInfoView = component({
  size: [600, 946],
  tallAs: ["heroList"],
  controllers: { type: ["plain", "officer"] },
  children: {
    frame: dialogFrame([600, 946], "指挥官名片"),
    ...player,
    figure: holder([500, 248, 0, 0], { scale: 0.52, touchable: false }),
    heroList: list([28, 276, 544, 554], {
      item: "LookupInfoView/PlayerHeroItem",
      gap: [0, 10],
      select: "none",
    }),
    btnKickGuild: button("common/SteelButton", kickBox!, { title: "请出军团", ...small }),
    btnUpgradeOfficer: button("common/BlueButton", rankBox!, { title: "升为营长", ...small }),
    btnDropMember: button("common/BlueButton", rankBox!, { title: "降为成员", ...small }),
    btnAppointCommander: button("common/BlueButton", leadBox!, { title: "移交团长", ...small }),
    blackBtn: button("common/SteelButton", blackBox!, { title: "屏蔽" }),
    sentTxt: text(addBox!, {
      text: "好友申请已发送",
      size: "name",
      color: quiet,
      align: "center",
      valign: "middle",
    }),
    addBtn: button("common/GoldButton", addBox!, { title: "加为好友" }),
  },
  pages: { type: { officer: { heroList: { height: 478 } } } },
});

/**
 * The grid is exactly full: 3 * 128 + 2 * 40 = 464. Two rows take 2 * 142 + 8 = 292 of the 296, so
 * a wider cell or gap needs a wider list.
 */
export const PlayerLookInfoView = component({
  size: [600, 600],
  tallAs: ["heroList"],
  children: {
    frame: dialogFrame([600, 600], "指挥官名片"),
    ...player,
    heroList: list([68, 284, 464, 296], {
      item: "LookupInfoView/PlayerHeroItem2",
      flow: "grid",
      columns: 3,
      gap: [40, 8],
      select: "none",
    }),
  },
});
