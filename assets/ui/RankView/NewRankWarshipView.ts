import { component, list, part, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";
import { ownLine } from "./NewRankView.ts";
import type { Podium } from "./Podium.ts";

const [width, height] = [600, 960];

/** The ranking of power, to whose leaders others look up. */
export const NewRankWarshipView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "总战力"),
    podium: part<typeof Podium>("RankView/Podium", [20, 80, 560, 360]),
    leftTxt: text([150, 442, 190, 34], {
      ...{ text: "今日可膜拜", size: "label", color: "#cfe0ff", align: "right", valign: "middle" },
    }),
    lastworshiptime: text([350, 442, 100, 34], { size: "name", bold: true, valign: "middle" }),
    rankList: list([20, 478, 560, 366], {
      item: "RankView/NewRankItem",
      gap: [0, 6],
      margin: [8, 6, 8, 6],
      select: "none",
    }),
    ...ownLine,
  },
});
