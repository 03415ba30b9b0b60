/*
 * Defines the list cell for one statistic of the season, whose type picks both the icon and the
 * label.
 */
import type { FogTowerResourceItem as layout } from "#assets/ui/FogTower/mines.ts";
import type { FogTowerLogType } from "#declarations/boards.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { lang } from "#shell/start/lang.ts";

/**
 * Added to the type to get the number of the label's text: type 3 would give 2803.
 */
const title = 2800;

/** How often something was done or found in the season. */
export const FogTowerResourceItem = plainCell<typeof layout>()(
  ({ type, count }: { type: FogTowerLogType; count: number }) => ({
    "iconImg.url": `ui://FogTower/ui_shadiao_xiaob${type}`,
    countTxt: `${lang(title + type)}${count}`,
  }),
);
