/*
 * Declares the outer recruitment screen: a frame with three tabs, a background and a loader that
 * holds the page of the chosen tab.
 */
import { component, loader, part } from "#kit/layout/layout.ts";
import { placeAir } from "../common/frames.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";

/**
 * The captions stand in the order of the pages career, camp and rift. A further tab needs a
 * caption here, a higher count in RecruitmentFrame and a page name.
 */
export const RecruitmentTabs = tabStrip(["职业招募", "阵营招募", "时空裂缝"], { tabWidth: 150 });
export const RecruitmentFrame = tabbedFrame("RecruitmentView/RecruitmentTabs", 3, "recruitment");

/** The recruitment. "viewStack" creates a page anew whenever the player chooses its tab. */
export const RecruitmentMainView = component({
  size: [640, 1136],
  controllers: { page: ["career", "camp", "rift"] },
  children: {
    frame: part("RecruitmentView/RecruitmentFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "招募" } },
    }),
    bg: loader([0, 0, 640, 948], { url: "zhaomu_hall_jpg", sizing: "fill", valign: "top", stick: "height" }),
    air: placeAir("recruitment"),
    viewStack: loader([0, 0, 640, 950], { sizing: "stretch", stick: "height" }),
  },
});
