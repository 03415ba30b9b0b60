/*
 * Lists the guilds held by GuildService in order of rank, with a switch that hides the full ones.
 * The switch lives in a saved setting: changing it stores the value and invalidates the page, and
 * the commit reads it back, so both paths draw from the same source.
 */
import type { GuildListItemRender2 as rowLayout } from "#assets/ui/Guild/guilds.ts";
import type { GuildsPage as layout } from "#assets/ui/Guild/headquarters.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import type { GuildInfo } from "#schema/Guild_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { GuildService } from "../GuildService.ts";

class GuildListItemRender2 extends cellOf<typeof rowLayout, GuildInfo | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { flag, name, memberNum, memberMax, level, rank } = this.data;
    this.iconTypeLoader.url = R.getGuildIcon(flag);
    this.guildName.text = name;
    this.memberNum.text = `${memberNum}/${memberMax}`;
    this.memberLv.text = `Lv.${level}`;
    this.rank.setVar("rank", rank);
  }
}

/** The setting that hides full guilds. */
const setting = "GuildListLobbyView";

/** Lists all guilds, starting with the strongest. */
export class GuildsPage extends renderOf<typeof layout>() {
  protected override createChildren(): void {
    this.guildList.itemRenderer = GuildListItemRender2;
    this.btnLook.on("changed", this.onFilter, this);
  }

  private onFilter(): void {
    MyData.saveSetting(setting, this.btnLook.selected ? "1" : "0");
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    // Without a saved value full guilds are hidden. A saved "0" is a non-empty string, so it is
    // not replaced by the default.
    this.btnLook.selected = (MyData.getSetting(setting) || "1") === "1";
    const { guldList } = GuildService.instance;
    const shown = guldList.filter(
      ({ memberNum, memberMax }) => !this.btnLook.selected || memberNum < memberMax,
    );
    // Sorting in place is harmless to guldList, since filter has made a new array.
    this.guildList.data = shown.sort((a, b) => a.rank - b.rank);
    this.imgNullTip.visible = !shown.length;
  }
}
