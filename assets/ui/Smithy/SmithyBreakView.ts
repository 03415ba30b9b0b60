/*
 * Lays out the screen that remodels equipment and the dialog that reports a breakthrough. A dial
 * at the top and four tracks below it show the same four parts, and the panel beneath compares the
 * present values on the left with the next ones on the right. The controller c2 decides about the
 * right side: at "growing" the next values, the costs and the button show, and at "highest" a
 * single text takes their place. The present values stay in both cases.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, image, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { CostLabel } from "../common/costs.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { GreenBar } from "../common/values.ts";
import { dialogFrame, placeAir } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

export const RemodelTabs = tabStrip([""], { tabWidth: 150 });
/**
 * The first argument names the strip exported above, and 1 is its number of tabs.
 */
export const RemodelFrame = tabbedFrame("Smithy/RemodelTabs", 1, "forge");

/** The progress of remodelling one part's equipment towards the next breakthrough. */
export const TrackPanel = component({
  size: [143, 90],
  passive: true,
  controllers: { next: ["no", "yes"] },
  children: {
    plate: image("common/card", [0, 0, 143, 90]),
    plateOn: image("common/cardGold", [0, 0, 143, 90]),
    icon: loader([12, 10, 36, 36]),
    nameTxt: text([54, 8, 84, 40], { size: "name", ...strong }),
    bar: part<typeof GreenBar>("common/GreenBar", [11, 50, 121, 26]),
  },
  show: { plateOn: { next: ["yes"] } },
});

/** The tracks from left to right, as their panels stand below the furnace. */
const tracks = row([18, 556, 604, 90], ["*", "*", "*", "*"], 10.5);
/**
 * The place counts from the left and is not the number in the child name: btnItem3 stands at place
 * 2 and btnItem2 at place 3. The resulting order of armor, boots, sword and helmet is the same as
 * clockwise around the dial from the top.
 */
const track = (place: number, sign: string) =>
  part<typeof TrackPanel>("Smithy/TrackPanel", tracks[place]!, {
    inside: { icon: { icon: `Smithy/${sign}` } },
    stick: "bottom",
  });

/** The dial hangs above the mouth of the furnace. Its hand points to the track that comes next. */
const dial = [320, 168] as const;
/**
 * Takes the offset of the sign's middle from the middle of the dial, with y growing downwards, and
 * subtracts half of the 30 by 30 picture. The armor at 0, -58 has its middle at 320, 110 and its
 * box at 305, 95. The dial and its hand are placed from the same point, so they move together with
 * the signs.
 */
const signOnDial = (sign: string, x: number, y: number) =>
  image(`Smithy/${sign}`, [dial[0] + x - 15, dial[1] + y - 15, 30, 30]);

const compared: Box = [18, 656, 604, 146];
/**
 * The gap of 52 leaves 276 for each half: now spans 18 to 294 and next 346 to 622. The arrow, 44
 * wide at 300, stands in that gap by its own numbers and does not follow a change here.
 */
const [now, next] = row(compared, ["*", "*"], 52);
const lineOf = ([x, y, width]: Box, index: number): Box => [x + 18, y + 8 + 42 * index, width - 22, 40];
/**
 * Accepts undefined because an entry taken from the result of row may be undefined for the
 * compiler. The spread of strong stands last, so a key in it wins over the same key written before
 * it.
 */
const line = (box: Box | undefined, index: number, color = "#eaf1ff") =>
  text(lineOf(box!, index), { size: "label", color, fit: "shrink", stick: "bottom", ...strong });

/**
 * The text highestTxt fills the whole box of next, the same ground as txtLv1, txtAtt1 and txtAdd1,
 * so the two sets need opposite pages of c2. A new child that belongs to the next level needs its
 * own "growing" entry under show, or it stays visible at the highest level.
 */
export const SmithyBreakView = component({
  size: [640, 1136],
  controllers: { page: ["remodel"], c1: ["clothes", "shoes", "weapons", "head"], c2: ["growing", "highest"] },
  children: {
    frame: part<typeof RemodelFrame>("Smithy/RemodelFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "装备改造" } },
    }),
    scene: loader([0, -34, 640, 988], {
      url: "ui_di_bgc_003_jpg",
      sizing: "fill",
      valign: "top",
      stick: "height",
    }),
    air: placeAir("forge"),
    helpBtn: button("common/HelpButton", [562, 80, 60, 62]),
    hint: text([18, 34, 240, 40], {
      text: "全体英雄在战斗中生效",
      size: "label",
      color: "#cfe0ff",
      outline: "#0b1220",
      ...strong,
    }),
    dial: image("Smithy/dial", [dial[0] - 88, dial[1] - 88, 176, 178]),
    signArmor: signOnDial("armor", 0, -58),
    signBoots: signOnDial("boots", 58, 0),
    signSword: signOnDial("sword", 0, 58),
    signHelmet: signOnDial("helmet", -58, 0),
    rollImg: image("Smithy/hand", [dial[0] - 40, dial[1] - 40, 80, 80], { pivot: [0.5, 0.5] }),
    btnItem0: track(0, "armor"),
    btnItem1: track(1, "boots"),
    btnItem3: track(2, "sword"),
    btnItem2: track(3, "helmet"),

    comparedBox: image("common/panel", compared, { stick: "bottom" }),
    txtLv0: line(now, 0, "#9fb4d6"),
    txtAtt0: line(now, 1),
    txtAdd0: line(now, 2),
    arrow: image("Smithy/arrowSteel", [300, 706, 44, 44], { stick: "bottom" }),
    txtLv1: line(next, 0, "#9fb4d6"),
    txtAtt1: line(next, 1, "#62dc9f"),
    txtAdd1: line(next, 2),
    highestTxt: text(next!, {
      text: "已达到最高等级",
      size: "name",
      color: "#ffd36a",
      align: "center",
      stick: "bottom",
      ...strong,
    }),

    cost0: part<typeof CostLabel>("common/CostLabel", [172, 812, 140, 42], { stick: "bottom" }),
    cost1: part<typeof CostLabel>("common/CostLabel", [340, 812, 140, 42], { stick: "bottom" }),
    btnYes: button("common/GoldButton", [180, 862, 280, 78], { title: "改造", stick: "bottom" }),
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

/**
 * Rows of 48 start 56 apart: index 0 at 196 and index 3 at 364, which ends at 412. That keeps 10
 * free above and below within the hollow from 186 to 422, so four rows are the most it holds.
 */
const gain = (index: number) =>
  text([44, 196 + 56 * index, 472, 48], { size: "label", align: "center", fit: "shrink", ...strong });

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
