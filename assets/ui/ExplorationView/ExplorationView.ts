/*
 * Lays out the main exploration screen: land and heroes at the back, income and awards at the top,
 * buttons at the sides and the foot. Parts are created from their paths, while the imported types
 * serve the type check alone. `nowtime` is written across `barTime`, whose own title is therefore
 * transparent. `btnBoss` and `btnLv` have the same box, and `btnLv` starts hidden, so code that
 * shows one must hide the other.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, holder, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { GoldBar } from "../common/values.ts";
import type { AwardBar, LevelTips, RewardFlag, TaskButton } from "./parts.ts";

/**
 * Spread first into the options of a text, so that a size, colour or alignment can follow it.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;
/**
 * Ends at y 204, so it encloses the names and the incomes and stays 8 above the award bar. Move
 * them together.
 */
const plate: Box = [14, 116, 612, 88];
/**
 * Four equal shares of the width, about 143 each after three gaps of 6. The children read
 * `incomes[0]` to `incomes[3]` with `!`, so with one share fewer the last would be undefined and
 * loading would fail.
 */
const incomes = row([26, 160, 592, 36], ["*", "*", "*", "*"], 6);
/**
 * Uses only the corner of the box. The 2 added to y centres a picture of 32 in the row of 36.
 */
const icon = ([x, y]: Box, picture: string) => loader([x, y + 2, 32, 32], { url: picture });
/**
 * Starts 36 further right, past the icon of 32 and a space of 4, and gives up the same width so
 * that it still ends at the edge of its share. Large numbers shrink.
 */
const income = ([x, y, width, height]: Box) =>
  text([x + 36, y, width - 36, height], { ...strong, size: "label", color: "#ffe6a3", fit: "shrink" });
/**
 * Keeps the chest and the buttons below it at the foot of the screen.
 */
const iconButton = { stick: "bottom" } as const;

/** The land in which the heroes roam, its income, and the way to the next stage. */
export const ExplorationView = component({
  size: [640, 1136],
  controllers: {
    cInMini: ["page", "mini"],
    cShowRightTips: ["no", "yes"],
    cShowWorldTips: ["no", "yes"],
  },
  children: {
    ground: image("common/ground", [0, 0, 640, 1136], { stick: ["width", "height"] }),
    hookScene: holder([0, 0, 640, 1136], { touchable: false, stick: "middle" }),
    shade: image("ExplorationView/shade", [0, 760, 640, 376], { stick: "bottom" }),

    plate: image("common/hollow", plate),
    names: text([60, 120, 520, 38], { ...strong, size: "button", align: "center" }),
    icon0: icon(incomes[0]!, "money1004_png"),
    icon1: icon(incomes[1]!, "money1014_png"),
    icon2: icon(incomes[2]!, "money1002_png"),
    icon3: icon(incomes[3]!, "money1015_png"),
    now0: income(incomes[0]!),
    now1: income(incomes[1]!),
    now2: income(incomes[2]!),
    now3: income(incomes[3]!),

    arwardBar: part<typeof AwardBar>("ExplorationView/AwardBar", [14, 212, 372, 68]),
    rewardFlag: part<typeof RewardFlag>("ExplorationView/RewardFlag", [392, 212, 236, 68], {
      visible: false,
    }),

    listIcon: list([8, 292, 78, 4 * 94], {
      item: "Home/HomeIcon",
      gap: [0, 4],
      select: "none",
      scroll: "none",
    }),
    btnTask: part<typeof TaskButton>("ExplorationView/TaskButton", [548, 292, 86, 96]),
    superBossBtn: button("Home/HomeIcon", [552, 396, 78, 90], { icon: "ExplorationView/boss" }),
    btnWorld: button("Home/HomeIcon", [552, 490, 78, 90], {
      icon: "ExplorationView/world",
      title: "世界等级",
    }),
    worldTips: image("common/toast", [296, 500, 250, 60]),
    lblWorldLevel: text([306, 506, 230, 48], {
      ...strong,
      size: "name",
      text: "当前世界等级：{value}",
      variables: true,
      align: "center",
    }),

    dbReward: holder([320, 868, 0, 0], { touchable: false, stick: "bottom", scale: 1.3 }),
    boxbtn: button("ExplorationView/BoxButton", [200, 740, 240, 170], iconButton),
    barTime: part<typeof GoldBar>("common/GoldBar", [190, 874, 260, 28], {
      stick: "bottom",
      inside: { title: { alpha: 0 } },
    }),
    nowtime: text([190, 872, 260, 32], { ...strong, size: "label", align: "center", stick: "bottom" }),

    btnQuick: button("common/BlueButton", [20, 920, 160, 76], { ...iconButton, title: "快速决战" }),
    btnQuickRed: image("common/redDot", [162, 910, 26, 28], { visible: false, stick: "bottom" }),
    btnBoss: button("common/GoldButton", [196, 912, 248, 88], { ...iconButton, title: "挑战关卡" }),
    btnLv: button("common/SteelButton", [196, 912, 248, 88], { ...iconButton, visible: false }),
    btnDrop: button("common/BlueButton", [460, 920, 160, 76], { ...iconButton, title: "关卡掉落" }),

    levelTips: part<typeof LevelTips>("ExplorationView/LevelTips", [100, 400, 440, 300], {
      touchable: false,
      visible: false,
    }),
  },
  show: { worldTips: { cShowWorldTips: ["yes"] }, lblWorldLevel: { cShowWorldTips: ["yes"] } },
});
