import { fortressLamps, fortressPlaces } from "#assets/art/fortress.ts";
import type { FortressHouse } from "#assets/art/fortressHouses.ts";
import type { Button } from "#kit/Button.ts";
import { type Child, component, image, part } from "#kit/layout/layout.ts";
import type { HomeChat } from "../Home/chat.ts";
import { buildingAt } from "../Home/city.ts";
import { groundTop } from "./fortressPictures.ts";

/** The guild's fortress: a map that scrolls sideways. Two layers behind it move more slowly. */

const [width, height] = [1720, 1136];

/** The houses from the farthest to the nearest. The game defines the names. */
const houses: readonly [name: string, house: FortressHouse, title: string][] = [
  ["icon8", "guardian", "守护圣所"],
  ["icon4", "training", "实训基地"],
  ["icon11", "headquarters", "军团总部"],
  ["icon2", "league", "军团联赛"],
  ["icon1", "patrol", "军团巡防"],
  ["icon9", "toBuild", "待建区域"],
  ["icon3", "research", "研究所"],
  ["icon6", "donation", "捐献金库"],
  ["icon5", "shop", "军团商店"],
  ["icon7", "redPackets", "军团红包"],
  ["icon10", "toClear", "旧城遗址"],
];

const named = <Kind extends Child>(entries: [string, Kind][]): Record<string, Kind> =>
  Object.fromEntries(entries);

const lamps = fortressLamps.map(([x, y], index): [string, Child] => [
  `lamp${index}`,
  part("common/Glow", [x - 34, y - 78, 68, 68]),
]);

/** The map. The game finds the buildings by their names. */
export const Fortress = component({
  size: [width, height],
  passive: true,
  children: {
    bg3: image("Guild/sky", [0, 0, width, 620]),
    bg2: image("Guild/mountains", [0, 160, width, 420]),
    bg1: image("Guild/ground", [0, groundTop, width, height - groundTop]),
    ...named(lamps),
    ...named(
      houses.map(([name, house, title]): [string, Child<Button>] => [
        name,
        buildingAt(fortressPlaces[house], `Guild/${house}`, title),
      ]),
    ),
  },
});

/** The visible part of the map. The player scrolls it. */
export const FortressMap = component({
  size: [640, 1136],
  scroll: { direction: "horizontal" },
  children: { map: part<typeof Fortress>("Guild/Fortress", [0, 0, width, height]) },
});

export const GuildView = component({
  size: [640, 1136],
  children: {
    map: part<typeof FortressMap>("Guild/FortressMap", [0, 0, 640, 1136], { stick: ["width", "height"] }),
    homeChat: part<typeof HomeChat>("Home/HomeChat", [10, 934, 620, 64], { stick: "bottom" }),
  },
});
