import { plainCell } from "#home/cells/plainCell.ts";
import { HomeLimitIconRender } from "#home/icons/HomeLimitIconRender.ts";
import type { HomeIcon } from "#home/icons/icons.ts";

/** A row of up to four icons, for a list that scrolls by rows. */
export const listicon0Item = plainCell<any>()((icons: readonly HomeIcon[]) => ({
  "*list": { itemRender: HomeLimitIconRender, data: icons },
}));
