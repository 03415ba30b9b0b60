import type { Building } from "#assets/art/buildings.ts";
import { cityLamps, cityPlaces } from "#assets/art/city.ts";
import { quietDot } from "#assets/ui/common/dots.ts";
import { buttonComponent, type Child, component, image, loader, part, text } from "#kit/layout/layout.ts";
import type { TransitionStep } from "#kit/layout/source.ts";
import type { Button } from "#kit/Button.ts";
import { groundTop } from "./pictures.ts";

/** The home city: a map that scrolls sideways. Two layers behind it move more slowly. */

const [width, height] = [1900, 1438];

/**
 * A building with its name. A locked building is dark. The picture is larger than the area that reacts to taps,
 * because roofs cover the names of the buildings behind them.
 */
export const MapBuilding = buttonComponent({
  size: [168, 176],
  controllers: { lock: ["open", "locked"] },
  children: {
    icon: loader([-16, -50, 200, 200]),
    plate: image("common/pillGold", [8, 134, 152, 40]),
    plateLocked: image("common/pill", [8, 134, 152, 40]),
    lockSign: image("common/lock", [18, 140, 26, 26]),
    title: text([18, 134, 132, 38], { size: "name", bold: true, align: "center", valign: "middle" }),
    imgRed: quietDot(158, 136, 18),
  },
  show: { plate: { lock: ["open"] }, plateLocked: { lock: ["locked"] }, lockSign: { lock: ["locked"] } },
  pages: {
    lock: {
      open: { icon: { color: "#ffffff" }, title: { x: 18, width: 132, color: "#ffffff" } },
      locked: { icon: { color: "#aab6d6" }, title: { x: 44, width: 106, color: "#9fb4d6" } },
    },
  },
});

/** The position of the building's front corner. */
const foot = { x: 84, y: 128 };

/** The buildings with their places, from the farthest to the nearest. */
const places: readonly [name: string, building: Building, title?: string][] = [
  ["icon8", "throne"],
  ["icon2", "arena"],
  ["icon6", "heroManagement"],
  ["icon10", "trial"],
  ["icon13", "ranking"],
  ["icon7", "inheritance"],
  ["icon1", "recruitment", "职业招募"],
  ["icon5", "shop"],
  ["icon3", "blackMarket"],
  ["icon14", "academy"],
  ["icon12", "fogTower"],
  ["icon4", "smithy"],
  ["icon11", "campRecruitment"],
  ["icon9", "rift"],
  ["icon999", "treasure", "宝藏探险"],
];

/** A building with its foot at the given place of the map. */
export function buildingAt([x, y]: readonly [x: number, y: number], icon: string, title?: string) {
  const place = [x - foot.x, y + 11 - foot.y, 168, 176] as const;
  const pivot = [foot.x / 168, foot.y / 176] as const;
  return part("Home/MapBuilding", place, { icon, title, pivot }) as Child<Button>;
}

const buildings = places.map(([name, building, title], index): [string, Child<Button>] => [
  name,
  buildingAt(cityPlaces[index], `Home/${building}`, title),
]);

// Animations: a component plays its transition "life" as long as it is visible

/** A cloud drifts across the sky and starts again on the other side. */
function drift<Name extends string>(child: Name, from: number): (TransitionStep & { child: Name })[] {
  const [round, end] = [120_000, width + 600];
  const rest = Math.round((round * (end - from)) / end);
  return [
    { child, for: rest, from: { x: from }, to: { x: end }, ease: "linear" },
    { child, at: rest, for: round - rest, to: { x: from }, ease: "linear" },
  ];
}

export const Sky = component({
  size: [width, 700],
  passive: true,
  children: {
    sky: image("Home/sky", [0, 0, width, 700]),
    cloud0: image("Home/cloud", [-300, 210, 280, 82], { alpha: 0.42 }),
    cloud1: image("Home/cloud", [-300, 120, 190, 56], { alpha: 0.34 }),
    cloud2: image("Home/cloud", [-300, 300, 236, 68], { alpha: 0.38 }),
  },
  transitions: { life: [...drift("cloud0", 420), ...drift("cloud1", 1060), ...drift("cloud2", 1600)] },
});

const lamps = cityLamps.map(([x, y], index) => [
  `lamp${index}`,
  part("common/Glow", [x - 34, y - 92, 68, 68]),
]);
const smoke = [0, 1, 2].map((index) => [`smoke${index}`, part("common/Smoke", [598, 846, 80, 130])]);

/** The map. The game finds the buildings by their names. */
export const City = component({
  size: [width, height],
  passive: true,
  children: {
    bg3: part("Home/Sky", [0, 0, width, 700], { touchable: false }),
    bg2: image("Home/mountains", [0, 160, width, 520]),
    ground: image("Home/ground", [0, groundTop, width, height - groundTop]),
    ...(Object.fromEntries(lamps) as Record<string, Child>),
    flagLeft: part("common/Flag", [728, 600, 60, 90]),
    flagRight: part("common/Flag", [1072, 600, 60, 90]),
    ...(Object.fromEntries(buildings) as Record<string, Child<Button>>),
    ...(Object.fromEntries(smoke) as Record<string, Child>),
  },
});

/** The visible part of the map. The player scrolls it. */
export const CityMap = component({
  size: [640, 1136],
  scroll: { direction: "horizontal" },
  children: { map: part<typeof City>("Home/City", [0, 0, width, height]) },
});
