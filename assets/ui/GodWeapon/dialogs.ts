import { button, component, holder, image, loader, part, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/** Presents a new weapon in shining light. */
export const GodWeaponLockView = component({
  size: [600, 820],
  children: {
    frame: dialogFrame([600, 820], "武器解锁"),
    hall: image("common/hollow", [24, 88, 552, 400]),
    lightBehind: holder([300, 300, 0, 0]),
    weaponImg: holder([300, 448, 0, 0], { scale: 1.02 }),
    lightBefore: holder([300, 320, 0, 0]),
    nameImg: loader([40, 100, 64, 64]),
    nameText: text([116, 100, 400, 64], {
      size: "title",
      outline: "#0b1220",
      outlineWidth: 4,
      ...strong,
    }),
    skillItem: part("common/SkillCell", [36, 510, 88, 88]),
    skillInfotText: text([140, 506, 424, 96], {
      size: "name",
      color: "#cfe0ff",
      valign: "middle",
      fit: "shrink",
    }),
    line: image("common/barGold", [36, 618, 528, 4]),
    attrTitle: text([36, 634, 528, 36], {
      text: "上阵后全队提升",
      size: "name",
      align: "center",
      ...strong,
    }),
    attrText: text([36, 672, 528, 90], { size: "heading", align: "center", lineSpacing: 6, bold: true }),
  },
});

/** Shown when the player has all weapons. */
export const GodWeaponOpenView = component({
  size: [560, 420],
  children: {
    frame: dialogFrame([560, 420], "全部解锁"),
    words: text([50, 96, 460, 180], {
      text: "五件超级武器已全部集齐！\n现在可以升级武器、强化技能与精炼，\n让它们成为战场上的王牌。",
      size: "heading",
      color: "#cfe0ff",
      align: "center",
      lineSpacing: 14,
      valign: "middle",
    }),
    okBtn: button("common/GoldButton", [170, 306, 220, 76], { title: "马上看看" }),
  },
});
