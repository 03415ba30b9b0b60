import type { GuildWarBuffItem as layout } from "#assets/ui/GuildWar/hold.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { GuildWarData } from "./GuildWarData.ts";
import { GuildWarServices } from "./GuildWarServices.ts";

/**
 * A debuff that can be put on the hold in `curTargetInfo`. The data is its type. The player can put one on each hold.
 */
export class GuildWarBuffItem extends cellOf<typeof layout, number | null>() {
  protected override createChildren(): void {
    this.btnAdd.on("touchTap", this.onAdd, this);
  }

  protected override dataChanged(): void {
    const row = this.data && JsonTableMgr.getByKey(ConfigType.legionWarDebuffResult, this.data);
    if (!row) return;
    const { debuffType, icon, desc, effectiveness, limitTimes } = row;
    const { mapBuffer = {}, myBuffer = 0 } = GuildWarData.curTargetInfo ?? {};
    const isFull = (mapBuffer[debuffType] ?? 0) >= limitTimes;
    this.icon.url = R.getGuildSkillIcon(icon);
    this.nameTxt.text = `${desc}${effectiveness / 100}%`;
    this.pages.state = myBuffer === debuffType ? "mine" : isFull || myBuffer > 0 ? "full" : "free";
    this.btnAdd.enabled = this.pages.state === "free";
  }

  private onAdd(): void {
    const { data: type } = this;
    const { curTargetInfo: hold } = GuildWarData;
    if (!hold || !type) return;
    GuildWarServices.ins.addBuff(hold.id, type, () => {
      TipsViewSystem.show(lang(4163));
      // Set here already, so that the player can't choose another one before the server's answer.
      hold.myBuffer = type;
      EventMgr.dispatch(GameEvent.GUILD_WAR_TARGET_UPDATE);
    });
  }
}
