/*
 * Lays out a hero screen with four tabs on which equipment and medals stand directly beside the
 * hero, in a column of three at either side. It reuses the children of HeroStage and the dock for
 * its side button.
 */
import { button, component, part } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { EquipSlot } from "../common/heroCards.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import { dock, HeroStage, sideButton } from "./heroStage.ts";

export const DetailTabs = tabStrip(["升级", "升星", "血脉", "特训"], { tabWidth: 146, gap: 6 });
/**
 * The 4 has to agree with the titles above and with the pages "0" to "3" of the view.
 */
export const DetailFrame = tabbedFrame("HeroCultivate/DetailTabs", 4, "heroes");

const left = 18;
/**
 * Mirrors `left`: 526 + 96 = 622, which leaves 18 of 640.
 */
const right = 526;
const top = 164;
const pitch = 104;
const at = (x: number, line: number): Box => [x, top + line * pitch, 96, 96];
const wear = (box: Box, icon: string) =>
  part<typeof EquipSlot>("common/EquipSlot", box, { icon: `common/${icon}`, stick: "bottom" });
const atOnce = { inside: { title: { size: "name" } }, stick: "bottom" } as const;
const atOnceBox: Box = [230, 512, 180, 62];

// The explanations of the signs have to lie above everything else.
const { campTips, careerTips, ...stage } = HeroStage.children;

/**
 * The slot numbers differ from HeroDetailEquipPage: `equip3` is the clothes here but the core
 * there, so code that fills slots by number cannot treat both alike.
 */
export const NewHeroDetailView = component({
  size: [640, 1136],
  controllers: { page: ["0", "1", "2", "3"] },
  children: {
    frame: part<typeof DetailFrame>("HeroCultivate/DetailFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "英雄" } },
    }),
    ...stage,
    equip1: wear(at(left, 0), "weaponPlace"),
    equip2: wear(at(left, 1), "shoesPlace"),
    equip3: wear(at(right, 0), "clothesPlace"),
    equip4: wear(at(right, 1), "headPlace"),
    rune1: part("common/MedalSlot", at(left, 2), { stick: "bottom" }),
    rune2: part("common/MedalSlot", at(right, 2), { stick: "bottom" }),
    btnEquipAll: button("common/BlueButton", atOnceBox, { title: "一键穿戴", ...atOnce }),
    btnUnequipAll: button("common/SteelButton", atOnceBox, { title: "一键卸下", ...atOnce }),
    btnMore: sideButton("more", dock.right[1], "更多"),
    campTips,
    careerTips,
  },
});
