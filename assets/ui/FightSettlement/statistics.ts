/*
 * Builds the dialog that compares the heroes of two sides. The side function makes one column with
 * a head, a name, a level and a list of StatisticsItem, and each of those rows holds a HurtBar.
 * The view places two such columns and adds the marks of the winner and the two tabs.
 */
import {
  button,
  buttonComponent,
  component,
  image,
  list,
  part,
  progressComponent,
  text,
} from "#kit/layout/layout.ts";
import type { HeroCell } from "../common/cells.ts";
import type { FacePanel } from "../common/heads.ts";
import { dialogFrame } from "../common/frames.ts";

/** The statistics of both sides side by side. Each hero has a bar for its share. */

const valueBar = (color: string) =>
  progressComponent({
    size: [154, 16],
    passive: true,
    children: {
      track: image("common/barTrack", [0, 0, 154, 16]),
      bar: image(`common/bar${color}`, [3, 3, 148, 10]),
    },
  });

/**
 * Rows find this bar by the path "FightSettlement/HurtBar", so the export name must match it.
 */
export const HurtBar = valueBar("Red");

/**
 * Only even rows have a band, which gives the list its stripes. The gold card comes after the band
 * and covers it when the best hero is in an even row.
 */
export const StatisticsItem = buttonComponent({
  size: [276, 96],
  controllers: { double: ["even", "odd"], mvp: ["no", "yes"] },
  button: { press: "none" },
  children: {
    band: image("common/hollow", [0, 2, 276, 92]),
    best: image("common/cardGold", [0, 2, 276, 92]),
    card: part<typeof HeroCell>("common/HeroCell", [10, 8, 104, 104], { scale: 0.76, touchable: false }),
    labelValue: text([104, 14, 158, 36], { size: "heading", bold: true, valign: "middle", fit: "shrink" }),
    pgbValue: part<typeof HurtBar>("FightSettlement/HurtBar", [104, 58, 154, 16]),
    crown: image("FightSettlement/crown", [236, -4, 36, 36]),
  },
  show: { band: { double: ["even"] }, best: { mvp: ["yes"] }, crown: { mvp: ["yes"] } },
});

/**
 * The list runs from 180 to 786 and ends above the tabs at 802. Six rows need 6 * 96 + 5 * 4 = 596
 * of its 606.
 */
const side = (x: number, color: string, y = 92, width = 276) => ({
  item: part<typeof FacePanel>("common/FacePanel", [x + 4, y, 92, 92], { scale: 0.8 }),
  name: text([x + 92, y + 2, width - 96, 36], {
    size: "name",
    bold: true,
    color,
    valign: "middle",
    fit: "shrink",
  }),
  level: text([x + 92, y + 38, 130, 30], {
    text: "{level=1}级",
    variables: true,
    size: "note",
    color: "#9fb4d6",
    valign: "middle",
  }),
  list: list([x, y + 88, width, 606], {
    item: "FightSettlement/StatisticsItem",
    gap: [0, 4],
    select: "none",
  }),
});

const self = side(20, "#8fd0ff");
const other = side(304, "#ffab9f");
/**
 * Shares the line of the level text. Both marks stand 202 from the left edge of their column.
 */
const win = (x: number) =>
  text([x, 130, 66, 30], { text: "胜利", size: "label", bold: true, color: "#ffd36a", valign: "middle" });

/**
 * The tabs set cType, but no show rule here depends on it, so the lists change only when code
 * refills them.
 */
export const FightSettlementDetailView = component({
  size: [600, 886],
  controllers: { cType: ["0", "1"], winTeam: ["none", "first", "second"] },
  children: {
    frame: dialogFrame([600, 886], "战斗统计"),
    item1: self.item,
    item2: other.item,
    labelName1: self.name,
    labelName2: other.name,
    labelLevel1: self.level,
    labelLevel2: other.level,
    win1: win(222),
    win2: win(506),
    listTeam1: self.list,
    listTeam2: other.list,
    hurtTab: button("common/TabButton", [152, 802, 144, 60], { title: "伤害", tab: ["cType", "0"] }),
    healTab: button("common/TabButton", [304, 802, 144, 60], { title: "治疗", tab: ["cType", "1"] }),
  },
  show: { win1: { winTeam: ["first"] }, win2: { winTeam: ["second"] } },
});
