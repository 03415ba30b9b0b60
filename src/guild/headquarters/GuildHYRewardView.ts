/*
 * Opens as a dialog with one row for each activity level above 0. On load the view hands the table
 * rows to the list and scrolls to the level after the player's own; each cell then fills itself
 * from its row in dataChanged. The window only displays rewards and sends no request to claim
 * them.
 */
import type {
  GuildHYRewardItem as rowLayout,
  GuildHYRewardView as layout,
} from "#assets/ui/Guild/GuildHYRewardView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { attributeName } from "../bonusTexts.ts";

class GuildHYRewardItem extends cellOf<
  typeof rowLayout,
  TableRow<typeof ConfigType.guildMemberActive> | null
>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { desc2, award, attr } = this.data;
    this.labelNum.text = desc2;
    this.rewardList.data = readDropText(award);
    // Two bonuses fit in a row. For a missing one both texts are emptied, so a cell used again
    // does not show the bonus of its former row.
    const [first, second] = bonusesIn(attr);
    for (const [type, value, bonus] of [
      [this.attrType1, this.attrTxt1, first],
      [this.attrType2, this.attrTxt2, second],
    ] as const) {
      type.text = bonus ? `${attributeName(bonus.attrType)}+` : "";
      value.text = String(bonus?.attrValue ?? "");
    }
  }
}

/** Lists the rewards of all levels of a member's activity. */
export class GuildHYRewardView extends windowOf<typeof layout>("Guild/GuildHYRewardView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.rewardList.itemRenderer = GuildHYRewardItem;
  }

  override onLoad(): void {
    // Leaving out level 0 puts level 1 at index 0, which the scrolling below relies on.
    this.rewardList.data = JsonTableMgr.getList(ConfigType.guildMemberActive)?.filter(({ lv }) => lv > 0);
    // Scrolls to the player's next level.
    this.rewardList.scrollToItem(MyData.NewGuildPlayerInfo?.activeId ?? 0, false, true);
  }
}

register("GuildHYRewardView", GuildHYRewardView);
