/*
 * Lays out a full screen with four pages in one component. The tabs drive the controller `page`,
 * and `show` gives the lists and buttons their pages. The quality buttons serve both the seats and
 * the souls. The fourth page has many children, so they belong to the group `own`, and a single
 * rule shows or hides them together.
 */
import { button, component, group, image, list, part, text } from "#kit/layout/layout.ts";
import type { Box, ChildOptions } from "#kit/layout/source.ts";
import type { SeatCell } from "./cells.ts";

/**
 * The base for the larger texts. Size and colour are added after it.
 */
const clear = { bold: true, outline: "#0b1220", valign: "middle" } as const;
/**
 * Adds size and colour to the base for titles inside a panel.
 */
const heading = { ...clear, size: "heading", color: "#cfe0ff" } as const;

/**
 * The order matters: a tab finds its page by its index here.
 */
const pages = ["seats", "souls", "rewards", "own"] as const;
/**
 * The tabs are 145 wide and 153 apart, so four of them run from 18 to 622. `index` must be from 0
 * to 3 and fit the title, since the page comes from `pages`.
 */
const pageTab = (index: number, title: string) =>
  button("common/TabButton", [18 + 153 * index, 82, 145, 58], { title, tab: ["page", pages[index]!] });

/** From the highest quality to the lowest. */
const qualityBox = (index: number): Box => [18 + 122 * index, 150, 116, 60];
/**
 * The index rises while the number in the child's name falls: index 0 is `btnQuality6` and index 4
 * is `btnQuality2`. The rules in `show` are generated from the same numbers, so another button
 * needs its number there too.
 */
const qualityButton = (index: number, title: string, color: string) =>
  button("common/SteelButton", qualityBox(index), { title, inside: { title: { color } } });
/**
 * Takes its x from the button's box, so it follows the button: 98 plus its width of 26 reaches 8
 * past the button's 116, and y 142 is 8 above the button's top. It starts hidden.
 */
const qualityDot = (index: number) =>
  image("common/redDot", [qualityBox(index)[0] + 98, 142, 26, 28], { visible: false });

/**
 * The area for lists under the quality buttons, which end at 210. The souls' list is 62 shorter
 * and ends at 884, which leaves room for the plate with the power at 894. The rewards' list starts
 * at 152, since the quality buttons are hidden on its page.
 */
const [top, bottom] = [220, 946];
/**
 * A child of the fourth page needs this option: without it, the rule for `own` wouldn't reach it
 * and it would stay visible on the other pages.
 */
const ofOwn: ChildOptions = { group: "own" };
/**
 * One line of the soul's bonuses, to the right of the card. The three lines are 44 apart and 34
 * high, and the last ends at 412, inside the panel that ends at 456.
 */
const bonus = (y: number) =>
  text([240, y, 366, 34], { ...clear, size: "name", color: "#cfe0ff", rich: true, ...ofOwn });

/**
 * The hall of the army souls: the seats, the player's own souls, the rewards for the first time on a seat, and the
 * player's own seat.
 */
export const ArmySoulView = component({
  size: [640, 1136],
  passive: true,
  controllers: { page: pages },
  children: {
    btnSeats: pageTab(0, "王位"),
    btnSouls: pageTab(1, "军魂"),
    btnRewards: pageTab(2, "奖励"),
    btnOwn: pageTab(3, "我的"),
    pageLine: image("common/barSteel", [0, 138, 640, 6]),
    btnQuality6: qualityButton(0, "红", "#ff8a7c"),
    btnQuality5: qualityButton(1, "橙", "#ffb860"),
    btnQuality4: qualityButton(2, "紫", "#d3a6ff"),
    btnQuality3: qualityButton(3, "蓝", "#8fd0ff"),
    btnQuality2: qualityButton(4, "绿", "#7fe0a0"),
    red6: qualityDot(0),
    red5: qualityDot(1),
    red4: qualityDot(2),
    red3: qualityDot(3),
    red2: qualityDot(4),

    playerList: list([18, top, 604, bottom - top], {
      item: "ArmySoul/SeatCell",
      flow: "grid",
      columns: 3,
      gap: [2, 10],
      select: "none",
      stick: "height",
    }),

    heroList: list([18, top, 604, bottom - top - 62], {
      item: "ArmySoul/SoulCard",
      flow: "grid",
      columns: 3,
      gap: [26, 8],
      margin: [6, 0, 6, 0],
      select: "none",
      stick: "height",
    }),
    powerPlate: image("common/pill", [160, bottom - 52, 320, 48], { stick: "bottom" }),
    powerTxt: text([170, bottom - 52, 300, 46], {
      ...clear,
      size: "heading",
      color: "#ffd36a",
      align: "center",
      stick: "bottom",
    }),
    changeBtn: button("common/BlueButton", [366, 1046, 124, 72], { title: "置换", stick: "bottom" }),
    helpBtn: button("common/BlueButton", [498, 1046, 124, 72], { title: "加成", stick: "bottom" }),

    rewardList: list([18, 152, 604, bottom - 152], {
      item: "ArmySoul/SoulRewardRow",
      gap: [0, 8],
      margin: [8, 6, 8, 6],
      select: "none",
      stick: "height",
    }),

    soulPanel: image("common/panelSteel", [18, 156, 604, 300], ofOwn),
    myCard: part<typeof SeatCell>("ArmySoul/SeatCell", [30, 168, 200, 270], { touchable: false, ...ofOwn }),
    soulTxt: text([240, 172, 366, 44], { ...clear, size: "title", ...ofOwn }),
    raceTxt: text([240, 220, 366, 60], { ...clear, size: "name", color: "#9fb4d6", ...ofOwn }),
    addAtt0: bonus(290),
    addAtt1: bonus(334),
    addAtt2: bonus(378),
    descPanel: image("common/hollow", [18, 468, 604, 132], ofOwn),
    descTxt: text([38, 478, 564, 112], {
      size: "name",
      color: "#cfe0ff",
      valign: "middle",
      lineSpacing: 8,
      ...ofOwn,
    }),
    lineupPanel: image("common/panelSteel", [18, 612, 604, 320], ofOwn),
    lineupTxt: text([38, 624, 564, 40], { ...heading, text: "守护阵容", ...ofOwn }),
    myHeroList: list([110, 674, 420, 240], {
      item: "common/HeroCell",
      flow: "grid",
      columns: 3,
      gap: [54, 14],
      scroll: "none",
      select: "none",
      touchable: false,
      ...ofOwn,
    }),
    noLineupTxt: text([60, 730, 520, 80], {
      text: "还没有设置守护阵容",
      size: "name",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
      ...ofOwn,
    }),
    own: group(),
  },
  show: {
    ...Object.fromEntries(
      [6, 5, 4, 3, 2].map((quality) => [`btnQuality${quality}`, { page: ["seats", "souls"] }]),
    ),
    playerList: { page: ["seats"] },
    heroList: { page: ["souls"] },
    powerPlate: { page: ["souls"] },
    powerTxt: { page: ["souls"] },
    changeBtn: { page: ["souls"] },
    helpBtn: { page: ["souls"] },
    rewardList: { page: ["rewards"] },
    own: { page: ["own"] },
  },
});
