/*
 * Lays out the points page of a theme: the score, the icons that lead to other activities, and the
 * list of gifts. `ThemeJumpIcon` also serves the row in `DropExchangeView`, so its size matters in
 * both places: here three icons of 100 with gaps of 4 fill the 308 of `jumpList` exactly, and
 * there three with gaps of -4 take 292 of 296.
 */
import { buttonComponent, component, holder, image, list, loader, text } from "#kit/layout/layout.ts";
import { taskRow } from "../common/taskRow.ts";

const strong = { bold: true, valign: "middle", outline: "#0b1220" } as const;

/** Leads to another activity of the theme. */
export const ThemeJumpIcon = buttonComponent({
  size: [100, 100],
  children: {
    plate: image("common/sign", [12, 0, 76, 78]),
    icon: loader([24, 11, 52, 52]),
    title: text([0, 72, 100, 28], { ...strong, size: "label", align: "center", fit: "shrink" }),
  },
});

/**
 * The width matches the 604 of `giftList`, which finds this row by its name in a string.
 */
export const ThemeScoreGiftItem = taskRow(604, 116);

/** The player gets points for everything that he does in a theme. The points unlock gifts. */
export const ThemeScoreGiftView = component({
  size: [640, 948],
  passive: true,
  children: {
    scene: image("ActivityTheme/scoreStage", [18, 6, 604, 326]),
    themeHero: holder([176, 292, 0, 0], { touchable: false, scale: 0.88 }),
    scorePlate: image("common/pillGold", [326, 18, 284, 50]),
    scoreTxt: text([340, 18, 256, 48], {
      ...strong,
      text: "我的积分 {count=0}",
      variables: true,
      size: "heading",
      color: "#ffe6a3",
      align: "center",
      fit: "shrink",
    }),
    hintTxt: text([326, 72, 284, 28], {
      ...strong,
      text: "参加主题活动就能攒积分",
      size: "label",
      color: "#cfe0ff",
      align: "center",
    }),
    jumpList: list([312, 110, 308, 216], {
      item: "ActivityTheme/ThemeJumpIcon",
      flow: "grid",
      columns: 3,
      gap: [4, 8],
      scroll: "none",
      select: "none",
    }),
    giftList: list([18, 344, 604, 600], {
      item: "ActivityTheme/ThemeScoreGiftItem",
      gap: [0, 8],
      margin: [0, 2, 0, 8],
      select: "none",
      fills: true,
      stick: "height",
    }),
  },
});
