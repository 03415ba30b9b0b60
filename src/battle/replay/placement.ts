import { ConfigType } from "#declarations/ConfigType.ts";
import type { Point, Rect } from "#engine/geometry.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** The places of a side: a point for each slot, and the rectangle around them. */
interface SidePlace {
  points: Point[];
  area: Rect;
}

const slots = 7;
const width = 640;
const usual: Point[] = [
  { x: 220, y: 840 },
  { x: 220, y: 600 },
  { x: 160, y: 960 },
  { x: 100, y: 781 },
  { x: 100, y: 658 },
  { x: 160, y: 480 },
  { x: 100, y: 300 },
];

/** Both sides, the left one first. The table `position` replaces the usual points. */
export function placeSides(): [SidePlace, SidePlace] {
  const places: [SidePlace, SidePlace] = [
    { points: usual.map((point) => ({ ...point })), area: { x: 50, y: 300, width: 210, height: 670 } },
    {
      points: usual.map(({ x, y }) => ({ x: width - x, y })),
      area: { x: 380, y: 300, width: 210, height: 670 },
    },
  ];
  for (const { id, x1, y1 } of JsonTableMgr.getList(ConfigType.position) ?? []) {
    const place = places[Math.floor((id - 1) / slots)];
    if (!place) continue;
    place.points[(id - 1) % slots] = { x: x1, y: y1 };
    place.area = grown(place.area, x1, y1);
  }
  return places;
}

function grown({ x, y, width: across, height }: Rect, toX: number, toY: number): Rect {
  const [left, top] = [Math.min(x, toX), Math.min(y, toY)];
  return {
    x: left,
    y: top,
    width: Math.max(x + across, toX) - left,
    height: Math.max(y + height, toY) - top,
  };
}
