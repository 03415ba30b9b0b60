/*
 * Lays out a dialog for choosing a difficulty and the row that shows one. A row has three
 * independent controllers: level picks the seal and the name, isSelect swaps the plain card for
 * the golden one, and isLock adds the lock with the required level. Level "0" has no page of its
 * own, because its name is the default text of nameTxt. The rows reuse PrizeCell from
 * ExpeditionMainView.ts by its path.
 */
import { button, buttonComponent, component, image, list, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

const strong = { bold: true, outline: "#2c1606", valign: "middle" } as const;
/**
 * The constant is a readonly tuple, so it is spread into a new array where the component takes its
 * size. Both card pictures use it as well and always fill the row.
 */
const size = [500, 178] as const;

/** A difficulty with the contents of its boxes. */
export const GradeSelectItemRender = buttonComponent({
  size: [...size],
  controllers: { level: ["0", "1", "2"], isSelect: ["0", "1"], isLock: ["0", "1"] },
  button: { press: "none" },
  children: {
    off: image("common/card", [0, 0, ...size]),
    on: image("common/cardGold", [0, 0, ...size]),
    seal0: image("ExpeditionView/won", [18, 16, 56, 56]),
    seal1: image("ExpeditionView/ahead", [18, 16, 56, 56]),
    seal2: image("ExpeditionView/now", [18, 16, 56, 56]),
    nameTxt: text([88, 20, 200, 46], { ...strong, text: "商路", size: "heading" }),
    lockSign: image("common/lock", [288, 26, 32, 32]),
    openTxt: text([320, 22, 162, 42], {
      ...strong,
      text: "{level=0}级开启",
      variables: true,
      size: "name",
      color: "#ffb8a8",
      align: "right",
    }),
    rewardList: list([18, 80, 464, 84], {
      item: "ExpeditionView/PrizeCell",
      flow: "row",
      gap: [10, 0],
      scroll: "none",
      select: "none",
      touchable: false,
    }),
  },
  show: {
    off: { isSelect: ["0"] },
    on: { isSelect: ["1"] },
    seal0: { level: ["0"] },
    seal1: { level: ["1"] },
    seal2: { level: ["2"] },
    lockSign: { isLock: ["1"] },
    openTxt: { isLock: ["1"] },
  },
  pages: { level: { "1": { nameTxt: { text: "荒漠" } }, "2": { nameTxt: { text: "绝境" } } } },
});

/**
 * The list is cut to exactly three rows: 3 × 178 + 2 × 12 = 558. It does not scroll, so a fourth
 * difficulty or a taller row needs a taller list and dialog.
 */
export const GradeSlectView = component({
  size: [560, 760],
  children: {
    frame: dialogFrame([560, 760], "古道远征"),
    gradeList: list([30, 94, 500, 558], {
      item: "ExpeditionView/GradeSelectItemRender",
      gap: [0, 12],
      scroll: "none",
      select: "none",
    }),
    btnBegin: button("common/GoldButton", [170, 664, 220, 72], { title: "出发" }),
  },
});
