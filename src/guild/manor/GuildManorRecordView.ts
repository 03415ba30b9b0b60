/*
 * Lists what happened to the player in the manor. Loading the window requests the records, and the
 * answer fills the list or shows the page for an empty one. A cell turns its record into a kind,
 * which selects its page, and fills the names into the text of the layout.
 */
import type {
  GuildManorRecordItemRender as cellLayout,
  GuildManorRecordView as layout,
} from "#assets/ui/Guild/GuildManorRecordView.ts";
import { register } from "#declarations/classes.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { code } from "#schema/HP_proto.ts";
import type {
  HPGetMineFightRecordRet,
  HPGetMineFightRecordRet_MineFightRecordInfo as Deed,
} from "#schema/MineFight_proto.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { SkyWarService } from "./SkyWarService.ts";

/**
 * Type 1 is the player's own move: without an opponent's id it is "settled", otherwise "won" or
 * "lost". With another type the player was attacked, and isWin 1 means "held".
 */
function kindOf({ type, isWin, objId }: Deed) {
  if (type !== 1) return isWin === 1 ? "held" : "beaten";
  if (!objId) return "settled";
  return isWin === 1 ? "won" : "lost";
}

function timeText(milliseconds: number): string {
  const time = new Date(milliseconds);
  // Months count from 0 in Date, hence the 1. Numbers are not padded and use the local time zone:
  // the fifth of March 2024 at 07:04:09 becomes "2024-3-5 7:4:9".
  const day = [time.getFullYear(), time.getMonth() + 1, time.getDate()].join("-");
  return `${day} ${[time.getHours(), time.getMinutes(), time.getSeconds()].join(":")}`;
}

class GuildManorRecordItemRender extends cellOf<typeof cellLayout, Deed>() {
  protected override dataChanged(): void {
    const { mineFightId, objGuildName, objName, time, troops } = this.data;
    this.pages.kind = kindOf(this.data);
    this.contentTxt.setVar("objGuildName", objGuildName || "无军团");
    this.contentTxt.setVar("objName", objName);
    // A territory without configuration leaves the name empty instead of failing.
    this.contentTxt.setVar("cityName", SkyWarService.instance.getConfig(mineFightId)?.name ?? "");
    this.timeTxt.text = timeText(Number(time));
    // The bar has a fixed maximum of 100 here, unlike the one in the territory window, which takes
    // it from the service.
    this.troopsBar.max = 100;
    this.troopsBar.value = troops;
  }
}

/** Lists the player's attacks in the manor and the attacks by others on the player. */
export class GuildManorRecordView extends windowOf<typeof layout>("Guild/GuildManorRecordView", "DIALOG", {
  packages: ["GuildManor"],
}) {
  override onInit(): void {
    super.onInit();
    this.recordList.itemRenderer = GuildManorRecordItemRender;
  }

  override onLoad(): void {
    // Listens before it asks, so the answer finds its handler.
    this.on(code.MINE_FIGHT_RECORD_C, this.onRecords);
    SkyWarService.instance.net_getRecord();
  }

  private onRecords({ params: { records } }: Event<HPGetMineFightRecordRet>): void {
    this.recordList.data = records;
    this.pages.empty = records.length ? "no" : "yes";
  }
}
register("GuildManorRecordView", GuildManorRecordView);
