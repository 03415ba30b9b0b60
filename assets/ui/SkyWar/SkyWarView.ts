/*
 * Lays out the sky war: the map with its bosses, the screen around it and the window for the
 * leading guild. A point on the map shows one of three states, and the map places a point for each
 * entry of the list of places. The screen puts that map under a status plate, whose three texts
 * share one box and are told apart by "status". Entering is possible in "battle" and "roll", as
 * the other four states gray the button. The guild window swaps flag and names for an empty throne
 * through "known", while the two titles stay visible in both cases.
 */
import { skyPlaces } from "#assets/art/skyLand.ts";
import { button, type Child, component, image, loader, part, text } from "#kit/layout/layout.ts";
import { dialogFrame, type ScreenFrame } from "../common/frames.ts";
import type { TitleBadge } from "../common/heads.ts";

/**
 * Spread first in each text here, so a property written after it wins. It carries no size, which
 * is why the texts name their own. The const assertion keeps values such as "center" as literal
 * types instead of plain strings.
 */
const strong = { bold: true, outline: "#0b1220", align: "center", valign: "middle" } as const;

/** The place of a boss on the map: a guild has beaten it, the war has not reached it yet, or players fight it now. */
export const SkyPoint = component({
  size: [190, 150],
  controllers: { status: ["beaten", "ahead", "present"] },
  children: {
    sign: image("common/sign", [61, 18, 68, 70]),
    beaten: image("SkyWar/flag", [71, 28, 48, 48]),
    ahead: image("SkyWar/lock", [71, 28, 48, 48]),
    present: image("SkyWar/fight", [71, 28, 48, 48], { pivot: [0.5, 0.5] }),
    plate: image("common/pill", [0, 94, 190, 34]),
    plateNow: image("common/pillGold", [25, 94, 140, 34]),
    title: text([6, 93, 178, 34], {
      ...strong,
      text: "S{server=1}.{name=}",
      variables: true,
      size: "note",
      fit: "shrink",
    }),
    nowTxt: text([25, 93, 140, 34], { ...strong, text: "正在交战", size: "note" }),
    // Takes the taps on the whole island.
    eff2: loader([0, 0, 190, 150], { touchable: true }),
  },
  show: {
    beaten: { status: ["beaten"] },
    ahead: { status: ["ahead"] },
    present: { status: ["present"] },
    plate: { status: ["beaten"] },
    title: { status: ["beaten"] },
    plateNow: { status: ["present"] },
    nowTxt: { status: ["present"] },
  },
  pages: { status: { ahead: { sign: { alpha: 0.6 } } } },
  transitions: {
    life: [{ child: "present", for: 600, again: 1, mirrored: true, from: { scale: 1 }, to: { scale: 1.25 } }],
  },
});

/**
 * Turns the list of places into children named from "map1" on, so the order of the list decides
 * which boss a point stands for. The offset of 95 centres the 190 wide point on x, and 96 puts the
 * place just below the sign. A place at 300, 400 gives the box 205, 304, 190, 150: the sign covers
 * y 322 to 392 and the name plate starts at 398. Because the names are computed, the type checker
 * knows them only as strings and will not notice a wrong one.
 */
const points = Object.fromEntries(
  skyPlaces.map(([x, y], index): [string, Child] => [
    `map${index + 1}`,
    part("SkyWar/SkyPoint", [x - 95, y - 96, 190, 150]),
  ]),
);

/** The route through the sky with its eight bosses. */
export const SkyWarMapView = component({ size: [640, 1136], passive: true, children: points });

/** The map of the war. The game sets "status" to the state of the world, which begins at 1. */
export const SkyWarView = component({
  size: [640, 1136],
  controllers: { status: ["unknown", "ready", "pause", "battle", "roll", "end"] },
  children: {
    frame: part<typeof ScreenFrame>("common/ScreenFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "天空之战" }, "place/picture": { icon: "map_skyway_jpg" } },
    }),
    map: part<typeof SkyWarMapView>("SkyWar/SkyWarMapView", [0, 0, 640, 1136]),
    plate: image("common/panel", [120, 84, 400, 56]),
    lblReady: text([130, 84, 380, 52], {
      ...strong,
      text: "还有{value=0}开战",
      variables: true,
      size: "name",
    }),
    fightTxt: text([130, 84, 380, 52], { ...strong, text: "激战正酣！", size: "name", color: "#ffd36a" }),
    endTxt: text([130, 84, 380, 52], { ...strong, text: "今晚的战斗已经结束", size: "name" }),
    btnReward: button("Home/HomeIcon", [552, 160, 78, 90], { title: "最强军团", icon: "SkyWar/cup" }),
    btnHook: button("Home/HomeIcon", [10, 160, 78, 90], { title: "挂机", icon: "SkyWar/hook" }),
    btnEnter: button("common/GoldButton", [378, 1046, 244, 72], { title: "进入战场", stick: "bottom" }),
  },
  show: {
    lblReady: { status: ["ready", "pause"] },
    fightTxt: { status: ["battle", "roll"] },
    endTxt: { status: ["end"] },
    plate: { status: ["ready", "pause", "battle", "roll", "end"] },
  },
  pages: {
    status: {
      unknown: { btnEnter: { grayed: true } },
      ready: { btnEnter: { grayed: true } },
      pause: { btnEnter: { grayed: true } },
      end: { btnEnter: { grayed: true } },
    },
  },
});

/** The leading guild and the titles that it wears. */
export const SkyWarBestGuildView = component({
  size: [560, 560],
  controllers: { known: ["no", "yes"] },
  children: {
    frame: dialogFrame([560, 560], "最强军团", "GiftFrame"),
    guildFlag: loader([205, 96, 150, 150], { sizing: "fit" }),
    lblGuildName: text([40, 254, 480, 44], {
      ...strong,
      text: "{server=}{name=}",
      variables: true,
      size: "title",
      color: "#ffd36a",
      fit: "shrink",
    }),
    lblGuildMaterName: text([40, 302, 480, 36], {
      ...strong,
      text: "团长：{name=}",
      variables: true,
      size: "name",
    }),
    nobodySign: image("SkyWar/cup", [210, 100, 140, 140]),
    nobody: text([40, 250, 480, 60], { ...strong, text: "宝座空着，等一个军团来坐", size: "name" }),
    line: image("common/barSteel", [40, 356, 480, 4]),
    rewardTxt: text([40, 368, 480, 34], {
      ...strong,
      text: "团长与成员的专属称号",
      size: "label",
      color: "#9fb4d6",
    }),
    title1: part<typeof TitleBadge>("common/TitleBadge", [60, 430, 188, 64]),
    title2: part<typeof TitleBadge>("common/TitleBadge", [312, 430, 188, 64]),
  },
  show: {
    lblGuildName: { known: ["yes"] },
    lblGuildMaterName: { known: ["yes"] },
    guildFlag: { known: ["yes"] },
    nobodySign: { known: ["no"] },
    nobody: { known: ["no"] },
  },
});
