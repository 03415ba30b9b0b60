/*
 * Lists the events stored in `GuildWarData.gains` and lets the player claim their rewards with one
 * button. The window draws itself on loading, when the activity list arrives and after a claim,
 * each time from the stored data. Each cell then turns one event into a sentence and a single
 * reward item.
 */
import type {
  GuildWarBagItem as itemLayout,
  GuildWarRewardView as layout,
} from "#assets/ui/GuildWar/results.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { GuildWarData, strongholdOf } from "./GuildWarData.ts";
import { dateOf } from "./GuildWarLogPage.ts";
import { GuildWarServices } from "./GuildWarServices.ts";
import type { WarEvent } from "./records.ts";

/** Lists what the player's teams have earned, starting with the latest event. */
export class GuildWarRewardView extends windowOf<typeof layout>("GuildWar/GuildWarRewardView", "DIALOG") {
  override destoryType = 1;

  override onInit(): void {
    super.onInit();
    this.picture.url = "ui_yuanhua_guildwar_003_png";
    this.bagList.itemRenderer = GuildWarBagItem;
    this.btnAll.on("touchTap", () => GuildWarServices.ins.getAllReward(0, this.draw, this), this);
    this.btnGo.on("touchTap", () => this.close(), this);
  }

  override onLoad(): void {
    this.on(GameEvent.GET_DYNAMIC_ACTVITY_LIST, this.draw);
    this.draw();
  }

  override addRed(): void {
    RedMgr.register("V_GUILD_WAR_REWARD", this.btnAll, this, ModuleId.GUILD_COMMAND);
  }

  private draw(): void {
    const events = GuildWarData.gains?.data ?? [];
    this.pages.state = events.length ? "events" : "empty";
    // `toReversed` makes a copy, so the stored events keep their order. Reversing them in place
    // would flip the list at every redraw.
    this.bagList.data = events.toReversed();
    // One event with a reward state is enough to enable the button; an empty list disables it.
    this.btnAll.enabled = events.some((_, index) => GuildWarData.getRewardState(index));
  }
}

/** The number of the time format that shows hours as minutes. */
const inMinutes = 2;

/** The ids of the texts about events. Some of them contain how long the hold was held and who has taken it. */
const texts: Readonly<Record<number, number>> = { 1: 4164, 2: 4165, 3: 4166, 4: 4167, 5: 4168 };

class GuildWarBagItem extends cellOf<typeof itemLayout, WarEvent | null, "cell">() {
  cell = onChild(ShowItemRender);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { time, hold, event, eventInfo, dropMap } = this.data;
    const row = strongholdOf(hold);
    this.timeTxt.text = row ? dateOf(time) : "";
    // The first part is the time in seconds and the rest are names: "75|Anna" gives "75" and
    // ["Anna"]. If the first part isn't a number, 0 seconds are used.
    const [seconds, ...names] = eventInfo.split("|");
    const held = DateUtils.dateFormat("m分ss秒", Number(seconds) || 0, true, 0, inMinutes);
    // The names are escaped so that brackets in them can't act as markup. `event` has to be one of
    // the keys of `texts`, 1 to 5.
    this.contTxt.text = row ? lang(texts[event]!, row.des, held, ...names.map(escapeMarkup)) : "";
    // Takes the last entry of the first drop only. Whole-number keys are listed in ascending
    // order, so { 12: 1, 3: 10 } gives item 12 with count 1.
    const [itemID, count] = Object.entries(dropMap[0] ?? {}).at(-1) ?? [];
    this.pages.state = itemID ? "reward" : "nothing";
    this.cell.data = itemID ? { type: ShowItemType.ItemType_2, itemID: Number(itemID), count: count! } : null;
    this.pages.claimed = GuildWarData.getRewardState(this.index) ? "no" : "yes";
  }
}

register("GuildWarRewardView", GuildWarRewardView);
