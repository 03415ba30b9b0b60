import { row } from "#kit/layout/boxes.ts";
import { button, component, image, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { CostLabel } from "../common/costs.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { GreenBar } from "../common/values.ts";
import { dialogFrame } from "../common/frames.ts";

export const RemodelTabs = tabStrip([""], { tabWidth: 150 });
export const RemodelFrame = tabbedFrame("Smithy/RemodelTabs", 1, "forge");

const strong = { bold: true, valign: "middle" } as const;

/** How far the equipment of one part has been remodelled on its way to the next breakthrough. */
export const TrackPanel = component({
  size: [168, 128],
  passive: true,
  controllers: { next: ["no", "yes"] },
  children: {
    plate: image("common/card", [0, 0, 168, 128]),
    plateOn: image("common/cardGold", [0, 0, 168, 128]),
    icon: loader([14, 12, 48, 48]),
    nameTxt: text([68, 12, 92, 46], { size: "name", ...strong }),
    bar: part<typeof GreenBar>("common/GreenBar", [14, 74, 140, 28]),
  },
  show: { plateOn: { next: ["yes"] } },
});

const middle = [320, 344] as const;
const track = (x: number, y: number, sign: string) =>
  part<typeof TrackPanel>("Smithy/TrackPanel", [middle[0] + x - 84, middle[1] + y - 64, 168, 128], {
    inside: { icon: { icon: `Smithy/${sign}` } },
    stick: "middle",
  });

const [now, next] = row([18, 620, 604, 164], ["*", "*"], 48);
const lineOf = ([x, y, width]: Box, index: number): Box => [x + 18, y + 14 + 44 * index, width - 36, 42];
const line = (box: Box | undefined, index: number, color = "#eaf1ff") =>
  text(lineOf(box!, index), { size: "label", color, fit: "shrink", stick: "bottom", ...strong });

export const SmithyBreakView = component({
  size: [640, 1136],
  controllers: { page: ["remodel"], c1: ["clothes", "shoes", "weapons", "head"], c2: ["growing", "highest"] },
  children: {
    frame: part<typeof RemodelFrame>("Smithy/RemodelFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "装备改造" } },
    }),
    scene: loader([0, 0, 640, 954], {
      url: "ui_di_bgc_003_jpg",
      sizing: "fill",
      valign: "top",
      stick: "height",
    }),
    helpBtn: button("common/HelpButton", [562, 86, 60, 62]),
    hint: text([18, 86, 530, 40], {
      text: "全体英雄在战斗中生效",
      size: "label",
      color: "#cfe0ff",
      ...strong,
    }),
    rollImg: image("Smithy/dial", [middle[0] - 110, middle[1] - 110, 220, 220], {
      pivot: [0.5, 0.5],
      stick: "middle",
    }),
    btnItem0: track(0, -190, "armor"),
    btnItem1: track(210, 0, "boots"),
    btnItem3: track(0, 190, "sword"),
    btnItem2: track(-210, 0, "helmet"),

    nowBox: image("common/panel", now!, { stick: "bottom" }),
    txtLv0: line(now, 0, "#ffd36a"),
    txtAtt0: line(now, 1),
    txtAdd0: line(now, 2, "#9fb4d6"),
    arrow: image("Smithy/arrow", [289, 680, 62, 42], { stick: "bottom" }),
    nextBox: image("common/panel", next!, { stick: "bottom" }),
    txtLv1: line(next, 0, "#ffd36a"),
    txtAtt1: line(next, 1, "#62dc9f"),
    txtAdd1: line(next, 2, "#9fb4d6"),
    highestTxt: text(next!, {
      text: "已达到最高等级",
      size: "name",
      color: "#ffd36a",
      align: "center",
      stick: "bottom",
      ...strong,
    }),

    cost0: part<typeof CostLabel>("common/CostLabel", [172, 802, 140, 42], { stick: "bottom" }),
    cost1: part<typeof CostLabel>("common/CostLabel", [340, 802, 140, 42], { stick: "bottom" }),
    btnYes: button("common/GoldButton", [180, 858, 280, 78], { title: "改造", stick: "bottom" }),
  },
  show: {
    arrow: { c2: ["growing"] },
    txtLv1: { c2: ["growing"] },
    txtAtt1: { c2: ["growing"] },
    txtAdd1: { c2: ["growing"] },
    highestTxt: { c2: ["highest"] },
    cost0: { c2: ["growing"] },
    cost1: { c2: ["growing"] },
    btnYes: { c2: ["growing"] },
  },
});

const gain = (index: number) =>
  text([44, 196 + 56 * index, 472, 48], { size: "label", fit: "shrink", ...strong });

export const SmithyBreakDetailView = component({
  size: [560, 450],
  children: {
    frame: dialogFrame([560, 450], "改造突破"),
    titleTxt: text([40, 88, 480, 42], { size: "button", align: "center", rich: true, ...strong }),
    addAttTxt: text([40, 134, 480, 42], { size: "name", color: "#ffd36a", align: "center", ...strong }),
    hollow: image("common/hollow", [28, 186, 504, 236]),
    addTxt0: gain(0),
    addTxt1: gain(1),
    addTxt2: gain(2),
    addTxt3: gain(3),
  },
});
