/*
 * Lays out the tips for a chip and the two dialogs that convert or upgrade it. Both dialogs spread
 * the same sides and build their costs with prices, so they differ mainly in height, buttons and
 * controller. The tips window has a flexible middle: its list follows the height while the buttons
 * hold to the bottom edge. The helper inFights is exported and cores.ts uses it as well, so this
 * module must not import cores.ts in turn.
 */
import { column, row } from "#kit/layout/boxes.ts";
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemCell } from "../common/cells.ts";
import type { CostLabel } from "../common/costs.ts";
import { dialogFrame, type TipsFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/** The dialogs about a hero's chip. */

const framed = (height: number, title: string) => dialogFrame([560, height], title);
/** Explains why the hero's own attributes do not change. */
export const inFights = (box: Box, align: "left" | "center" = "center") =>
  text(box, { text: "属性在战斗中生效，不计入战力", size: "note", color: "#9fb4d6", align });
const cost = (box: Box) => part<typeof CostLabel>("common/CostLabel", box);
/**
 * Keeps the three buttons of HeroDetailGemTips at the lower edge when the window's height changes.
 */
const low = { stick: "bottom" } as const;

/**
 * Two lines of buttons, each (150 - 8) / 2 = 71 high, starting at y 226 and y 305.
 */
const [above, below] = column([24, 226, 432, 150], ["*", "*"], 8);
/**
 * The upper line is cut into two boxes of (432 - 16) / 2 = 208, while btnReset takes the full 432
 * below.
 */
const [convertBox, upgradeBox] = row(above!, ["*", "*"], 16);

export const GemLine = component({
  size: [420, 35],
  passive: true,
  children: { title: text([0, 0, 420, 34], { size: "name", color: "#cfe0ff", valign: "middle" }) },
});

/**
 * The list is 60 high here, room for one whole GemLine of 35. It does not scroll, so further lines
 * show only if the window grows; the list then stretches with it and the buttons move down.
 */
export const HeroDetailGemTips = component({
  size: [480, 393],
  children: {
    frame: part<typeof TipsFrame>("common/TipsFrame", [0, 0, 480, 393]),
    item: part<typeof ItemCell>("common/ItemCell", [24, 22, 104, 104]),
    nameTxt: text([146, 34, 310, 40], { size: "button", ...strong }),
    levelTxt: text([146, 74, 310, 30], { size: "label", color: "#9fb4d6", valign: "middle" }),
    hint: inFights([146, 104, 310, 28], "left"),
    list: list([30, 146, 420, 60], {
      item: "HeroCultivate/GemLine",
      scroll: "none",
      select: "none",
      stick: "height",
    }),
    btnConvert: button("common/BlueButton", convertBox!, { title: "转换", ...low }),
    btnUpgrade: button("common/GoldButton", upgradeBox!, { title: "升级", ...low }),
    btnReset: button("common/SteelButton", below!, { title: "重置", ...low }),
  },
});

/** A chip before or after a change. */
export const GemSide = component({
  size: [220, 250],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 220, 250]),
    item: part<typeof ItemCell>("common/ItemCell", [58, 16, 104, 104]),
    nameTxt: text([8, 126, 204, 34], { size: "name", align: "center", ...strong }),
    gains: text([8, 164, 204, 76], { size: "label", lineSpacing: 5, align: "center" }),
  },
});

/**
 * The sides are symmetrical in a window 560 wide: 30 + 220 = 250 on the left, 560 - 530 = 30 on
 * the right, with the arrow's middle at 280.
 */
const sides = {
  present: part<typeof GemSide>("HeroCultivate/GemSide", [30, 96, 220, 250]),
  arrow: image("common/arrow", [256, 196, 48, 48]),
  result: part<typeof GemSide>("HeroCultivate/GemSide", [310, 96, 220, 250]),
  hint: inFights([30, 354, 500, 28]),
};
const prices = (y: number) => ({ cost1: cost([110, y, 170, 40]), cost2: cost([310, y, 170, 40]) });

/**
 * Before a conversion, btnConvert stands alone in the middle. On the page yes it moves to x 40 and
 * shrinks to 230, ending at 270, which leaves a gap of 20 before btnSave at 290. Without that
 * entry in pages the two buttons would overlap.
 */
export const HeroDetailGemConvertView = component({
  size: [560, 548],
  controllers: { converted: ["no", "yes"] },
  children: {
    frame: framed(548, "芯片转换"),
    ...sides,
    ...prices(386),
    btnConvert: button("common/GoldButton", [160, 438, 240, 76], { title: "转换" }),
    btnSave: button("common/GoldButton", [290, 438, 230, 76], { title: "保存" }),
  },
  show: { btnSave: { converted: ["yes"] } },
  pages: { converted: { yes: { btnConvert: { x: 40, width: 230 } } } },
});

/**
 * The extra 60 in height makes room for ckLock, which pushes the costs from y 386 to y 444. The
 * upgrade buttons share one box, and lock decides which of them shows. Nothing here ties ckLock to
 * that controller, so window code has to switch it.
 */
export const HeroDetailGemUpgradeView = component({
  size: [560, 608],
  controllers: { lock: ["no", "yes"] },
  children: {
    frame: framed(608, "芯片升级"),
    ...sides,
    ckLock: button("common/CheckButton", [170, 386, 260, 50], { title: "保留属性类型" }),
    ...prices(444),
    btnUpgrade: button("common/GoldButton", [160, 498, 240, 76]),
    btnUpgrade2: button("common/GoldButton", [160, 498, 240, 76], { title: "锁定升级" }),
  },
  show: { btnUpgrade: { lock: ["no"] }, btnUpgrade2: { lock: ["yes"] } },
});
