/*
 * Stacks a podium, a list of the shared ranking rows and the own line. Scaled by 0.92, the podium
 * is about 372 high and ends near 458, just above the list at 464.
 */
import { component, list, part } from "#kit/layout/layout.ts";
import type { Podium } from "../CommonPlus/podium.ts";
import { dialogFrame } from "../common/frames.ts";
import { ownLine } from "./NewRankView.ts";

/**
 * Must equal the size in NewRankView.ts, because ownLine is placed by it.
 */
const [width, height] = [600, 960];

/** The ranking by power. Players can worship its leaders. */
export const NewRankWarshipView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "总战力"),
    podium: part<typeof Podium>("CommonPlus/Podium", [22, 86, 604, 404], { scale: 0.92 }),
    rankList: list([20, 464, 560, 380], {
      item: "RankView/NewRankItem",
      gap: [0, 6],
      margin: [8, 6, 8, 6],
      select: "none",
    }),
    ...ownLine,
  },
});
