import { component, part } from "#kit/layout/layout.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";

export const FogTowerTabs = tabStrip(["迷宫", "矿山", "赛季", "图鉴"]);
export const FogTowerFrame = tabbedFrame("FogTower/FogTowerTabs", 4, "fogTower");

/** The pages are added between the background of the frame and its tabs. */
export const FogTowerMainView = component({
  size: [640, 1136],
  passive: true,
  children: {
    frame: part<typeof FogTowerFrame>("FogTower/FogTowerFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "沙雕大冒险" } },
    }),
  },
});
