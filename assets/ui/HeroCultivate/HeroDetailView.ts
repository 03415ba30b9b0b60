/*
 * Lays out the hero screen with six tabs, and the two panels of 604 by 372 for equipment and
 * medals. The screen takes the children of HeroStage and adds skills and side buttons. The panels
 * are built from helpers that return several related children for one column, which are then
 * listed singly to control what lies above what.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, image, part, shape, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { EquipSlot } from "../common/heroCards.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import { dock, HeroStage, sideButton } from "./heroStage.ts";

export const HeroTabs = tabStrip(["升级", "装备", "升星", "勋章", "血脉", "特训"], { tabWidth: 96 });
/**
 * The 6 has to match the number of titles in HeroTabs and the pages "0" to "5" of HeroDetailView.
 * The strip itself is found by its path.
 */
export const HeroFrame = tabbedFrame("HeroCultivate/HeroTabs", 6, "heroes");

/**
 * The columns at 4 and 506 leave a margin of 4 on both sides, as 506 + 130 = 636 of 640.
 */
const skill = (x: number, y: number) =>
  button("HeroCultivate/SkillButton", [x, y, 130, 112], { stick: "bottom" });
/**
 * The two tips are taken out so that they can be added again as the last children, above the
 * skills. Writing them again after a full spread would not do, because a key keeps its first
 * position in an object.
 */
const { campTips, careerTips, ...stage } = HeroStage.children;

export const HeroDetailView = component({
  size: [640, 1136],
  controllers: { page: ["0", "1", "2", "3", "4", "5"] },
  children: {
    frame: part<typeof HeroFrame>("HeroCultivate/HeroFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "英雄" } },
    }),
    ...stage,
    skillItem0: skill(4, 162),
    skillItem1: skill(506, 162),
    skillItem2: skill(4, 278),
    skillItem3: skill(506, 278),
    btnLock: sideButton("unlock", dock.left[2], "锁定"),
    btnSkin: sideButton("skin", dock.right[1], "皮肤"),
    campTips,
    careerTips,
  },
});

// The hero's equipment

const panel = image("common/panel", [0, 0, 604, 372], { stick: ["width", "height"] });
/**
 * Four places of 96 and three gaps of 56 fill the 552 exactly.
 */
const places = row([26, 18, 552, 96], [96, 96, 96, 96], 56);
/**
 * Matched to `places` by index, not by the number of the slot: the third caption, the helmet,
 * belongs to `equip4`.
 */
const captions = ["枪械", "战靴", "头盔", "战甲"];
const place = (box: Box, icon: string) =>
  part<typeof EquipSlot>("common/EquipSlot", box, { icon: `common/${icon}` });
/**
 * Starts 2 below the slot of 96 and ends at 142, above the plates at 150.
 */
const caption = (index: number) => {
  const [x, y, width] = places[index]!;
  return text([x, y + 98, width, 26], {
    text: captions[index]!,
    size: "note",
    color: "#9fb4d6",
    align: "center",
    valign: "middle",
  });
};

/** A core or a chip, with its benefits for the hero. */
const explained = (x: number) => ({
  plate: image("common/hollow", [x, 150, 272, 128], { touchable: true }),
  name: text([x + 116, 158, 148, 30], { size: "label", bold: true, valign: "middle", fit: "shrink" }),
  gains: text([x + 116, 190, 148, 80], { size: "note", lineSpacing: 3, color: "#cfe0ff", fit: "shrink" }),
});
/**
 * Two columns of 272 with margins of 22 and a gap of 16. The slots at 32 and 320 repeat these
 * positions plus 10, so they must move along.
 */
const [core, chip] = [explained(22), explained(310)];

/**
 * Each plate precedes its slot and texts, or it would cover them. The two buttons at the bottom
 * share one box, and no controller here chooses between them, so their visibility has to be set
 * from outside.
 */
export const HeroDetailEquipPage = component({
  size: [604, 372],
  children: {
    panel,
    equip1: place(places[0]!, "weaponPlace"),
    equip2: place(places[1]!, "shoesPlace"),
    equip4: place(places[2]!, "headPlace"),
    equip5: place(places[3]!, "clothesPlace"),
    caption1: caption(0),
    caption2: caption(1),
    caption3: caption(2),
    caption4: caption(3),
    corePlate: core.plate,
    equip3: place([32, 166, 96, 96], "corePlace"),
    coreName: core.name,
    coreGains: core.gains,
    chipPlate: chip.plate,
    equip6: place([320, 166, 96, 96], "chipPlace"),
    chipName: chip.name,
    chipGains: chip.gains,
    btnEquipAll: button("common/GoldButton", [182, 292, 240, 68], { title: "一键穿戴" }),
    btnUnequipAll: button("common/SteelButton", [182, 292, 240, 68], { title: "一键卸下" }),
  },
});

// The hero's medals

const medal = (x: number) => ({
  area: shape([x, 20, 272, 320], { alpha: 0, touchable: true }),
  slot: part("common/MedalSlot", [x + 88, 40, 96, 96]),
  name: text([x, 146, 272, 34], { size: "name", bold: true, align: "center", valign: "middle" }),
  gains: text([x + 10, 184, 252, 150], { size: "note", lineSpacing: 4, color: "#cfe0ff", align: "center" }),
});
/**
 * The same columns as for core and chip. The transparent touch area comes before the medal slot in
 * the list below, so the slot lies above it.
 */
const [first, second] = [medal(22), medal(310)];

export const HeroDetailMedalPage = component({
  size: [604, 372],
  children: {
    panel,
    area1: first.area,
    rune1: first.slot,
    name1: first.name,
    gains1: first.gains,
    area2: second.area,
    rune2: second.slot,
    name2: second.name,
    gains2: second.gains,
  },
});
