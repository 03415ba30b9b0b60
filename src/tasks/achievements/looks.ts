/*
 * Fills one of two places in a cell, the badge for titles or the look for other decorations, and
 * tells the caller which one.
 */
import type { UserTitleItem } from "#home/widgets/UserTitleItem.ts";
import { MediaKind, type MDIGraphRender } from "#home/widgets/MDIGraphRender.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import type { MilestoneRow } from "./AchievementConfig.ts";

const title = 1;

interface Places {
  badge: UserTitleItem;
  look: MDIGraphRender;
}

/** Shows the decoration that a milestone gives, and sets the page of the controller "type". */
export function showLook(
  { badge, look }: Places,
  { rewardType, item }: MilestoneRow,
): "look" | "title" | "none" {
  // Both places are emptied before the first return, or a cell with a new milestone would keep the
  // former decoration.
  badge.clear();
  look.unLoad();
  const row = serviceIfLoaded("UserInfoService")?.getUserInfoConfigByType(rewardType, item);
  if (!row) return "none";
  if (rewardType === title) {
    badge.id = item;
    return "title";
  }
  // A picture is anchored at its middle, other kinds at 1.
  const anchor = row.res_type === MediaKind.picture ? 0.5 : 1;
  Object.assign(look, { setScaleX: 0.8, setScaleY: 0.8, setAnchorOffsetX: anchor, setAnchorOffsetY: anchor });
  look.load(row.img, row.res_type);
  return "look";
}
